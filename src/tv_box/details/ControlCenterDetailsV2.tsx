import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { isUserAnAdmin } from '@/core/access/roles';
import { dashboardApi } from '@/core/api/dashboardApi';
import { refused } from '@/core/api/request';
import { useBus } from '@/core/bus/useBus';
import { tell } from '@/core/dialogs/tell';
import { useAnswer } from '@/core/http/useAnswer';
import { log } from '@/core/logging/log';
import { type Id, sameId } from '@/core/records/common';
import type { apmtSwitches, controlCenter } from '@/core/records/rooms';
import { useResident } from '@/core/residents/useResident';
import type { Cover } from '@/core/routes/useBusy';
import { useClose } from '@/core/routes/useClose';
import { useNeededTexts } from '@/core/session/serverTexts';
import { useAppSelector } from '@/core/store/appStore';
import { residentSelector } from '@/core/store/resident';
import { ccFwPermSelector } from '@/core/store/user';
import { presenceOf } from '@/dashboard/shared/presence.logic';
import { useBoxFacts } from '@/dashboard/shared/useBoxFacts';
import { servicePlanApi } from '@/service_plan/shared/servicePlanApi';
import { appImages } from '@/ui/theme/appImages';
import { textStyles } from '@/ui/theme/textStyles';
import { useHasDthSetup } from '@/ui/tv/ContactSupport';
import { RenderCCStatus } from '@/ui/tv/RenderCCStatus';
import { Card } from '@/ui/widgets/Card';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';
import { TextButton } from '@/ui/widgets/TextButton';

import { confirm, type MaintenanceCommand, questions, removeFromRoom, sendMaintenance } from '../shared/boxCommand';
import { getCCValues } from './ccValues';
import { canUnpair, type ccDetailSection, statusLines, visibleSections } from './details.logic';
import { DetailSection } from './DetailSections';

interface Props {
  room_id: Id;
  /** Where in the apartment the box stands. */
  subRoom: apmtSwitches['facility_sub_room_switches'][number];
  resSwitch: controlCenter;
  /** Whose home it was opened from. */
  res_id?: Id;
  cover: Cover;
}

const headings = { sent: 'Send Command', failed: 'Send Command' };

async function loadCCValues(id: Id, silent: boolean) {
  const answer = await dashboardApi.getSwitchStateDoc(id);
  if (!answer.ok) log.error('Error loading Control center details');
  if (!answer.ok && !silent)
    tell('Control Center Details', `Switch details not available. ${answer.data.error ?? ''}`, {
      id: 'ccDetailsError',
    });
  return answer;
}

/** What one TV box reports, and what can be done when it doesn't work. */
export function ControlCenterDetailsV2({ room_id, subRoom, resSwitch, res_id, cover }: Props) {
  const { id: boxId, sn, build_version } = resSwitch;
  const close = useClose();
  const sections = useNeededTexts<ccDetailSection[]>('control_center_details');
  const state = useAnswer((again) => loadCCValues(boxId, again), boxId);
  const doc = state.data?.[0];
  const values = state.data ? getCCValues(doc, sn) : undefined;

  const resident = useAppSelector((store) => residentSelector(store.resident, res_id));
  const asksPlan = Boolean(resident?.admin || resident?.primary_admin);
  const membership = useConsoleId(asksPlan ? res_id : undefined, boxId);
  const { warning, doc: known, facts, known: told } = useBoxFacts(room_id, subRoom.switch_ids, res_id);
  const tellsMic = useAppSelector(({ user }) => ccFwPermSelector(user, 'console_mic_offline', build_version));
  const user = useAppSelector((store) => store.user);
  const staff = isUserAnAdmin(user.profile?.role);
  const lastSeen = useAppSelector(({ navigation: { resident: open } }) => open?.lastActivityMap?.[boxId]);
  const { hasVelmoraRemote } = useResident();
  const presence = presenceOf(lastSeen);
  const hasDth = useHasDthSetup();

  const refresh = ({ switch_id }: { switch_id: Id } = { switch_id: boxId }) =>
    sameId(switch_id, boxId) && void state.reload();
  useBus({ STATE_CHANGE: refresh, POWER_STATE_CHANGE_2: refresh });

  const command = async (name: MaintenanceCommand, question: keyof typeof questions) => {
    if (await confirm(question, boxId)) await cover(sendMaintenance(name, boxId, headings));
  };
  const remove = async () => {
    if ((await confirm('removeCC', boxId)) && (await cover(removeFromRoom(room_id, boxId)))) close();
  };

  const lines = told
    ? statusLines({
        warning,
        values: values ?? {},
        tellsMic,
        plugOff: resident?.admin === true && known?.msp_switch_state === 2,
        onCall: facts.includes('on_call'),
        hasRemote: hasVelmoraRemote(),
      })
    : [];
  const shown = visibleSections(sections ?? [], {
    has: (feature) => ccFwPermSelector(user, feature, build_version),
    zorvek: resSwitch.model === 'Zorvek',
    plugModel: doc?.msp_model,
    member: membership !== undefined,
  });
  const buttons: Record<string, ReactNode> = {
    control_center: (
      <>
        <MirunButton
          title="Restart Console"
          kind="second"
          testID={`btnCCScrRstrtBox_${boxId}`}
          onPress={() => void command('reboot', 'rebootCC')}
        />
        {staff ? (
          <MirunButton
            title="Update FW"
            kind="second"
            testID={`btnCCScUpdFw_${boxId}`}
            onPress={() => void command('firmware_upgrade', 'updateCC')}
          />
        ) : null}
      </>
    ),
    remote_details: (
      <MirunButton
        title="Unpair Remote"
        kind="second"
        disabled={!canUnpair(values ?? {})}
        testID={`btnCCScrUnpairRemote_${boxId}`}
        onPress={() => void command('re_pair_remote', 'unPairRemote')}
      />
    ),
  };
  return (
    <>
      <View>
        <MirunText style={textStyles.small}>
          Information on this screen is available for update every 5 minutes.
        </MirunText>
        <TextButton title="Refresh Page" onPress={() => void state.reload()} style={styles.refresh} />
      </View>
      <Card style={styles.lines}>
        <MirunText role="heading" style={textStyles.card}>
          Hub State:
        </MirunText>
        {lines.map((line) => (
          <RenderCCStatus key={line} type={line} subroomDetails={subRoom} />
        ))}
        {presence && !lines.includes('offline') ? <RenderCCStatus type={presence} /> : null}
      </Card>
      {values ? (
        shown.map((section) => (
          <DetailSection
            key={section.id}
            section={section}
            box={{
              values: { ...values, cc_con_id: membership?.switch_pin ? [membership.switch_pin] : [] },
              online: warning.is_online === true,
              plugStatus: doc?.msp_status,
            }}
          >
            {buttons[section.id]}
          </DetailSection>
        ))
      ) : (
        <LoadState load={state} part failed="The details can’t be loaded." />
      )}
      {hasDth ? null : (
        <MirunButton
          title="Remove from Room"
          kind="link"
          imgName={appImages.delete_v3}
          testID={`btnCCScrRemoveBox_${boxId}`}
          onPress={() => void remove()}
        />
      )}
    </>
  );
}

/** The console's id in the service plan, which only its administrators see. */
function useConsoleId(residentId: Id | undefined, boxId: Id) {
  const memberships = useAnswer(
    async () => (residentId ? servicePlanApi.getMembershipDetails(residentId) : refused),
    residentId,
  );
  return memberships.data?.data?.find(({ switch_id }) => sameId(switch_id, boxId));
}

const styles = StyleSheet.create({ refresh: { marginVertical: 0 }, lines: { gap: 8 } });

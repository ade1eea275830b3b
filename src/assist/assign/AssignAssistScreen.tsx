import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { dashboardApi } from '@/core/api/dashboardApi';
import { useAnswer } from '@/core/http/useAnswer';
import { navigateTo } from '@/core/routes/navigateTo';
import { useUnsaved } from '@/core/routes/unsaved';
import { useBusy } from '@/core/routes/useBusy';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { useAppSelector } from '@/core/store/appStore';
import { ChoiceCard } from '@/reminders/shared/ChoiceCard';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { textStyles } from '@/ui/theme/textStyles';
import { Card } from '@/ui/widgets/Card';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';
import { TextButton } from '@/ui/widgets/TextButton';

import { assignRequest, takeRequest, tellBriefly, tellDone } from '../shared/actions';
import { type StaffRow, staffRows } from '../shared/staff.logic';

/** Gives a request to somebody of the staff, or takes it from them. */
export function AssignAssistScreen() {
  const params = useRouteParams('ASSISTS_ASSIGN');
  const { reqid, resid, room_id, assignedCategory, currUserEmail } = params;
  const { goBack } = useNavigation();
  const communityId = useAppSelector(({ user }) => user.selectedCommunityId);
  const { data, ...load } = useAnswer(() => dashboardApi.facilityAllAdmins(communityId), communityId);
  const staff = data ? staffRows(data.admins) : [];
  const current = currUserEmail ? staff.find(({ email }) => email === currUserEmail) : undefined;
  const [pressed, setPressed] = useState<{ row?: StaffRow }>();
  const chosen = pressed ? pressed.row : current;
  useUnsaved(pressed !== undefined);
  const { busy, cover, close } = useBusy();
  const isNew = assignedCategory === 'unassigned';

  // A link names no request.
  useEffect(() => {
    if (!reqid) navigateTo('ASSISTS_INDEX');
  }, [reqid]);
  if (!reqid) return null;

  const send = async (to?: StaffRow) => {
    const change = isNew ? takeRequest : assignRequest;
    const answer = await cover(change({ id: reqid, resident_id: resid, room_id }, to?.email ?? ''));
    if (!answer.ok) tellBriefly(answer);
    else if (to) {
      const heading = isNew ? 'Team Member Assigned' : 'Assist Request Reassigned';
      tellDone('assistRequestUpdated', heading, `${to.name} has been assigned to this Assist Request.`);
    } else {
      const body = 'This request has been moved to the Unassigned Tab.';
      tellDone('assistRequestUpdated', 'Assist Request Unassigned', body);
    }
    close();
  };
  const { assistResidentAptmtNumber: number = '', assistResidentName: name = '', assistReqMessage: message } = params;
  return (
    <Screen
      dark
      headerTitle={[`${number} ${name}`.trim(), message].filter(Boolean).join(' - ')}
      loading={busy}
      buttons={
        <MirunButton
          title={isNew ? 'Assign' : 'Reassign'}
          disabled={!chosen}
          onPress={() => chosen && void send(chosen)}
        />
      }
    >
      <PageColumn width="form">
        <Card>
          {isNew ? (
            <>
              <MirunText role="heading" style={textStyles.section}>
                Assign Assist Request
              </MirunText>
              <MirunText style={textStyles.body}>Select a team member to assign this Assist Request.</MirunText>
            </>
          ) : (
            <>
              <MirunText style={textStyles.body}>This Assist Request is assigned to</MirunText>
              {current ? <MirunText style={textStyles.card}>{current.name}</MirunText> : null}
              <TextButton title="Unassign" onPress={() => void send()} />
            </>
          )}
        </Card>
        {staff.length ? (
          <ChoiceCard
            label="Team members"
            rows={staff}
            marked={chosen ? [chosen] : []}
            onPress={(row, wasMarked) => setPressed({ row: wasMarked ? undefined : row })}
          />
        ) : (
          <LoadState load={load} failed="The team can’t be loaded." empty="There is nobody to choose." />
        )}
        <MirunButton title="Cancel" kind="quiet" onPress={goBack} />
      </PageColumn>
    </Screen>
  );
}

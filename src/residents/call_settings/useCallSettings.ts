import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';

import { type CallLists, callTicks, listsOf } from '@/community/shared/callLists.logic';
import { callFlags, storeAllowedCalls, storeCommunityCalls } from '@/community/shared/communityCalls';
import { canManageCommunity } from '@/core/access/rights';
import { dashboardApi } from '@/core/api/dashboardApi';
import { rememberAsker } from '@/core/community/asker';
import { ask } from '@/core/dialogs/ask';
import { tell, tellFailure } from '@/core/dialogs/tell';
import { type Edits, editsOf } from '@/core/forms/editsOf';
import type { Ticks } from '@/core/forms/lists';
import { mapAnswer } from '@/core/http/serverResponse';
import { useAnswer } from '@/core/http/useAnswer';
import type { Resident } from '@/core/records/residents';
import { isOpen, useOpenRecord } from '@/core/residents/openRecord';
import { navigateTo } from '@/core/routes/navigateTo';
import { routeNames } from '@/core/routes/routeNames';
import { useUnsaved } from '@/core/routes/unsaved';
import { useBusy } from '@/core/routes/useBusy';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { dispatch, getState } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { navigationActions } from '@/core/store/navigation';

import { listOf } from '../shared/callLists';
import { changeRecord, recordNow } from '../shared/changeRecord';
import { type CallItem, type Level, reasonOf, toggleCall, withFamily } from './callSettings.logic';

const NEEDS_INCOMING = 'Requires incoming video calls to be enabled';
const outgoing =
  'You must allow residents to receive incoming video calls before you can allow residents to make outgoing video calls. ';
const autoConnecting =
  'You must allow residents to receive incoming video calls before you can allow residents to receive incoming AutoConnect video calls.';

/** What the community allows: asked for when it isn't known, and kept in the store, where its own settings change it. */
function useCommunityCalls(wanted: boolean) {
  const task = useAppSelector(({ navigation }) => navigation.resident);
  const load = useAnswer(async (again) => {
    if (!wanted || (getState().navigation.resident?.parentVCOpts && !again)) return { ok: true, data: null };
    const sameCommunity = rememberAsker();
    const answer = await dashboardApi.facilityDetails(getState().user.selectedCommunityId);
    if (!answer.ok) return answer;
    if (sameCommunity()) storeAllowedCalls(answer.data);
    return { ok: true, data: null };
  }, wanted);
  const allowed = task?.parentVCOpts && { options: task.parentVCOpts, autoConnect: task.parentAutoConnect ?? [] };
  return { allowed, load };
}

const listsIn = ({ video_call_preferences, allow_auto_connect }: Partial<Resident>): CallLists => ({
  options: listOf(video_call_preferences),
  autoConnect: listOf(allow_auto_connect),
});

/** Which calls a resident takes and makes, or may have at all in the community. */
export function useCallSettings(level: Level) {
  const ofCommunity = level === 'facility-prefs';
  const { ref } = useRouteParams('RESIDENT_VIDEO_CALL_PREFS');
  const navigation = useNavigation();
  const resident = useOpenRecord();
  const appConfig = useAppSelector(({ user }) => user.appConfig);
  const community = useAppSelector(({ navigation: { facilityPrefs } }) => facilityPrefs);
  const mayOpenCommunity = useAppSelector(({ user }) => canManageCommunity(user) === true);
  const parent = useCommunityCalls(!ofCommunity);
  const allowed = ofCommunity
    ? {
        options: Object.values(callFlags()),
        autoConnect: Object.values((appConfig?.supportedRoles ?? {}) as Record<string, string>),
      }
    : parent.allowed;

  const [changed, setChanged] = useState<CallLists>();
  useUnsaved(changed !== undefined);
  const edits = useRef<Edits<Ticks>>(undefined);
  const { busy, cover, close } = useBusy();
  const stored = ofCommunity
    ? { options: community?.selectedVCOpts ?? [], autoConnect: community?.allowAutoConnect ?? [] }
    : listsIn(resident ?? {});
  const chosen = changed ?? stored;
  /** Begins with what is shown when something is switched for the first time. */
  const openEdits = () =>
    (edits.current ??= editsOf<Ticks>(callTicks(chosen), async () =>
      mapAnswer(await recordNow(resident?.id ?? ''), (now) => callTicks(listsIn(now))),
    ));

  const leave = () => {
    if (!navigation.isFocused()) return close();
    const { routes } = navigation.getState() ?? { routes: [] };
    // Opened from elsewhere, the page of the community only lies beneath.
    const beneath = ref && routes.length === 2 && routes[0]!.name === routeNames.FACILITY_PREFS_INDEX;
    (beneath ? navigation.getParent() : navigation)?.goBack();
  };

  const toggle = (item: CallItem, auto: boolean, on: boolean) => {
    const next = toggleCall(item, auto, on, level, chosen);
    openEdits();
    if (next) setChanged(next);
    else
      tell(NEEDS_INCOMING, auto ? `${autoConnecting} ` : outgoing, { submitTxt: 'Continue', id: 'resDisabledPopup' });
  };

  const explain = async (item: CallItem, auto: boolean) => {
    if (reasonOf(item, level, chosen, allowed ?? { options: [], autoConnect: [] }) === 'incoming')
      return tell(NEEDS_INCOMING, auto ? autoConnecting : outgoing, { submitTxt: 'Continue' });
    const texts = (appConfig?.vcPrefsMsgs ?? {}) as Record<string, string>;
    const goes = await ask({
      version: 2,
      id: 'navToCommPref',
      heading: 'Video Call Setting Disabled for the Community',
      body: [texts[item.value[0] ?? ''] ?? ''],
      submitTxt: mayOpenCommunity ? 'Community Video Call Settings' : undefined,
      cancelTxt: 'Back',
    });
    if (goes)
      navigateTo('FACILITY_PREFS_VIDEO_CALL_PREFS', {
        id: getState().user.selectedCommunityId,
        ctx: 'facility-prefs',
        ref: 'res-prefs',
      });
  };

  const save = async () => {
    const wanted = callTicks({ ...listsOf(callTicks(chosen)), options: withFamily(chosen.options) });
    if (ofCommunity) {
      // Of other calls the record may show by now what a colleague has changed.
      const { options, autoConnect } = listsOf({ ...callTicks(stored), ...openEdits().changesIn(wanted) });
      storeCommunityCalls(options, autoConnect);
      return leave();
    }
    if (!resident) return;
    let saved = chosen;
    const answer = await cover(
      openEdits().saveWhole(wanted, (whole) => {
        saved = listsOf(whole);
        const { options, autoConnect } = saved;
        const fields = { video_call_preferences: options.join(','), allow_auto_connect: autoConnect.join(',') };
        return changeRecord(resident.id, fields);
      }),
    );
    if (!answer.ok)
      return tellFailure(
        answer,
        `Could not update the resident details :${answer.data.error ?? ''}`,
        'Video Call Setting Update Status:',
        { submitTxt: undefined, id: 'updateResidentVcPrefFailure' },
      );
    if (isOpen(resident.id))
      dispatch(
        navigationActions.setResident({
          canAutoConnect: saved.autoConnect.includes('ADMIN'),
        }),
      );
    tell('Video Call Setting Updated.', 'Resident video call preferences successfully updated.', {
      submitTxt: 'Continue',
    });
    leave();
  };

  return {
    name: resident?.name ?? '',
    chosen,
    allowed,
    load: parent.load,
    loading: busy,
    leave,
    toggle,
    explain: (item: CallItem, auto: boolean) => void explain(item, auto),
    save: () => void save(),
  };
}

import { getFacVCPrefs } from '@/core/forms/lists';
import type { Facility } from '@/core/records/community';
import { dispatch, getState } from '@/core/store/access';
import { navigationActions } from '@/core/store/navigation';

/** Which flag of a community's record stands for which kind of call. */
export const callFlags = () => (getState().user.appConfig?.vcPrefsConfig ?? {}) as Record<string, string>;

const listOf = (text: string | null | undefined) => text?.split(',').filter((entry) => entry && entry !== 'NONE') ?? [];

/** The kinds of call that a community allows, and whose calls may connect without an answer. */
export const callsOf = (facility: Partial<Facility>) => ({
  options: getFacVCPrefs(callFlags(), facility),
  autoConnect: listOf(facility.allow_auto_connect),
});

/** What the community allows, for the screens of a resident, who may have no more than that. */
export function storeAllowedCalls(community: Partial<Facility>) {
  const { options, autoConnect } = callsOf(community);
  dispatch(navigationActions.setResident({ parentVCOpts: options, parentAutoConnect: autoConnect }));
}

/** Takes the choice into the open community's record, which saves itself; a resident may have no more than that. */
export function storeCommunityCalls(options: string[], autoConnect: string[]) {
  const facility = getState().navigation.facilityPrefs?.facility;
  dispatch(
    navigationActions.setFacilityPrefs({
      selectedVCOpts: options,
      allowAutoConnect: autoConnect,
      ...(facility && {
        facility: {
          ...facility,
          ...Object.fromEntries(Object.entries(callFlags()).map(([flag, option]) => [flag, options.includes(option)])),
          allow_auto_connect: autoConnect.join(','),
        },
      }),
    }),
  );
  dispatch(navigationActions.setResident({ parentVCOpts: options, parentAutoConnect: autoConnect }));
}

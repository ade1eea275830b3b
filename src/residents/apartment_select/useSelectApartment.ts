import { messageService } from '@/core/bus/messageService';
import { ask } from '@/core/dialogs/ask';
import { sameId } from '@/core/records/common';
import type { popupAlert } from '@/core/records/dialogs';
import type { Room } from '@/core/records/rooms';
import { useOpenId } from '@/core/residents/openRecord';
import { useClose } from '@/core/routes/useClose';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { dispatch } from '@/core/store/access';
import { addResidentActions } from '@/core/store/addResident';
import { useAppSelector } from '@/core/store/appStore';
import { residentSelector } from '@/core/store/resident';
import { dangerous } from '@/ui/popups/dangerous';

import { askToReplace } from '../shared/moves/askToReplace';

const confirm = (question: popupAlert) => ask({ version: 2, cancelTxt: 'Cancel', ...question });

/** Chooses an apartment for the resident form, which moves the resident when it is saved. */
export function useSelectApartment() {
  const { mode = 'edit', residentName } = useRouteParams('RESIDENT_SELECT_APMT');
  const create = mode === 'create';
  const openId = useOpenId();
  const resident = useAppSelector((state) => (create ? undefined : residentSelector(state.resident, openId)));
  const { selectedAptmt, selectedResidentAptmt } = useAppSelector(({ addResident }) => addResident);
  const home = useAppSelector(({ room }) => room.apmts.find(({ id }) => sameId(id, resident?.room_id)));
  const present = !create && selectedAptmt === undefined ? home : undefined;
  const chosen = create ? selectedResidentAptmt : (selectedAptmt ?? present);

  const close = useClose();
  const choose = (apartment: Room | null) => {
    dispatch(
      create ? addResidentActions.setSelectedResidentAptmt(apartment) : addResidentActions.setSelectedAptmt(apartment),
    );
    if (apartment)
      messageService.send({ type: 'RESIDENT_APMT_CHANGE', payload: { ...apartment, resident_id: resident?.id } });
    close();
  };

  const leave = async () => {
    const sure = await confirm({
      id: 'leaveResidentAptmt',
      heading: 'Leave Apartment?',
      body: ['The resident will be listed as having No Apartment'],
      submitTxt: 'Leave Apartment',
      ...dangerous,
    });
    if (sure) choose(null);
  };

  const select = async (apartment: Room) => {
    if (sameId(apartment.id, chosen?.id)) return present ? leave() : choose(null);
    const name = resident?.name ?? '';
    const sure = apartment.residents
      ? await askToReplace(apartment, apartment.residents, create ? undefined : name)
      : !home ||
        (await confirm({
          id: 'replaceResidentApmt',
          heading: 'Move resident?',
          body: [`${name} will be moved from Apartment ${home.number} to Apartment ${apartment.number ?? ''}.`],
          submitTxt: 'Move Resident',
        }));
    if (sure) choose(apartment);
  };

  return {
    title: create ? 'Add Resident' : (residentName ?? resident?.name ?? ''),
    chosen: chosen?.id,
    present: present?.id,
    select: (apartment: Room) => void select(apartment),
    leave: () => void leave(),
    close,
  };
}

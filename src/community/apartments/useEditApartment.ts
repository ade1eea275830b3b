import { useEffect, useRef, useState } from 'react';

import { useBus } from '@/core/bus/useBus';
import { ask, askToExit } from '@/core/dialogs/ask';
import { changesSaved } from '@/core/dialogs/tell';
import { sameId } from '@/core/records/common';
import type { popupAlert } from '@/core/records/dialogs';
import { navigateTo } from '@/core/routes/navigateTo';
import { useUnsaved } from '@/core/routes/unsaved';
import { useBusy } from '@/core/routes/useBusy';
import { useAppSelector } from '@/core/store/appStore';
import { tellNotMoved } from '@/residents/shared/moves/tellNotMoved';
import type { FormState } from '@/ui/forms/formState';
import { dangerous } from '@/ui/popups/dangerous';

import { useDeleteRoom } from '../room/useDeleteRoom';
import { useOpenRoom } from '../room/useOpenRoom';
import { type Choice, saveApartment } from './saveApartment';

const question = (heading: string, text: string, submitTxt: string, danger = false): popupAlert => ({
  ...(danger && dangerous),
  version: 2,
  heading,
  body: [text],
  submitTxt,
  cancelTxt: 'Cancel',
});

export function useEditApartment() {
  const { id, room } = useOpenRoom();
  const number = room?.number ?? '';
  const residents = useAppSelector(({ resident }) => resident.residents);
  const living = residents.filter(({ room_id }) => sameId(room_id, id));
  const [current] = living;
  const [made, setChoice] = useState<Choice>();
  // Whoever has moved in since the apartment was to be empty stays, and shows.
  const choice = made?.resident === null && made.before[0]?.id !== current?.id ? undefined : made;
  const selected = choice ? choice.resident : current;
  const before = choice?.before ?? living;
  const moves = selected?.id !== current?.id;
  useUnsaved(moves);
  /** As the form showed it when the list of residents was opened. */
  const shown = useRef(before);
  const form = useRef<FormState<{ number: string }>>(null);
  const [start, setStart] = useState(number);
  // A colleague's new number doesn't replace what was typed here.
  useEffect(() => {
    if (!form.current?.dirty) setStart(number);
  }, [number]);
  const { busy, cover, close } = useBusy();
  const { deleting, deleteRoom } = useDeleteRoom(id);
  useBus({ APARTMENT_RESIDENT_CHANGE: (resident) => setChoice({ resident, before: shown.current }) });

  const cancel = async () => {
    const unchanged = form.current?.values.number === number && !moves;
    if (unchanged || (await askToExit('editApartmentDiscard'))) close();
  };
  const save = async (values: { number: string }) => {
    const change = { room: { id, number }, number: values.number, choice: moves ? choice : undefined };
    const { failure, declined, homeless } = await cover(saveApartment(change));
    if (declined) return;
    if (failure) {
      const text = failure.data.error ?? 'Please try again later';
      return tellNotMoved(failure, text, 'Edit Failed', homeless, { submitTxt: 'Continue' });
    }
    await ask({
      version: 2,
      type: 'success',
      ...changesSaved,
      submitTxt: 'Continue',
      id: 'editApartmentSuccess',
    });
    close();
  };
  const markEmpty = async () => {
    const sure = question(
      'Remove resident from apartment?',
      'This apartment will be marked as empty.',
      'Mark as Empty',
    );
    if (await ask({ ...sure, id: 'markApmtEmpty' })) setChoice({ resident: null, before });
  };
  const remove = async () => {
    const sure = question('Delete Apartment?', 'The apartment wil be permanently deleted.', 'Delete', true);
    if (await ask({ ...sure, id: 'deleteApartment', data: id })) await deleteRoom('Delete Apartment');
  };
  return {
    start,
    selected,
    select: () => {
      shown.current = before;
      navigateTo('APARTMENT_SELECT_RESIDENT');
    },
    form,
    busy: busy || deleting,
    cancel: () => void cancel(),
    save,
    markEmpty: () => void markEmpty(),
    remove: () => void remove(),
  };
}

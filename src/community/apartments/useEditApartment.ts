import { useEffect, useRef, useState } from 'react';

import { useBus } from '@/core/bus/useBus';
import { ask, askToExit } from '@/core/dialogs/ask';
import { changesSaved, tellFailure } from '@/core/dialogs/tell';
import type { popupAlert } from '@/core/records/dialogs';
import type { Resident } from '@/core/records/residents';
import { useUnsaved } from '@/core/routes/unsaved';
import { useBusy } from '@/core/routes/useBusy';
import { useAppSelector } from '@/core/store/appStore';
import { residentInApmtSelector } from '@/core/store/resident';
import type { FormState } from '@/ui/forms/formState';
import { dangerous } from '@/ui/popups/dangerous';

import { useDeleteRoom } from '../room/useDeleteRoom';
import { useOpenRoom } from '../room/useOpenRoom';
import { saveApartment } from './saveApartment';

const question = (heading: string, text: string, submitTxt: string, danger = false): popupAlert => ({
  ...(danger && dangerous),
  version: 2,
  heading,
  body: [text],
  submitTxt,
  cancelTxt: 'Cancel',
});

/** Null: nobody shall live there. */
type Choice = { instead: Resident['id'] | undefined; resident: Resident | null };

export function useEditApartment() {
  const { id, room } = useOpenRoom();
  const number = room?.number ?? '';
  const current = useAppSelector((state) => residentInApmtSelector(state.resident, id));
  const [choice, setChoice] = useState<Choice>();
  // Somebody else has moved in or out meanwhile: the choice was about who lived there before.
  const chosen = choice && choice.instead === current?.id ? choice : undefined;
  const selected = chosen ? (chosen.resident ?? undefined) : current;
  const choose = (resident: Resident | null) => setChoice({ instead: current?.id, resident });
  useUnsaved(selected?.id !== current?.id);
  const form = useRef<FormState<{ number: string }>>(null);
  const [start, setStart] = useState(number);
  // A colleague's new number doesn't replace what was typed here.
  useEffect(() => {
    if (!form.current?.dirty) setStart(number);
  }, [number]);
  const { busy, cover, close } = useBusy();
  const { deleting, deleteRoom } = useDeleteRoom(id);
  useBus({ APARTMENT_RESIDENT_CHANGE: choose });

  const cancel = async () => {
    const unchanged = form.current?.values.number === number && selected?.id === current?.id;
    if (unchanged || (await askToExit('editApartmentDiscard'))) close();
  };
  const save = async (values: { number: string }) => {
    const change = { room: { id, number }, number: values.number, current, selected };
    const failure = await cover(saveApartment(change));
    if (failure) {
      tellFailure(failure, failure.data.error ?? 'Please try again later', 'Edit Failed', { submitTxt: 'Continue' });
      return;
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
    if (await ask({ ...sure, id: 'markApmtEmpty' })) choose(null);
  };
  const remove = async () => {
    const sure = question('Delete Apartment?', 'The apartment wil be permanently deleted.', 'Delete', true);
    if (await ask({ ...sure, id: 'deleteApartment', data: id })) await deleteRoom('Delete Apartment');
  };
  return {
    start,
    selected,
    form,
    busy: busy || deleting,
    cancel: () => void cancel(),
    save,
    markEmpty: () => void markEmpty(),
    remove: () => void remove(),
  };
}

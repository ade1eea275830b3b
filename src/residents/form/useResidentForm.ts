import { useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useMemo, useRef, useState } from 'react';

import { useAllowed } from '@/core/access/AccessControl';
import { selectedCommunity } from '@/core/api/request';
import { askToExit } from '@/core/dialogs/ask';
import { changesSaved, tell, tellError, tellFailure } from '@/core/dialogs/tell';
import { isGone } from '@/core/http/serverResponse';
import { sameId } from '@/core/records/common';
import type { LinkedResident } from '@/core/records/residents';
import { useOpenId } from '@/core/residents/openRecord';
import { navigateTo } from '@/core/routes/navigateTo';
import { useUnsaved } from '@/core/routes/unsaved';
import { useClose } from '@/core/routes/useClose';
import { useServerTexts } from '@/core/session/serverTexts';
import { dispatch, getState } from '@/core/store/access';
import { addResidentActions } from '@/core/store/addResident';
import { useAppSelector } from '@/core/store/appStore';
import { residentSelector } from '@/core/store/resident';
import { apmtSelector } from '@/core/store/room';
import { socketActions } from '@/core/store/socket';
import type { pickedImage } from '@/ui/media/pickedImage';

import { useCareSettings, useGroups } from '../shared/communityLists';
import { tellNotMoved } from '../shared/moves/tellNotMoved';
import { type Choice, editableBy, type Mode, type ResidentForm, schemaFor, startOf, viewerOf } from './form.logic';
import { deleteResident, editsOfResident, savePrivateNames, saveResident } from './saveResident';

const wide = { width: '100%' } as const;
const nobody: Partial<LinkedResident> = {};

/** What was chosen on the screens behind the form goes with it. */
function useChoicesEnd(mode: Mode) {
  const covered = useRef<Choice>(undefined);
  useEffect(() => {
    if (mode === 'create')
      return () => {
        dispatch(addResidentActions.setSelectedGrps(null));
        dispatch(addResidentActions.setSelectedResidentAptmt(null));
      };
    // While another resident's screens cover this form, theirs must not find the apartment.
    if (covered.current !== undefined) dispatch(addResidentActions.setSelectedAptmt(covered.current));
    return () => {
      covered.current = getState().addResident.selectedAptmt;
      dispatch(addResidentActions.setSelectedAptmt(undefined));
    };
  }, [mode]);
}

/** The apartment that the form shows, and how it was chosen. */
function useApartment(mode: Mode, record: Partial<LinkedResident>) {
  const { selectedAptmt, selectedResidentAptmt } = useAppSelector(({ addResident }) => addResident);
  const choice: Choice = mode === 'create' ? selectedResidentAptmt : selectedAptmt;
  const present = useAppSelector(({ room }) => room.apmts.find(({ id }) => sameId(id, record.room_id)));
  const shown = choice === undefined ? present : choice;
  const boxes = useAppSelector(
    ({ room }) => apmtSelector(room, shown?.id ?? '')?.facility_sub_room_switches.length ?? 0,
  );
  // Who lives in an apartment that isn't loaded has one all the same.
  const unknown = choice === undefined && !present && record.room_id !== undefined && record.room_id !== '0';
  return { choice, text: shown ? `${shown.number} (${boxes} rooms)` : unknown ? 'Unchanged' : 'None' };
}

/** One form to add a resident and to change one, for staff and for families. */
export function useResidentForm(mode: Mode) {
  const navigation = useNavigation();
  const openId = useOpenId();
  const record =
    useAppSelector(({ resident }) => (mode === 'edit' ? residentSelector(resident, openId) : undefined)) ?? nobody;
  const role = useAppSelector(({ user }) => user.profile?.role);
  const atHome = useAllowed({ facility: 'show_dth_setup' });
  const viewer = viewerOf(role, record, atHome);

  const hasGroups = useAllowed({ module: 'Group' });
  const { careSettings = [], load: careSettingsLoad } = useCareSettings(mode === 'create' && hasGroups);
  const { groups } = useGroups(mode === 'create' && hasGroups);
  const chosenGroups = useAppSelector(({ addResident }) => addResident.selectedGrps);
  const joins = chosenGroups ?? groups.filter((group) => group.add_new_resident);
  const apartment = useApartment(mode, record);
  const [picture, pickPicture] = useState<pickedImage>();
  const { texts: relations = [] } = useServerTexts<{ id: string; name: string }[]>(
    'resident_relations',
    viewer !== 'staff',
  );

  const moves = Boolean(apartment.choice) || (mode === 'edit' && apartment.choice === null);
  useUnsaved(moves || Boolean(chosenGroups || picture));

  const [loading, setLoading] = useState(false);
  const [error, setError] = useState('');
  const [initialValues] = useState(() => startOf(record, viewer));
  const [edits] = useState(() =>
    record.id === undefined ? undefined : editsOfResident(record as LinkedResident, viewer),
  );
  const { key } = useRoute();
  useChoicesEnd(mode);

  const isEditable = editableBy(viewer, mode, hasGroups && careSettings.length > 0);
  const schema = useMemo(
    () => schemaFor(editableBy(viewer, mode, hasGroups && careSettings.length > 0)),
    [viewer, mode, hasGroups, careSettings.length],
  );

  const close = useClose();
  const leave = async () => {
    const { choice } = apartment;
    const unchanged = !choice || sameId(choice.id, record.room_id);
    if (unchanged || (await askToExit('exitUpdateResident'))) close();
  };

  const succeed = (heading: string, ...lines: string[]) => {
    tell(heading, '', { body: lines, submitTxt: 'Continue', submitBtnStyle: wide });
    close();
  };
  const saved = () => succeed(changesSaved.heading, ...changesSaved.body);

  const submit = async (form: ResidentForm) => {
    // A colleague has deleted the resident meanwhile: saving would add them anew.
    if (mode === 'edit' && !record.id) return tellError('This resident is no longer part of the community.');
    if (viewer !== 'family') {
      const outcome = await saveResident({
        key,
        form,
        edits,
        record,
        viewer,
        choice: apartment.choice,
        picture,
        groups: mode === 'create' ? joins : [],
      });
      if (!outcome.saved) {
        const { occupied, declined, answer, homeless } = outcome;
        if (declined) return;
        const text = occupied ? 'Please try again later.' : (answer.data.error ?? 'Error updating resident Info');
        const type = occupied ? undefined : 'error';
        return tellNotMoved(answer, text, occupied ? 'Failed to save' : 'Error!!!', homeless, { type });
      }
      if (mode === 'create') {
        const { missing } = outcome;
        succeed(
          'Resident Added',
          'This resident has been successfully added to the community.',
          ...(missing.length ? [`But ${missing.join(' and ')} couldn’t be saved. Please choose again.`] : []),
        );
        return;
      }
      if (!record.admin) return saved();
    }
    const refused = await savePrivateNames({ form, record });
    if (refused) setError(refused);
    else saved();
  };

  const remove = async () => {
    const { id = '', room_id } = record;
    setLoading(true);
    const community = selectedCommunity();
    const answer = await deleteResident(id);
    setLoading(false);
    if (!isGone(answer))
      return tellFailure(answer, 'Error Removing Resident.', 'Remove Resident', { id: 'addRoomFailure' });
    tell('Remove Resident', 'Resident removed successfully.', { type: 'success', id: 'addRoomSuccess' });
    if (navigation.isFocused()) navigateTo('RESIDENTS');
    const payload = { resident_id: id, room_id };
    dispatch(socketActions.broadcastMessage({ type: 'RESIDENT_REMOVED', payload, community }));
  };

  return {
    record,
    viewer,
    isEditable,
    schema,
    initialValues,
    relations,
    careSettings,
    careSettingsLoad,
    joins,
    apartment,
    picture: picture?.uri ?? record.profile_picture?.url,
    pickPicture,
    loading,
    error,
    leave: () => void leave(),
    remove: () => void remove(),
    async save(values: ResidentForm) {
      // The fields that only show a choice write their words into the form too.
      const form = Object.fromEntries(
        Object.keys(initialValues).map((name) => [name, values[name as keyof ResidentForm] ?? '']),
      ) as unknown as ResidentForm;
      setError('');
      setLoading(true);
      await submit(form);
      setLoading(false);
    },
  };
}

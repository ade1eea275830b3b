import { useRef, useState } from 'react';

import { dashboardApi } from '@/core/api/dashboardApi';
import { askToExit } from '@/core/dialogs/ask';
import { tellChangesSaved } from '@/core/dialogs/tell';
import { editsOf } from '@/core/forms/editsOf';
import { mapAnswer } from '@/core/http/serverResponse';
import { type Picture, sameId } from '@/core/records/common';
import { useUnsaved } from '@/core/routes/unsaved';
import { useBusy } from '@/core/routes/useBusy';
import { dispatch, getState } from '@/core/store/access';
import { facilityPrefsActions } from '@/core/store/facilityPrefs';
import { navigationActions } from '@/core/store/navigation';
import { userActions } from '@/core/store/user';
import type { FormState } from '@/ui/forms/formState';
import type { pickedImage } from '@/ui/media/pickedImage';

import type { CommunityRecord } from '../shared/records';
import { tellUnsaved } from '../shared/tellUnsaved';
import { type Details, groupedPhone, startOf } from './details.logic';

const wide = { width: '100%' } as const;

/** What was saved, wherever this phone shows it. */
function store(id: CommunityRecord['id'], details: Details, picture: Picture | null | undefined) {
  const { navigation, facilityPrefs } = getState();
  const open = navigation.facilityPrefs?.facility;
  const shown = { name: details.name, ...(picture && { profile_picture: picture }) };
  dispatch(userActions.updateFacility({ id, data: shown }));
  if (sameId(facilityPrefs.facility.id, id))
    dispatch(facilityPrefsActions.setFacility({ ...facilityPrefs.facility, ...details }));
  if (open && sameId(open.id, id))
    dispatch(
      navigationActions.setFacilityPrefs({ facility: { ...open, ...details, pic_uri: picture?.url ?? open.pic_uri } }),
    );
}

/** The community's name, address, picture and contacts. Only what was changed here is sent. */
export function useEditCommunity(facility: CommunityRecord) {
  const form = useRef<FormState<Details>>(null);
  const [start] = useState(() => startOf(facility));
  const [edits] = useState(() =>
    editsOf(start, async () => mapAnswer(await dashboardApi.facilityDetails(facility.id), startOf)),
  );
  const [phone, setPhone] = useState(start.phone_number);
  const [phoneError, setPhoneError] = useState('');
  const [cameraImage, setCameraImage] = useState<pickedImage>();
  const { busy, cover, close } = useBusy();
  useUnsaved(Boolean(cameraImage));
  const leave = async () => {
    const changed = form.current?.dirty || cameraImage;
    if (!changed || (await askToExit('exitEditCommunity'))) close();
  };
  const typePhone = (typed: string) => {
    const grouped = groupedPhone(typed);
    setPhoneError(grouped === undefined ? 'Phone number cannot be more than 10 digits' : '');
    if (grouped !== undefined) setPhone(grouped);
  };
  const submit = async (values: Details) => {
    const { id } = facility;
    const answer = await edits.saveWhole(values, (_whole, changes) =>
      dashboardApi.updateFacility({ facility_id: id, ...changes, profile_picture: cameraImage }),
    );
    if (!answer.ok) return tellUnsaved(answer);
    const now = await dashboardApi.facilityDetails(id);
    const record = now.ok ? now.data : { ...values, profile_picture: undefined };
    store(id, startOf(record), record.profile_picture);
    tellChangesSaved({ submitTxt: 'Continue', submitBtnStyle: wide });
    return close();
  };
  const save = async (details: Details) => {
    const values = { ...details, name: details.name.trim(), phone_number: phone };
    if (edits.isChanged(values) || cameraImage) await cover(submit(values));
  };
  return { form, start, phone, phoneError, typePhone, cameraImage, setCameraImage, loading: busy, leave, save };
}

import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';

import { dashboardApi } from '@/core/api/dashboardApi';
import { askToExit } from '@/core/dialogs/ask';
import { tellChangesSaved } from '@/core/dialogs/tell';
import { editsOf } from '@/core/forms/editsOf';
import { mapAnswer } from '@/core/http/serverResponse';
import { sameId } from '@/core/records/common';
import { dispatch, getState } from '@/core/store/access';
import { facilityPrefsActions } from '@/core/store/facilityPrefs';
import { navigationActions } from '@/core/store/navigation';
import { userActions } from '@/core/store/user';
import type { FormState } from '@/ui/forms/formState';
import type { pickedImage } from '@/ui/media/pickedImage';

import type { CommunityRecord } from '../shared/records';
import { saveCommunity } from '../shared/saveCommunity';
import { type Details, groupedPhone, startOf } from './details.logic';

const wide = { width: '100%' } as const;

/** What was saved, wherever this phone shows it. */
function store(id: CommunityRecord['id'], changes: Partial<Details>, picture: string | undefined) {
  const { navigation, facilityPrefs } = getState();
  const open = navigation.facilityPrefs?.facility;
  const { name } = changes;
  dispatch(
    userActions.updateFacility({
      id,
      data: { ...(name && { name }), ...(picture && { profile_picture: { url: picture } }) },
    }),
  );
  if (sameId(facilityPrefs.facility.id, id))
    dispatch(facilityPrefsActions.setFacility({ ...facilityPrefs.facility, ...changes }));
  if (open && sameId(open.id, id))
    dispatch(
      navigationActions.setFacilityPrefs({ facility: { ...open, ...changes, pic_uri: picture ?? open.pic_uri } }),
    );
}

/** The picture as everybody sees it: its address on this phone means nothing to others, nor after the next start. */
async function pictureOnServer(id: CommunityRecord['id']) {
  const answer = await dashboardApi.facilityDetails(id);
  return (answer.ok && answer.data.profile_picture?.url) || undefined;
}

/** The community's name, address, picture and contacts. Only what was changed here is sent. */
export function useEditCommunity(facility: CommunityRecord) {
  const navigation = useNavigation();
  const form = useRef<FormState<Details>>(null);
  const [start] = useState(() => startOf(facility));
  const [edits] = useState(() =>
    editsOf(start, async () => mapAnswer(await dashboardApi.facilityDetails(facility.id), startOf)),
  );
  const [phone, setPhone] = useState(start.phone_number);
  const [phoneError, setPhoneError] = useState('');
  const [cameraImage, setCameraImage] = useState<pickedImage>();
  const [loading, setLoading] = useState(false);

  const close = () => {
    if (navigation.isFocused()) navigation.goBack();
  };
  const leave = async () => {
    const changed = form.current?.dirty || cameraImage;
    if (!changed || (await askToExit('exitEditCommunity'))) close();
  };
  const typePhone = (typed: string) => {
    const grouped = groupedPhone(typed);
    setPhoneError(grouped === undefined ? 'Phone number cannot be more than 10 digits' : '');
    if (grouped !== undefined) setPhone(grouped);
  };
  const save = async (details: Details) => {
    const { id } = facility;
    const values = { ...details, name: details.name.trim(), phone_number: phone };
    const changes = edits.changesIn(values);
    if (!edits.isChanged(values) && !cameraImage) return;
    setLoading(true);
    const { ok } = await edits.save(values, () =>
      saveCommunity({ facility_id: id, ...changes, profile_picture: cameraImage }),
    );
    const picture = ok && cameraImage ? await pictureOnServer(id) : undefined;
    setLoading(false);
    if (!ok) return;
    store(id, changes, picture);
    tellChangesSaved({ submitTxt: 'Continue', submitBtnStyle: wide });
    close();
  };
  return { form, start, phone, phoneError, typePhone, cameraImage, setCameraImage, loading, leave, save };
}

import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useBusy } from '@/core/routes/useBusy';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { useAppSelector } from '@/core/store/appStore';
import { MirunTextbox } from '@/ui/fields/MirunTextbox';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { ImageInput } from '@/ui/media/ImageInput';
import { appImages } from '@/ui/theme/appImages';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunButton, type MirunButtonProps } from '@/ui/widgets/MirunButton';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';

import type { TextParams } from '../routeParams';
import { noteSlots, submitText } from './submitText';

interface Look {
  heading: string;
  prompt: string;
  placeholder: string;
  button: Pick<MirunButtonProps, 'title' | 'kind' | 'imgName'>;
}

const resolution = {
  heading: 'Mark as Resolved',
  prompt: 'Please enter a short description of the problem and resolution.',
  placeholder: 'Short Description',
};
const clearing: Look = { ...resolution, button: { title: 'Clear', kind: 'danger' } };
const note: Look = {
  heading: 'Add a Note',
  prompt: 'Enter information or documentation for this Assist Request.',
  placeholder: 'Add Note',
  button: { title: 'Add Note' },
};
const looks: Record<TextParams['type'], Look> = {
  'resolve-assist': clearing,
  'clear-notifications': clearing,
  'close-assist-request': { ...resolution, button: { title: 'Resolve', imgName: appImages.check } },
  'add-note': note,
  'add-res-note': note,
};

/** Asks for some words: how something was resolved, or a note about a request. */
export function ClearNotificationScreen() {
  const params = useRouteParams('ASSIST_MARK_RESOLVE');
  const { type = 'close-assist-request' } = params;
  const { goBack } = useNavigation();
  const [text, setText] = useState('');
  const { busy, cover, close } = useBusy();
  const { heading, prompt, placeholder, button } = looks[type];
  // A link that names nothing to resolve leads to the chat beneath.
  const isBare = !params.type || (type === 'resolve-assist' && !params.message_id);
  useEffect(() => {
    if (isBare) goBack();
  }, [isBare, goBack]);
  if (isBare) return null;

  const submit = async () => {
    if (await cover(submitText({ ...params, type }, text))) close();
  };
  return (
    <Screen dark loading={busy}>
      <PageColumn width="form">
        <MirunText role="heading" style={textStyles.section}>
          {heading}
        </MirunText>
        <MirunText style={textStyles.body}>{prompt}</MirunText>
        <MirunTextbox
          value={text}
          onChangeText={setText}
          placeholder={placeholder}
          multiline
          numberOfLines={5}
          maxWidth="100%"
          containerStyle={styles.text}
        />
        {type === 'add-note' || type === 'add-res-note' ? <NotePicture type={type} /> : null}
        <View style={styles.buttons}>
          <MirunButton {...button} disabled={!text} onPress={() => void submit()} />
          {looks[type] === clearing ? null : <MirunButton title="Cancel" kind="quiet" onPress={goBack} />}
        </View>
      </PageColumn>
    </Screen>
  );
}

/** The next note begins without a picture. */
function NotePicture({ type }: { type: keyof typeof noteSlots }) {
  const { setPicture } = noteSlots[type];
  const uri = useAppSelector(
    ({ assist, navigation }) => (type === 'add-note' ? assist.addNoteImg : navigation.resident?.addNoteImg)?.uri,
  );
  useEffect(() => () => setPicture(null), [setPicture]);
  return (
    <View style={styles.picture}>
      {uri ? <MirunImage source={{ uri }} accessibilityLabel="The chosen picture" style={styles.thumbnail} /> : null}
      <ImageInput hidePreview onSelect={setPicture} />
    </View>
  );
}

const styles = StyleSheet.create({
  text: { marginHorizontal: 0, marginVertical: 0, maxWidth: undefined },
  picture: { alignItems: 'center', gap: 8 },
  thumbnail: { width: 60, height: 60, borderRadius: 6 },
  buttons: { gap: 12 },
});

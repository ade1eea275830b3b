import { useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { favouriteApi } from '@/core/api/favouriteApi';
import { messageService } from '@/core/bus/messageService';
import { ask } from '@/core/dialogs/ask';
import { changesSaved, tellFailure } from '@/core/dialogs/tell';
import type { ServerResponse } from '@/core/http/serverResponse';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { dispatch, getState } from '@/core/store/access';
import { communicationActions } from '@/core/store/communication';
import { ErrorText } from '@/ui/fields/ErrorText';
import { MirunTextbox, type MirunTextboxProps } from '@/ui/fields/MirunTextbox';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { dangerous } from '@/ui/popups/dangerous';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';

import { useOnce } from '../useOnce';
import { addressProblem } from './address.logic';
import { TilePreview } from './TilePreview';
import { addWebPage, changeWebPage, editsOfPage } from './webPages';

const LONGEST_NAME = 20;

/** Adds a web page to the residents' favorites, or changes one. */
export function CreateWebPageFavouriteScreen() {
  const { mode } = useRouteParams('CREATE_WEBPAGE_FAV_SCREEN');
  const { key } = useRoute();
  const navigation = useNavigation();
  const [{ id, ...saved }] = useState(() => getState().communication.selectedWebFav);
  const editing = mode === 'edit' && id !== undefined;
  const [name, setName] = useState(saved.name ?? '');
  const [url, setUrl] = useState(saved.url ?? '');
  const [edits] = useState(() => editsOfPage(id ?? '', { name, url }));
  const [problem, setProblem] = useState('');
  const { working, once, close } = useOnce();
  useEffect(() => () => void dispatch(communicationActions.setSelectedWebFav({})), []);

  /** Whether it was done. The list beneath shows what there is then. */
  async function send(request: Promise<ServerResponse>) {
    const answer = await request;
    if (answer.ok || answer.reason !== 'notSent') messageService.send({ type: 'FAV_WEBPAGE_UPDATED' });
    if (!answer.ok) tellFailure(answer, `error: ${answer.data.error ?? 'Please try again later.'}`);
    return answer.ok;
  }

  async function save() {
    const found = name ? addressProblem(url) : 'Please enter a webpage name.';
    setProblem(found);
    if (found) return;
    let done = false;
    await once(async () => {
      const page = { name, url };
      done = await send(editing ? changeWebPage(id, page, edits) : addWebPage(key, page));
    });
    if (!done) return;
    const seen = await ask({
      version: 2,
      submitTxt: 'Continue',
      ...(editing
        ? { id: 'favEdited', ...changesSaved }
        : {
            id: 'favCreated',
            heading: 'Webpage Created',
            body: ['It is now visible to residents via the Favorites tile.'],
          }),
    });
    if (seen) close();
  }

  async function remove() {
    const sure = await ask({
      version: 2,
      ...dangerous,
      id: 'removeFavWeb',
      heading: 'Delete webpage',
      body: ['This cannot be undone.'],
      submitTxt: 'Delete',
      cancelTxt: 'Cancel',
    });
    if (!sure || !id) return;
    await once(async () => {
      if (await send(favouriteApi.deleteFavWebpage(id))) close();
    });
  }

  return (
    <Screen dark headerTitle={editing ? 'Edit Webpage' : 'Add Webpage'} loading={working}>
      <PageColumn width="form">
        <Field label="Webpage Name" value={name} onChange={setName} maxLength={LONGEST_NAME}>
          {`${LONGEST_NAME - name.length} Characters remaining`}
        </Field>
        <Field label="URL" value={url} onChange={setUrl} inputMode="url" autoCapitalize="none" autoCorrect={false} />
        <View style={styles.field}>
          <MirunText style={textStyles.label}>Tile Preview</MirunText>
          <TilePreview name={name || '...'} size={120} />
        </View>
        {editing ? (
          <MirunButton title="Delete Webpage" kind="link" txtColor="remote_3" iconName="trash-can" onPress={remove} />
        ) : null}
        <ErrorText text={problem} />
        <View style={styles.buttons}>
          <MirunButton title={editing ? 'Save Changes' : 'Add URL'} onPress={save} />
          <MirunButton title="Cancel" kind="quiet" onPress={navigation.goBack} />
        </View>
      </PageColumn>
    </Screen>
  );
}

const Field = ({ label, children, ...rest }: MirunTextboxProps & { label: string; children?: string }) => (
  <View style={styles.field}>
    <MirunText style={textStyles.label}>
      <MirunText style={styles.star}>* </MirunText>
      {label}
    </MirunText>
    <MirunTextbox {...rest} accessibilityLabel={label} containerStyle={styles.box} />
    {children ? <MirunText style={[textStyles.small, styles.counter]}>{children}</MirunText> : null}
  </View>
);

const styles = StyleSheet.create({
  field: { gap: 4 },
  box: { marginHorizontal: 0, marginVertical: 0 },
  star: { color: colors.remote_3 },
  counter: { textAlign: 'right' },
  buttons: { gap: 12 },
});

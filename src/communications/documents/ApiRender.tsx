/*
 * Draws one block per provider: a key box with Connect while its document isn't connected, and
 * Reset and Refresh once it is. Which of the two appears depends on the documents passed in, not
 * on local state. Connecting sends the typed key as a new document and hands the stored one to
 * `listNew`, so the block changes when that document comes back through the props. Local state
 * holds just the typed keys and the requests under way, by provider id.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { tell, tellFailure } from '@/core/dialogs/tell';
import { isUncertain } from '@/core/http/serverResponse';
import type { Id } from '@/core/records/common';
import type { communicationDoc } from '@/core/records/community';
import { getState } from '@/core/store/access';
import { MirunRadioButton } from '@/ui/fields/MirunRadioButton';
import { MirunTextbox } from '@/ui/fields/MirunTextbox';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';

import { addDocument } from './addDocument';
import { communicationDocsApi } from './communicationDocsApi';
import { type Provider, type Tab, WHOLE_COMMUNITY } from './docs.logic';
import { tellDone } from './popups';
import { askForReload } from './upload';

interface Props {
  docType: Tab;
  apiItems: readonly Provider[];
  /**
   * Without a document for its provider, the block has an unselected radio button that does
   * nothing when pressed, and the key box is offered.
   */
  groveDoc?: communicationDoc;
  eMenuDoc?: communicationDoc;
  deleteHandler: (doc: communicationDoc, groupId: number) => void;
  /**
   * The place matters: DocumentSection takes the last document of a content type as the provider's
   * own, so one just connected must come after older ones.
   */
  listNew: (doc: communicationDoc, place: 'last') => void;
  setDocActive: (doc: communicationDoc) => void;
}

/** The outside providers from which the server can fetch the dining menu, each with the community's key. */
export function ApiRender({ docType, apiItems, groveDoc, eMenuDoc, deleteHandler, listNew, setDocActive }: Props) {
  // Typed keys by provider, so that typing in one box leaves the other alone. A provider without
  // an entry reads as an empty text, which keeps its Connect button disabled.
  const [keys, setKeys] = useState<Record<Id, string>>({});
  const [connecting, setConnecting] = useState<readonly Id[]>([]);
  const [refreshing, setRefreshing] = useState<Id>();

  // Every id other than 'grove' gets the eMenu document, and the content type sent below follows
  // the same split. A third provider would need a case in both places, and in the label.
  const docOf = (id: Id) => (id === 'grove' ? groveDoc : eMenuDoc);

  async function addKeyHandler(id: Id) {
    // Once the provider is in the list, another press sends no second request for it.
    if (connecting.includes(id)) return;
    setConnecting((all) => [...all, id]);
    // Looked up before the request goes out, so `known` names the document that this provider had
    // when Connect was pressed, or nothing.
    const doc = docOf(id);
    const answer = await addDocument(
      {
        facility_id: getState().user.selectedCommunityId,
        doc_type: docType,
        content_type: id === 'grove' ? 'grove' : 'emenu',
        api_key: keys[id] ?? '',
        group_id: WHOLE_COMMUNITY,
      },
      { known: doc ? [doc] : [] },
    );
    setConnecting([]);
    // On failure the typed key stays in its box, so that it can be corrected and sent again
    // without typing it anew.
    if (!answer.ok) {
      tellFailure(answer, 'Something went wrong. Check your API Authorization Key and try again');
      // After an uncertain answer the server may or may not have stored the key, so the list has
      // to be loaded again to find out.
      if (isUncertain(answer)) askForReload();
      return;
    }
    // Empties the box of this provider only; a key half typed for the other one is kept.
    setKeys((all) => ({ ...all, [id]: '' }));
    listNew(answer.data, 'last');
    tellDone('API Authorization', 'API Authorization Key Connected');
  }

  async function refreshHandler(item: Provider) {
    setRefreshing(item.id);
    const answer = await communicationDocsApi.refreshDoc(item);
    // The mark holds one provider at a time. If Grove is refreshed and then eMenu, Grove's answer
    // finds the eMenu id here and leaves it, so the second button keeps its loading state until
    // its own answer comes.
    setRefreshing((id) => (id === item.id ? undefined : id));
    if (answer.ok) tell('Refresh Request', 'Refresh request sent successfully.', { type: 'success' });
    else tellFailure(answer, 'Error sending refresh request.');
  }

  return apiItems.map((item) => {
    const { id } = item;
    const doc = docOf(id);
    const label = id === 'grove' ? 'Grove API Key:' : 'eMenu Choice API Key:';
    return (
      <View key={id} role="group" accessibilityLabel={label} style={styles.provider}>
        <View style={styles.title}>
          <MirunRadioButton
            selected={Boolean(doc?.active)}
            accessibilityLabel={`Show ${item.name || id}`}
            onPress={() => doc && !doc.active && setDocActive(doc)}
          />
          <MirunText style={[textStyles.strong, styles.label]}>{label}</MirunText>
          {doc?.is_connected ? <MirunText style={[textStyles.body, styles.connected]}>Connected</MirunText> : null}
        </View>
        {doc?.is_connected ? (
          <View style={styles.buttons}>
            <MirunButton
              title="Reset"
              testID={`btn_Reset_${id}`}
              type="small"
              kind="quiet"
              style={styles.half}
              onPress={() => deleteHandler(doc, WHOLE_COMMUNITY)}
            />
            <MirunButton
              title="Refresh"
              testID={`btn_refresh_${id}`}
              type="small"
              kind="second"
              style={styles.half}
              loading={refreshing === id}
              onPress={() => refreshHandler(item)}
            />
          </View>
        ) : (
          <>
            <MirunTextbox
              value={keys[id] ?? ''}
              accessibilityLabel={label}
              autoCapitalize="none"
              autoCorrect={false}
              autoComplete="off"
              containerStyle={styles.field}
              onChange={(text) => setKeys((all) => ({ ...all, [id]: text }))}
            />
            <MirunButton
              title="Connect"
              testID={`btn_Connect_${id}`}
              type="small"
              kind="second"
              disabled={!keys[id]}
              loading={connecting.includes(id)}
              onPress={() => addKeyHandler(id)}
            />
          </>
        )}
      </View>
    );
  });
}

const styles = StyleSheet.create({
  provider: { gap: 12, paddingVertical: 12, borderTopWidth: 1, borderColor: colors.light_ochre_7 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  label: { flex: 1 },
  connected: { color: colors.winter_green_5 },
  buttons: { flexDirection: 'row', gap: 12 },
  half: { flex: 1, width: 'auto' },
  field: { marginHorizontal: 0, marginVertical: 0, maxWidth: '100%' },
});

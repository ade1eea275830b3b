/*
 * Lists web pages and, outside the archive, adds a form for a new one. The list keeps no state;
 * choosing and removing go to the handlers passed in. The form checks its input first, then sends
 * it with the pages already listed, and asks for a reload so that the new page arrives through
 * `urlDocs`.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { rememberAsker } from '@/core/community/asker';
import type { communicationDoc } from '@/core/records/community';
import { useBusy } from '@/core/routes/useBusy';
import { getState } from '@/core/store/access';
import { ErrorText } from '@/ui/fields/ErrorText';
import { MirunTextbox } from '@/ui/fields/MirunTextbox';
import { RowList } from '@/ui/lists/RowList';
import { MirunButton } from '@/ui/widgets/MirunButton';

import { viewPage } from '../viewer/view';
import { addressProblem } from '../web_pages/address.logic';
import { addDocument } from './addDocument';
import { DocRow } from './DocRow';
import type { SectionId, Tab } from './docs.logic';
import { tellDone, tellUndone } from './popups';
import { askForReload } from './upload';

interface Props {
  docType: Tab;
  urlDocs: readonly communicationDoc[];
  groupId: SectionId;
  deleteHandler: (doc: communicationDoc, groupId: SectionId) => void;
  setDocActive: (doc: communicationDoc) => void;
}

/** The web pages of a tab and care setting, and a form for one more. */
export function UrlRender({ docType, urlDocs, groupId, deleteHandler, setDocActive }: Props) {
  // In the archive a page can't be chosen, the bin deletes instead of archiving, and there is no
  // form.
  const archived = docType === 'ARCHIVE';
  return (
    <View>
      <RowList
        rows={urlDocs}
        keyOf={({ id }) => id}
        separators={false}
        renderRow={(doc) => (
          <DocRow
            name={`${doc.name ?? ''} - ${doc.url ?? ''}`}
            chosen={archived ? undefined : Boolean(doc.active)}
            onChoose={() => setDocActive(doc)}
            actions={[
              { icon: 'eye', label: 'View', onPress: () => viewPage(doc.url ?? '') },
              { icon: 'trash-can', label: archived ? 'Delete' : 'Archive', onPress: () => deleteHandler(doc, groupId) },
            ]}
          />
        )}
      />
      {archived ? null : <NewUrl docType={docType} groupId={groupId} known={urlDocs} />}
    </View>
  );
}

/**
 * Its state lives apart from the list, so typing here doesn't render the rows again.
 */
function NewUrl({ docType, groupId, known }: Pick<Props, 'docType' | 'groupId'> & { known: Props['urlDocs'] }) {
  const [name, setName] = useState('');
  const [url, setUrl] = useState('');
  // Holds only what is wrong with the input; a failed request is told through a popup instead.
  const [problem, setProblem] = useState('');
  const { busy, cover } = useBusy();

  async function addNewUrl() {
    // Taken before the request, so that after the wait it can tell whether the asker is still the
    // same.
    const isStillHere = rememberAsker();
    const { selectedCommunityId: facility_id } = getState().user;
    // `as const` keeps 'url' as a literal type instead of widening it to string.
    const fields = { facility_id, doc_type: docType, content_type: 'url', name, url, group_id: groupId } as const;
    const answer = await cover(addDocument(fields, { known }));
    // Both fields are emptied only on success; after a failure the text remains for another try.
    if (answer.ok) {
      tellDone('Document Upload', 'Document uploaded successfully');
      setName('');
      setUrl('');
    } else tellUndone(answer, 'Failed to upload document');
    // An unanswered request may still have added the page, so the list is loaded again as after a
    // success. Other failures leave the list as it is.
    if (isStillHere() && (answer.ok || answer.reason === 'unanswered')) askForReload();
  }

  function addUrlHandler() {
    // The name is checked first, so with both fields empty the message is about the name, and the
    // address is judged once a name is there.
    const found = name ? addressProblem(url) : 'Please enter a name';
    // Set on every press, which also takes away the message of an earlier try once the input is
    // right.
    setProblem(found);
    // While a request is under way, a further press checks the input but sends nothing.
    if (!found && !busy) void addNewUrl();
  }

  return (
    <View style={styles.form}>
      <MirunTextbox value={name} placeholder="Name New URL" onChange={setName} containerStyle={styles.field} />
      <MirunTextbox
        value={url}
        placeholder="Type a New URL"
        onChange={setUrl}
        inputMode="url"
        autoCapitalize="none"
        autoCorrect={false}
        containerStyle={styles.field}
      />
      <ErrorText text={problem} />
      <MirunButton
        title="Add New URL"
        testID="textBoxAddNewUrl"
        type="small"
        kind="second"
        loading={busy}
        onPress={addUrlHandler}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: 12, paddingTop: 12 },
  field: { marginHorizontal: 0, marginVertical: 0, maxWidth: '100%' },
});

/*
 * Lists the dining menus of one tab that came as tables, with their date ranges, and lets the user
 * delete, download or upload them. The documents belong to the parent: a successful upload is
 * handed up through listNew, a deletion is only asked for through askToRemove, and the reasons for
 * a refused table go to setCsvErrors. On the archive tab uploading, the PDF version and the links
 * to the reference and instructions are left out.
 */
import { StyleSheet, View } from 'react-native';

import { rememberAsker } from '@/core/community/asker';
import { tellError, tellFailure } from '@/core/dialogs/tell';
import { isUncertain } from '@/core/http/serverResponse';
import { genericFileDownload } from '@/core/media/downloads';
import type { communicationDoc } from '@/core/records/community';
import type { popupAlert } from '@/core/records/dialogs';
import { navigateTo } from '@/core/routes/navigateTo';
import { DateLib } from '@/core/time/dates';
import { RowList } from '@/ui/lists/RowList';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { TextButton } from '@/ui/widgets/TextButton';

import { communicationDocsApi } from '../documents/communicationDocsApi';
import { DocRow } from '../documents/DocRow';
import { csvQuestion, type Kind, type SectionId, type Tab } from '../documents/docs.logic';
import { tellDone } from '../documents/popups';
import { askForReload, pickFile, uploadFile } from '../documents/upload';
import { downloadReferenceCsv } from './referenceCsv';

const wish = {
  types: ['text/csv', 'text/comma-separated-values'],
  ending: '.csv',
  refusal: 'Only CSV files are allowed',
};

/** Moments, other than the days of a PDF: this phone's zone says on which day they fall. */
const dayOf = (text: string | undefined) => (text ? DateLib(text).format('MMM DD YYYY') : 'NA');

/**
 * The PDF isn't stored with the document: the server is asked for its address first. An answer
 * that succeeds but carries no address is told as an error too.
 */
async function downloadAsPdf({ id, name }: communicationDoc) {
  const answer = await communicationDocsApi.getCsvPdf(id);
  if (answer.ok && answer.data.url) await genericFileDownload(answer.data.url, `${name}.pdf`);
  else tellError('Some error occured.');
}

interface Props {
  docType: Tab;
  csvDocs: readonly communicationDoc[];
  groupId: SectionId;
  isTypeActive: (kind: Kind, groupId: SectionId) => boolean;
  /**
   * Takes the question along with the document, because its wording depends on what the removal
   * would leave behind.
   */
  askToRemove: (doc: communicationDoc, question: popupAlert) => void;
  listNew: (doc: communicationDoc, place: 'first') => void;
  /** Why a table was refused, to be shown whichever tab is open by then. */
  setCsvErrors: (errors: readonly string[]) => void;
}

/** The dining menus that came as tables. */
export function CSVRenderer({ docType, csvDocs, groupId, isTypeActive, askToRemove, listNew, setCsvErrors }: Props) {
  const archived = docType === 'ARCHIVE';

  async function uploadCSVHandler() {
    const file = await pickFile(wish);
    // Remembered after the picking and before the upload, so that the checks below cover the wait
    // for the server.
    const isStillHere = rememberAsker();
    const answer = file && (await uploadFile(file, { doc_type: docType, content_type: 'file_csv' }, csvDocs, '.csv'));
    // Nothing was picked or no upload came about, so there is no answer to report.
    if (!answer) return;
    if (answer.ok) {
      // A new table is listed whether or not the asker is still here; only the error list and the
      // reload question depend on that.
      listNew(answer.data, 'first');
      // One refusal can hold several reasons parted by semicolons: "Row 2 is empty;Row 5 has no
      // date" becomes two entries. If the asker has gone, the whole text goes to tellFailure in
      // the branch after it.
      tellDone('Upload Successfull', 'CSV uploaded successfully');
    } else if (answer.reason === 'rejected' && answer.data.error && isStillHere())
      setCsvErrors(answer.data.error.split(';'));
    else tellFailure(answer, answer.data.error ?? 'Some error occured.');
    // With an uncertain answer the table may have been stored all the same, so a reload is offered
    // on top of the failure message.
    if (isUncertain(answer) && isStillHere()) askForReload();
  }

  return (
    <View>
      <RowList
        rows={csvDocs}
        keyOf={({ id }) => id}
        separators={false}
        renderRow={(doc) => (
          <DocRow
            name={doc.name ?? ''}
            lines={doc.start_dates?.map((start, index) => `${dayOf(start)} -${dayOf(doc.end_dates?.[index])}`)}
            actions={[
              {
                icon: 'trash-can',
                label: 'Delete',
                // The flag is true only when CSV is the active type of this section and this is
                // its last table; with two tables listed it is false.
                onPress: () => askToRemove(doc, csvQuestion(isTypeActive('CSV', groupId) && csvDocs.length === 1)),
              },
            ]}
          >
            <View style={styles.links}>
              {archived ? null : <TextButton title="Download as PDF" onPress={() => void downloadAsPdf(doc)} />}
              <TextButton
                title="Download as CSV"
                onPress={() => void genericFileDownload(doc.media?.url ?? '', doc.name ?? '')}
              />
            </View>
          </DocRow>
        )}
      />
      {archived ? null : (
        <>
          <MirunButton
            title="Upload New CSV"
            testID="btn_upload_csv"
            type="small"
            kind="second"
            onPress={uploadCSVHandler}
          />
          <TextButton title="Download Reference as CSV" onPress={() => void downloadReferenceCsv()} />
          <TextButton title="CSV upload instructions" onPress={() => navigateTo('COMMUNICATION_CSV_INSTRUCTIONS')} />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ links: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 24 } });

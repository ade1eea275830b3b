/*
 * Shows a card in which each kind of document offered for the tab can be unfolded, with a radio
 * button to make that kind the active one. The parent keeps which kind is open, so this component
 * only asks for a change through `setOpen`. The unfolded kind goes to RenderContainer, which picks
 * the documents of that kind and the component that draws them. The archive has no radio buttons,
 * as nothing is activated there.
 */
import { StyleSheet, View } from 'react-native';

import type { communicationDoc } from '@/core/records/community';
import { MirunRadioButton } from '@/ui/fields/MirunRadioButton';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { Card } from '@/ui/widgets/Card';
import { MirunIcon } from '@/ui/widgets/MirunIcon';
import { MirunText } from '@/ui/widgets/MirunText';
import { MirunPressable } from '@/ui/widgets/pressables';

import { CSVRenderer } from '../csv/CSVRenderer';
import { ApiRender } from './ApiRender';
import { docsIn, type Kind, kindOf, kindsOffered, type SectionId } from './docs.logic';
import { PdfRender } from './PdfRender';
import { UrlRender } from './UrlRender';
import type { Communications } from './useCommunications';

interface Props {
  screen: Communications;
  id: SectionId;
  /** Of the care setting. */
  name?: string;
  /**
   * Undefined when all kinds are folded. A single value rather than a list is what keeps two kinds
   * from being open together.
   */
  open?: Kind;
  setOpen: (kind: Kind | undefined) => void;
}

/** The documents of one care setting, or of the whole community, by kind. One kind is open at a time. */
export function DocumentSection({ screen, id, name, open, setOpen }: Props) {
  const { tab, providers, isTypeActive, setDocActive } = screen;
  const archived = tab === 'ARCHIVE';
  // Holds all kinds together; `choose` and RenderContainer each filter by `kindOf`.
  const docs = docsIn(screen.docs, tab, id);

  /** The first PDF or table of the kind speaks for it; of the others and of photos, one is chosen in the list. */
  function choose(kind: Kind) {
    // The radio button always opens its kind, while a press on the name toggles it, so activating
    // never folds a list away.
    setOpen(kind);
    const first = docs.find((doc) => kindOf(doc) === kind);
    // Choosing PDF with two PDFs in the list activates the first one. Nothing is sent if the list
    // is empty or the kind is active already. For URL and API the list merely opens, and the user
    // picks there.
    if (first && tab !== 'PHOTOS' && (kind === 'PDF' || kind === 'CSV') && !isTypeActive(kind, id))
      void setDocActive(first);
  }

  return (
    <Card style={styles.card}>
      {archived ? null : (
        <View style={styles.heading}>
          <MirunText role={name ? 'heading' : undefined} style={[textStyles.card, styles.name]}>
            {name}
          </MirunText>
          <MirunText style={textStyles.label}>Activate</MirunText>
        </View>
      )}
      {kindsOffered(tab, providers).map((kind) => (
        <View key={kind} style={styles.kind}>
          <View style={styles.row}>
            <MirunPressable
              aria-expanded={open === kind}
              accessibilityLabel={name ? `${kind}, ${name}` : kind}
              onPress={() => setOpen(open === kind ? undefined : kind)}
              style={styles.fold}
            >
              <MirunIcon
                name={open === kind ? 'minus' : 'plus'}
                size={48}
                width={24}
                iconColor={colors.winter_green_5}
              />
              <MirunText style={textStyles.strong}>{kind}</MirunText>
            </MirunPressable>
            {archived ? null : (
              <MirunRadioButton
                selected={isTypeActive(kind, id)}
                accessibilityLabel={`Activate ${kind}${name ? `, ${name}` : ''}`}
                onPress={() => choose(kind)}
                style={styles.radio}
              />
            )}
          </View>
          {open === kind ? <RenderContainer kind={kind} docs={docs} screen={screen} groupId={id} /> : null}
        </View>
      ))}
    </Card>
  );
}

interface ContainerProps {
  kind: Kind;
  /** Of all kinds. */
  docs: readonly communicationDoc[];
  screen: Communications;
  groupId: SectionId;
}

/**
 * Maps a kind to its component. Since only the open kind is rendered, folding it unmounts the list
 * along with whatever was typed or pending in it.
 */
function RenderContainer({ kind, docs, screen, groupId }: ContainerProps) {
  const { loading, failed } = screen;
  const own = docs.filter((doc) => kindOf(doc) === kind);
  // The spread is how the lists get `deleteHandler`, `setDocActive` and `listNew`: the names in
  // Communications must match their props. `docType` and `groupId` come last, so they win over
  // fields of the same name.
  const given = { ...screen, docType: screen.tab, groupId };
  // If a provider has several documents the latest in the list counts; with none the result is
  // undefined and ApiRender offers the key box.
  const lastOf = (type: communicationDoc['content_type']) =>
    own.filter(({ content_type }) => content_type === type).at(-1);
  // The empty message waits until loading has ended without failure, since an empty list says
  // nothing before that. API is left out because its key boxes appear without any document.
  return (
    <View style={styles.list}>
      {own.length || kind === 'API' || loading || failed ? null : (
        <MirunText style={textStyles.body}>No document available</MirunText>
      )}
      {kind === 'PDF' ? <PdfRender {...given} pdfDocs={own} /> : null}
      {kind === 'URL' ? <UrlRender {...given} urlDocs={own} /> : null}
      {kind === 'API' ? (
        <ApiRender {...given} apiItems={screen.providers} groveDoc={lastOf('grove')} eMenuDoc={lastOf('emenu')} />
      ) : null}
      {kind === 'CSV' ? <CSVRenderer {...given} csvDocs={own} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { paddingVertical: 8 },
  heading: { flexDirection: 'row', alignItems: 'center', minHeight: 44, gap: 12 },
  name: { flex: 1 },
  kind: { borderTopWidth: 1, borderColor: colors.light_ochre_7 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  fold: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 56 },
  radio: { marginHorizontal: 20 },
  list: { gap: 8, paddingBottom: 16 },
});

/*
 * Shows server-written pages one at a time, with index as the only record of where the user is.
 * Continue moves forward until the last page, where it opens the mode choice, and the link in a
 * footer jumps there from a page that has one. A greeting lies over the pages at first for the
 * primary admin. The index is also the key of Screen, so each page mounts afresh, while the index
 * and the greeting's state live above it and survive.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { USAGE_MODE } from '@/core/config/options';
import { navigateTo } from '@/core/routes/navigateTo';
import { useNeededTexts } from '@/core/session/serverTexts';
import { useAppSelector } from '@/core/store/appStore';
import { fill } from '@/core/text/fill';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { NoticeDialog } from '@/ui/popups/NoticeDialog';
import { type ServerLine, ServerLines } from '@/ui/text/ServerLines';
import { appImages, type ImageName } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { ContactSupport } from '@/ui/tv/ContactSupport';
import { Chip } from '@/ui/widgets/Chip';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunLoadingView } from '@/ui/widgets/MirunLoadingView';
import { MirunText } from '@/ui/widgets/MirunText';
import { useSizeClass } from '@/ui/widgets/useSizeClass';

interface Illustrated {
  type: 'bulletTextImage';
  text?: ServerLine[];
  image?: string;
}
type Block = Illustrated | ServerLine;

/**
 * Narrows the type, so that Description can read text and image after the check; other blocks are
 * handed on as lines.
 */
const isIllustrated = (block: Block): block is Illustrated => block.type === 'bulletTextImage';
interface Page {
  title?: string;
  badgeText?: string;
  description?: Block[];
  footer?: { text?: string; linkText?: string };
}

/** Explains the usage modes to who has just installed a TV box, page by page, and leads to the choice. */
export function UsageModeIntroScreen() {
  const pages = useNeededTexts<Page[]>('usage_mode_intro');
  // The set-up concerns the first resident in the store. With none, the name is empty and choose
  // passes no resident id, which makes the select screen fall back on UsageModeIndexScreen.
  const resident = useAppSelector((state) => state.resident.residents[0]);
  const primaryAdmin = useAppSelector(({ user }) => user.primaryAdmin);
  const [index, setIndex] = useState(0);
  // Read once at the start: a later change of primaryAdmin neither opens nor closes the greeting.
  const [greets, setGreets] = useState(primaryAdmin);
  const phone = useSizeClass() === 'xs';
  const name = resident?.name ?? '';
  // Undefined until the pages arrive and for an empty list; the loading message then takes the
  // card's place.
  const page = pages?.[index];

  const choose = () =>
    navigateTo('USAGE_MODE_SELECT_SCREEN', { resident_id: resident?.id, usage_mode: USAGE_MODE.ALL, ctx: 'intro' });
  // With three pages, index 2 gives 3 >= 3 and Continue calls choose; at index 1 it goes on to 2.
  const isLast = index + 1 >= (pages?.length ?? 0);
  return (
    <Screen key={index} dark type="dashboard" showEllipseSetting>
      <PageColumn width="card" style={phone ? null : styles.column}>
        {page ? (
          <View style={[styles.card, phone ? null : styles.framed]}>
            <MirunText role="heading" style={textStyles.dialogHeading}>
              {page.title}
            </MirunText>
            {page.badgeText ? <Chip text={page.badgeText} color="teal_8" /> : null}
            {page.description?.map((block, at) => (
              <Description key={at} block={block} name={name} />
            ))}
            <MirunButton title="Continue" onPress={isLast ? choose : () => setIndex(index + 1)} />
            {index ? <MirunButton title="Go Back" kind="quiet" onPress={() => setIndex(index - 1)} /> : null}
            {page.footer ? (
              <MirunText style={[textStyles.body, styles.footer]}>
                {`${fill(page.footer.text, { RESIDENT_NAME: name })} `}
                <MirunText role="link" onPress={choose} style={textStyles.link}>
                  {page.footer.linkText}
                </MirunText>
              </MirunText>
            ) : null}
            <ContactSupport needHelp />
          </View>
        ) : (
          <MirunText style={textStyles.message}>Loading Instructions</MirunText>
        )}
      </PageColumn>
      {pages ? null : <MirunLoadingView />}
      <NoticeDialog
        isVisible={greets}
        picture="checkbox_circle_fill"
        heading="Good job installing VelmoraTV!"
        paragraphs={[`Now, let’s quickly set up ${name}’s Usage Mode.`]}
        buttons={[{ title: 'Continue', onPress: () => setGreets(false) }]}
      />
    </Screen>
  );
}

/**
 * A plain block is wrapped in a list of one, as ServerLines takes an array. A picture name from
 * the server is drawn only when appImages has it, so an unknown name costs just the picture and
 * the lines stay.
 */
function Description({ block, name }: { block: Block; name: string }) {
  if (!isIllustrated(block)) return <ServerLines lines={[block]} name={name} />;
  const { text, image } = block;
  return (
    <View style={styles.block}>
      <View style={styles.lines}>
        <ServerLines lines={text} name={name} />
      </View>
      {image && image in appImages ? (
        <MirunImage source={appImages[image as ImageName]} style={styles.picture} />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { maxWidth: 455 },
  card: { gap: 16 },
  framed: { padding: 24, borderWidth: 1, borderRadius: 12, borderColor: colors.light_ochre_7 },
  footer: { textAlign: 'center' },
  block: { flexDirection: 'row', gap: 12 },
  lines: { flex: 3, gap: 8 },
  picture: { width: 56, height: 224 },
});

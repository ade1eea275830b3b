/*
 * Lays out a page of server texts in four parts divided by separators, with a note at the end. The
 * route gives the resident and the kind of TV box; the resident's name is filled into some of the
 * texts, and isZorvek hides the descriptions of certain features. Every text is optional, so a
 * missing one leaves a gap rather than failing.
 */
import { StyleSheet, View } from 'react-native';

import { useRouteParams } from '@/core/routes/useRouteParams';
import { useServerTexts } from '@/core/session/serverTexts';
import { useAppSelector } from '@/core/store/appStore';
import { residentSelector } from '@/core/store/resident';
import { fill } from '@/core/text/fill';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { MirunTextV2 } from '@/ui/text/MirunTextV2';
import { ServerLines } from '@/ui/text/ServerLines';
import { textStyles } from '@/ui/theme/textStyles';
import { ListItemSeparator } from '@/ui/widgets/ListItemSeparator';
import { MirunText } from '@/ui/widgets/MirunText';

interface Feature {
  heading?: string;
  /**
   * Printed before imp with a space between; imp and desc are joined without one. With list "1.",
   * imp "Note:" and desc " Speak up." the line reads "1. Note: Speak up.", and list and imp go to
   * toBold. Without imp nothing is passed to be bold.
   */
  list?: string;
  /** Emphasised. */
  imp?: string;
  desc?: string;
  /**
   * On a Zorvek box the heading of such a feature stays and only its line is left out.
   */
  isV5?: boolean;
}
interface Texts {
  para_1?: string;
  para_2?: { heading?: string; features?: Feature[] };
  para_3?: { heading?: string; features?: Feature[] };
  para_4?: { heading?: string; features?: string[] };
  note?: string;
}

/**
 * Marks the places where a server text is cut: "One$brTwo" gives two paragraphs in para_1 and two
 * bullets in para_3.
 */
const BREAK = '$br';

export function MoreAboutPassiveModeScreen() {
  const { resident_id, isZorvek } = useRouteParams('MORE_ABOUT_PASSIVE_MODE_SCREEN');
  const name = useAppSelector((state) => residentSelector(state.resident, resident_id)?.name);
  const { texts, loading } = useServerTexts<Texts>('more_about_passive_mode');
  // The default keeps split from meeting undefined while the texts are loading; an empty para_1
  // still gives one empty paragraph.
  const { para_1 = '', para_2, para_3, para_4, note } = texts ?? {};
  return (
    <Screen dark loading={loading} headerTitle="More about Passive Mode" goBack>
      <PageColumn style={styles.page}>
        {para_1.split(BREAK).map((text, index) => (
          <MirunText key={index} style={textStyles.body}>
            {text}
          </MirunText>
        ))}
        <ListItemSeparator />
        <Heading text={para_2?.heading} />
        {para_2?.features?.map(({ heading, list = '', imp = '', desc, isV5 }, index) => (
          <View key={index}>
            <MirunText style={textStyles.strong}>{heading}</MirunText>
            {isV5 && isZorvek ? null : (
              <MirunTextV2 style={textStyles.body} toBold={imp ? [list, imp] : []}>
                {`${list ? `${list} ` : ''}${imp}${fill(desc, { RESIDENT_NAME: name }, true)}`}
              </MirunTextV2>
            )}
          </View>
        ))}
        <ListItemSeparator />
        <Heading text={para_3?.heading} />
        {para_3?.features?.map(({ heading, desc = '' }, index) => (
          <View key={index}>
            <MirunText style={textStyles.strong}>{heading}</MirunText>
            <ServerLines lines={desc.split(BREAK).map((text) => ({ type: 'bullet', text }))} name={name} />
          </View>
        ))}
        <ListItemSeparator />
        <Heading text={para_4?.heading} />
        <View>
          <ServerLines lines={para_4?.features?.map((text) => ({ type: 'bullet', text }))} style={textStyles.strong} />
        </View>
        <ListItemSeparator />
        <MirunText style={textStyles.body}>{note}</MirunText>
      </PageColumn>
    </Screen>
  );
}

const Heading = ({ text }: { text: string | undefined }) => (
  <MirunText role="heading" style={textStyles.section}>
    {text}
  </MirunText>
);

const styles = StyleSheet.create({ page: { gap: 24 } });

/*
 * Leads through the invite code instructions, whose titles, words and pictures come from the
 * server texts under one key. The screen keeps just the index of the current page, and the arrows
 * move it by one. Description turns the marked places in a page's words into small inline
 * pictures. Until there is a page to show, a loading text takes its place.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { currentEnv } from '@/core/config/envConfig';
import { useNeededTexts } from '@/core/session/serverTexts';
import { BorderScreen } from '@/ui/frames/BorderScreen';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunIcon } from '@/ui/widgets/MirunIcon';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';

interface InviteCodeInstructionPage {
  title: string;
  number: string | number;
  image: string;
  description?: string;
  icon_1?: string;
  icon_2?: string;
}

/**
 * Plain joining of two strings: no slash is added, so the base address and the path must fit
 * together as they are.
 */
const onServer = (path: string) => ({ uri: currentEnv().chat_base_url + path });

/** The words, with up to two pictures of buttons where the text names them. */
function Description({ description = '', icon_1, icon_2 }: InviteCodeInstructionPage) {
  // The single quotes matter: this looks for the literal characters of the marker and is no
  // template. Splitting yields one piece more than there are markers, so "Press ${ICON} then
  // ${ICON}." gives three pieces.
  const pieces = description.split('${ICON}');
  // The second icon counts only with exactly two markers, that is three pieces. With any other
  // number at most two pieces are drawn, and an icon appears only between pieces, so a text
  // without a marker shows none even if icon_1 is set.
  const icons = [icon_1, pieces.length === 3 ? icon_2 : undefined];
  return (
    <MirunText style={textStyles.message}>
      {pieces.slice(0, pieces.length === 3 ? 3 : 2).map((piece, index) => (
        <MirunText key={index}>
          {piece}
          {icons[index] && index < pieces.length - 1 ? (
            <MirunImage source={onServer(icons[index])} style={styles.icon} />
          ) : null}
        </MirunText>
      ))}
    </MirunText>
  );
}

/** Where to find the invite code, one step a page. */
export function SetupPagedInstructionScreen() {
  const pages = useNeededTexts<InviteCodeInstructionPage[]>('dth_instructions');
  const navigation = useNavigation();
  const [index, setIndex] = useState(0);
  // Undefined in two cases: the texts haven't come yet, or the list has no entry at this index, as
  // when it is empty. Only the first case shows the screen as loading.
  const page = pages?.[index];
  if (!page) {
    return (
      <BorderScreen loading={!pages}>
        <MirunText style={textStyles.message}>Loading Instructions</MirunText>
      </BorderScreen>
    );
  }
  // The last page gets no right arrow, which keeps the index inside the list: with three pages it
  // runs from 0 to 2. At 0 the left arrow leaves the screen instead of going to -1.
  const last = index === pages.length - 1;
  return (
    <BorderScreen style={styles.card}>
      <View style={styles.band}>
        <MirunText style={textStyles.section} role="heading">{`${page.title}.`}</MirunText>
      </View>
      <MirunText style={textStyles.person}>{`${page.number}.`}</MirunText>
      <MirunImage source={onServer(page.image)} style={styles.picture} />
      <Description {...page} />
      <View style={styles.arrows}>
        <MirunIcon
          name="chevron-left"
          size={64}
          width={56}
          height={56}
          bgColor={colors.teal_8}
          iconColor={colors.winter_green_3}
          accessibilityLabel="Previous step"
          onPress={() => (index ? setIndex(index - 1) : navigation.goBack())}
        />
        {last ? null : (
          <MirunIcon
            name="chevron-right"
            size={64}
            width={56}
            height={56}
            bgColor={colors.teal}
            iconColor={colors.winter_green_1}
            accessibilityLabel="Next step"
            onPress={() => setIndex(index + 1)}
          />
        )}
      </View>
      <MirunButton title="Back to Code Input" kind="link" onPress={navigation.goBack} />
    </BorderScreen>
  );
}

const styles = StyleSheet.create({
  card: { gap: 16 },
  band: { alignItems: 'center', paddingVertical: 12, borderRadius: 6, backgroundColor: colors.light_ochre_8 },
  picture: { width: 300, height: 165, maxWidth: '100%', alignSelf: 'center' },
  icon: { width: 18, height: 18 },
  arrows: { flexDirection: 'row', justifyContent: 'space-between' },
});

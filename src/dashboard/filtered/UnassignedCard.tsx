/*
 * Draws the card of a resident who has no apartment, with a fixed note in place of a room and a
 * "View" hint at the right. The hint has no press handler of its own; the one given to the frame
 * opens the resident.
 */
import { StyleSheet, View } from 'react-native';

import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunIcon } from '@/ui/widgets/MirunIcon';
import { MirunText } from '@/ui/widgets/MirunText';

import { CardFrame, CardPicture } from '../shared/CardFrame';
import type { dashboardCard } from '../shared/cards.logic';
import { handleCardPress } from '../shared/handleCardPress';

/**
 * A missing or empty `profile_pic` gives no source at all, so CardPicture never gets an image with
 * an empty address.
 */
export const UnassignedCard = ({ card }: { card: dashboardCard }) => (
  <CardFrame
    picture={<CardPicture type="resident" source={card.profile_pic ? { uri: card.profile_pic } : undefined} />}
    title={card.display_name}
    note="No Apartment"
    right={
      <View style={styles.view}>
        <MirunText style={textStyles.link}>View</MirunText>
        <MirunIcon
          name="chevron-right"
          size={40}
          width={20}
          height={20}
          iconColor={colors.winter_green_5}
          testID="labelLinkArr"
        />
      </View>
    }
    onPress={() => handleCardPress(card, '')}
    testID={`unassignedRes_${card.res_id}`}
  />
);

const styles = StyleSheet.create({ view: { flexDirection: 'row', alignItems: 'center', gap: 4, alignSelf: 'center' } });

import { StyleSheet, type ImageSourcePropType, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { appImages } from '../theme/appImages';
import { colors } from '../theme/colors';
import { commonStyles } from '../theme/commonStyles';
import { MirunImage } from './MirunImage';
import { MirunText } from './MirunText';
import { MirunPressable } from './pressables';

type Props<Id> = {
  id?: Id;
  name?: string;
  desc?: string;
  image?: ImageSourcePropType;
  onPress?: (id: Id | undefined) => void;
  containerStyle?: StyleProp<ViewStyle>;
  descStyle?: StyleProp<TextStyle>;
  testID?: string;
};

/** A card to choose, with a picture and what it is; without a name it tells that a list is empty. */
export const FavCategorySelectCard = <Id,>({
  id,
  name = '',
  desc,
  image,
  onPress,
  containerStyle,
  descStyle,
  testID,
}: Props<Id>) => (
  <MirunPressable
    testID={`favCat${name}`}
    onPress={onPress && (() => onPress(id))}
    style={[styles.card, containerStyle]}
  >
    <MirunImage
      source={image || appImages.circle_logo}
      tintColor={image ? colors.grey : undefined}
      style={styles.picture}
    />
    {name ? (
      <MirunText type="semibold" style={styles.name}>
        {name}
      </MirunText>
    ) : null}
    {desc ? (
      <MirunText type="medium" testID={name ? undefined : testID} style={[styles.desc, descStyle]}>
        {desc}
      </MirunText>
    ) : null}
  </MirunPressable>
);

const styles = StyleSheet.create({
  card: {
    padding: 32,
    gap: 8,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 6,
    borderWidth: 1,
    borderColor: colors.light_ochre_7,
    backgroundColor: colors.white,
    ...commonStyles.boxShadow,
  },
  picture: { width: 54, height: 54 },
  name: { fontSize: 20, lineHeight: 28, color: colors.light_brown, textAlign: 'center' },
  desc: { fontSize: 16, lineHeight: 24, color: colors.light_brown, textAlign: 'center' },
});

import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { type ImageSourcePropType, StyleSheet } from 'react-native';

import { HeaderBar } from '@/ui/headers/parts';
import { appImages, type ImageName } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunIcon } from '@/ui/widgets/MirunIcon';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';
import { MirunPressable } from '@/ui/widgets/pressables';
import { useSizeClass } from '@/ui/widgets/useSizeClass';

interface Props {
  title: string;
  /** None for a group that keeps its members to itself. */
  picture?: ImageSourcePropType;
  children?: ReactNode;
}

/** Whom one writes to, the way back, and what else one can do. */
export function ChatHeader({ title, picture, children }: Props) {
  const navigation = useNavigation();
  const phone = useSizeClass() === 'xs';
  return (
    <HeaderBar height={60}>
      <MirunPressable
        accessibilityLabel="Back"
        onPress={() => navigation.canGoBack() && navigation.goBack()}
        style={styles.back}
      >
        <MirunIcon name="chevron-left" size={phone ? 70 : 80} width={40} height={40} iconColor={colors.teal} />
        {phone ? null : <MirunText style={[textStyles.link, styles.backWord]}>Back</MirunText>}
      </MirunPressable>
      {picture ? <MirunImage fills source={picture} style={styles.picture} /> : null}
      <MirunText role="heading" numberOfLines={1} style={styles.title}>
        {title}
      </MirunText>
      {children}
    </HeaderBar>
  );
}

interface ActionProps {
  title: string;
  icon: ImageName;
  kind: 'main' | 'second';
  onPress: () => void;
}

/** Phones have room for the icon alone. */
export function HeaderAction({ title, icon, kind, onPress }: ActionProps) {
  const phone = useSizeClass() === 'xs';
  return (
    <MirunPressable
      accessibilityLabel={title}
      onPress={onPress}
      style={[styles.action, { backgroundColor: kind === 'main' ? colors.teal : colors.teal_8 }]}
    >
      <MirunImage source={appImages[icon]} tintColor={colors.winter_green_1} style={styles.icon} />
      {phone ? null : <MirunText style={styles.word}>{title}</MirunText>}
    </MirunPressable>
  );
}

const styles = StyleSheet.create({
  back: { flexDirection: 'row', alignItems: 'center', minWidth: 44, height: 44, marginLeft: -12, marginRight: 4 },
  backWord: { marginRight: 12 },
  picture: { width: 40, height: 40, borderRadius: 6, marginRight: 12 },
  title: { ...textStyles.card, flex: 1 },
  action: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minWidth: 44,
    height: 44,
    marginLeft: 8,
    paddingHorizontal: 10,
    borderRadius: 6,
  },
  icon: { width: 24, height: 24 },
  word: { ...textStyles.strong, color: colors.winter_green_1 },
});

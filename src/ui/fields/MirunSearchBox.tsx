import { memo, useContext } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { SearchContext } from '../frames/search';
import { colors } from '../theme/colors';
import { useSizeClass } from '../widgets/useSizeClass';
import { MirunTextbox } from './MirunTextbox';

type Props = {
  searchVal?: string;
  /** Each keystroke, and once more when the owner hands the text back as `searchVal`. */
  onChange?: (text: string) => void;
  /** The magnifier or the clear icon: owners empty the search. */
  onPress?: () => void;
  autoFocus?: boolean;
  outerContainerStyle?: StyleProp<ViewStyle>;
  textBoxStyle?: StyleProp<ViewStyle>;
};

export const MirunSearchBox = memo(function MirunSearchBox({
  searchVal = '',
  onChange,
  onPress,
  autoFocus,
  outerContainerStyle,
  textBoxStyle,
}: Props) {
  const phone = useSizeClass() === 'xs';
  const [, tellLists] = useContext(SearchContext);
  const change = (text: string) => {
    tellLists(text);
    onChange?.(text);
  };
  return (
    <View style={[styles.strip, outerContainerStyle]} accessibilityRole="search">
      <MirunTextbox
        val={searchVal}
        onChangeText={change}
        onPress={onPress}
        autoFocus={autoFocus}
        searchIcon
        icon={searchVal ? 'close' : undefined}
        iconSize={40}
        iconLabel="Clear search"
        placeholder="Search"
        placeholderTextColor={colors.placeholder}
        color={colors.black}
        textStyle={{ fontSize: phone ? 12 : 16 }}
        txtBoxPadding={phone ? 0 : 5}
        borderRadius={5}
        maxWidth={phone ? '90%' : 350}
        testID="txtBoxSearch"
        containerStyle={[styles.box, textBoxStyle]}
        returnKeyType="search"
        autoCorrect={false}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  strip: { alignItems: 'center', borderRadius: 12, backgroundColor: colors.light_ochre_10 },
  box: { height: 40, minHeight: 40, borderColor: colors.browngrey },
});

/*
 * Draws two wrapping grids straight from the theme's own objects, pictures first and colors
 * second. Each tile carries its key as a label, so an entry added to the theme shows up here
 * without a change to this page.
 */
import { View } from 'react-native';

import { appImages } from '@/ui/theme/appImages';
import { colors, type ColorName } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';

import { Sample } from './Sample';

/**
 * Without `as const`, 'row' and 'wrap' would widen to plain strings, which the style types refuse.
 */
const grid = { flexDirection: 'row', flexWrap: 'wrap', gap: 8 } as const;
const cell = { width: 104, alignItems: 'center', padding: 4, backgroundColor: colors.warm_white_4 } as const;

/**
 * Object.keys is typed as string[], so the cast is what lets each name index `colors`.
 */
export const PicturesPage = () => (
  <>
    <Sample title="Pictures">
      <View style={grid}>
        {Object.entries(appImages).map(([name, source]) => (
          <View key={name} style={cell}>
            <MirunImage source={source} style={{ width: 48, height: 48 }} />
            <MirunText numberOfLines={1} style={textStyles.small}>
              {name}
            </MirunText>
          </View>
        ))}
      </View>
    </Sample>
    <Sample title="Palette">
      <View style={grid}>
        {(Object.keys(colors) as ColorName[]).map((name) => (
          <View key={name} style={{ width: 104 }}>
            <View style={{ height: 32, backgroundColor: colors[name] }} />
            <MirunText numberOfLines={1} style={textStyles.small}>
              {name}
            </MirunText>
          </View>
        ))}
      </View>
    </Sample>
  </>
);

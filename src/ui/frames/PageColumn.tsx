import { View, type ViewProps } from 'react-native';

import { useSizeClass } from '../widgets/useSizeClass';

const widths = { list: 800, form: 500, card: 375 };

/** A screen's content with the page's margins: full width on phones, else a centred column. */
export function PageColumn({ width = 'list', style, ...rest }: ViewProps & { width?: keyof typeof widths }) {
  const margin = useSizeClass() === 'xs' ? 16 : 24;
  return (
    <View
      {...rest}
      style={[
        {
          width: '100%',
          maxWidth: widths[width] + 2 * margin,
          alignSelf: 'center',
          paddingHorizontal: margin,
          paddingTop: 16,
          paddingBottom: 24,
          gap: 16,
        },
        style,
      ]}
    />
  );
}

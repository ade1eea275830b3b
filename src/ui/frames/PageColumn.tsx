import { View, type ViewProps } from 'react-native';

import { useAppSelector } from '@/core/store/appStore';

import { commonStyles } from '../theme/commonStyles';
import { useSizeClass } from '../widgets/useSizeClass';

const widths = { list: 800, form: 500, card: 375 };
const useMargin = () => (useSizeClass() === 'xs' ? 16 : 24);

/** A screen's content with the page's margins: full width on phones, else a centred column. */
export function PageColumn({ width = 'list', style, ...rest }: ViewProps & { width?: keyof typeof widths }) {
  const margin = useMargin();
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

/** Leaves the same column to the rows of a list, which itself takes the whole width: it scrolls wherever the pointer is. */
export function useColumnMargin() {
  const width = useAppSelector(({ layout }) => Math.min(layout.width, commonStyles.maxScreenWidth));
  return Math.max(useMargin(), (width - widths.list) / 2);
}

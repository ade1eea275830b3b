import { useWindowDimensions } from 'react-native';

/** The size class of the window: "xs" on phones, up to "xl". */
export function useSizeClass() {
  const { width } = useWindowDimensions();
  return width < 450 ? 'xs' : width < 769 ? 'sm' : width < 1025 ? 'md' : width < 1201 ? 'lg' : 'xl';
}

import { declareSlice } from './declareSlice';

export type SizeClass = 'xs' | 'sm' | 'md' | 'lg' | 'xl';
type Orientation = 'PORTRAIT' | 'LANDSCAPE';

/** The first width of each class after "xs". */
const limits: [SizeClass, number][] = [
  ['xl', 1201],
  ['lg', 1025],
  ['md', 769],
  ['sm', 450],
];

const sizeClassOf = (width: number): SizeClass => limits.find(([, first]) => width >= first)?.[0] ?? 'xs';

export const layout = declareSlice({
  name: 'layout',
  scope: 'app',
  initial: { width: 0, height: 0, device: 'md' as SizeClass, orientation: 'PORTRAIT' as Orientation },
  actions: {
    layoutChanged(state, { width, height }: { width: number; height: number }) {
      state.width = width;
      state.height = height;
      state.device = sizeClassOf(width);
      state.orientation = width < height ? 'PORTRAIT' : 'LANDSCAPE';
    },
  },
});

export const layoutActions = layout.actions;

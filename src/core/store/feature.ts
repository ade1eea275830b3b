import { declareSlice } from './declareSlice';

interface PictureSet {
  imgs: string[];
  /** The first one shown. */
  initalIndex: number;
}

/** What the full-screen viewer shows, by the context that opened it. */
export const feature = declareSlice({
  name: 'feature',
  scope: 'community',
  initial: { imgGallery: {} as Record<string, PictureSet> },
  actions: {
    setImgGallery(state, sets: Record<string, PictureSet> | null) {
      state.imgGallery = sets ? { ...state.imgGallery, ...sets } : {};
    },
  },
});

export const featureActions = feature.actions;

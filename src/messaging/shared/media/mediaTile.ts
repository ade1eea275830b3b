import { StyleSheet } from 'react-native';

import { colors } from '@/ui/theme/colors';

/** The square picture of a photo or a video, wherever media are picked, sent or kept. */
export const mediaTile = StyleSheet.create({
  tile: {
    borderRadius: 6,
    borderWidth: 1,
    borderColor: colors.light_ochre_7,
    backgroundColor: colors.light_ochre_8,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
  },
  picture: { width: '100%', height: '100%' },
  placeholder: { width: 36, height: 36 },
  length: {
    position: 'absolute',
    left: 4,
    bottom: 4,
    paddingHorizontal: 6,
    borderRadius: 6,
    overflow: 'hidden',
    fontSize: 14,
    lineHeight: 20,
    color: colors.white,
    backgroundColor: colors.gray_1,
  },
  /** Lies over the whole tile, with a spinner in the middle. */
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.blackOpacity,
  },
});

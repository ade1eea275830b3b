import { Linking, Platform } from 'react-native';

import type { AppUpdate } from './appUpdate.types';

export const appUpdate: AppUpdate = {
  open: ({ android, ios }) => void Linking.openURL(Platform.OS === 'ios' ? ios : android).catch(() => undefined),
};

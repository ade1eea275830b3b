import { Linking, Platform } from 'react-native';

import type { OpenUpdate } from './appUpdate.types';

export const openUpdate: OpenUpdate = ({ android, ios }) => void Linking.openURL(Platform.OS === 'ios' ? ios : android).catch(() => undefined);

import { setStringAsync } from 'expo-clipboard';

import type { CopyText } from './clipboard.types';

export const copyText: CopyText = (text) => setStringAsync(text);

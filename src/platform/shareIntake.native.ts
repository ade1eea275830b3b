import { getShareExtensionKey, parseShareIntent, type ShareIntent, ShareIntentModule } from 'expo-share-intent';
import { AppState, Linking, Platform } from 'react-native';

import type { SharedItem, ShareIntake } from './shareIntake.types';

const options = { scheme: 'connect' };

function itemsOf({ files, text }: ShareIntent): SharedItem[] {
  if (files) return files.map(({ path, mimeType }) => ({ data: path, mimeType }));
  return text ? [{ data: text, mimeType: 'text/plain' }] : [];
}

/** iOS hands shares over by a link of its share extension, Android with what opened the app. */
function collect(address: string | null) {
  if (Platform.OS === 'android') void ShareIntentModule?.getShareIntent('');
  else if (address?.startsWith(`${options.scheme}://dataUrl=`)) void ShareIntentModule?.getShareIntent(address);
}

export const shareIntake: ShareIntake = {
  listen(take) {
    const shared = ShareIntentModule?.addListener('onChange', ({ value }) => {
      const items = itemsOf(parseShareIntent(value, options));
      void ShareIntentModule?.clearShareIntent(getShareExtensionKey(options));
      if (items.length) take(items);
    });
    const links = Linking.addEventListener('url', ({ url }) => collect(url));
    const returns = AppState.addEventListener('change', (state) => {
      if (state === 'active') collect(null);
    });
    void Linking.getInitialURL().then(collect);
    return () => {
      shared?.remove();
      links.remove();
      returns.remove();
    };
  },
  clearPreference: (key) => void ShareIntentModule?.clearShareIntent(key),
};

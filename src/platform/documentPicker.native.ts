import { getDocumentAsync } from 'expo-document-picker';

import type { PickDocument } from './documentPicker.types';

export const pickDocument: PickDocument = async (types) => {
  const { assets } = await getDocumentAsync({ type: [...types] });
  return assets?.[0];
};

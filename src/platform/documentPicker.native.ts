import { getDocumentAsync } from 'expo-document-picker';

import type { PickDocument } from './documentPicker.types';

let picking = false;

export const pickDocument: PickDocument = async (types) => {
  // A second press, which the system would answer with an error.
  if (picking) return undefined;
  picking = true;
  try {
    return (await getDocumentAsync({ type: [...types] })).assets?.[0];
  } finally {
    picking = false;
  }
};

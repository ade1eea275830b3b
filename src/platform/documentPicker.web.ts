import { chooseFiles } from './chooseFiles';
import type { PickDocument } from './documentPicker.types';

/** Computers know some files by their ending alone. */
const endings: Record<string, string> = { 'text/csv': '.csv' };

export const pickDocument: PickDocument = async (types) => {
  const accept = types.flatMap((type) => [type, ...(endings[type] ? [endings[type]] : [])]);
  const [file] = await chooseFiles({ accept: accept.join(',') });
  return file && { uri: URL.createObjectURL(file), name: file.name, size: file.size };
};

import { formFiles } from '@/platform/formFiles';
import type { FilePart } from '@/platform/formFiles.types';

const isFile = (value: unknown): value is FilePart =>
  typeof value === 'object' && value !== null && 'uri' in value && 'name' in value && 'type' in value;

/**
 * One field a key, in the record's order; a file record becomes a file part, everything else its text form. What is
 * undefined isn't sent. Null is, as "null": the servers take it for "none".
 */
export function getFormData(fields: Record<string, unknown>) {
  const form = new FormData();
  for (const [key, value] of Object.entries(fields)) {
    if (value === undefined) continue;
    if (isFile(value)) formFiles.append(form, key, value);
    else form.append(key, String(value));
  }
  return form;
}

/** Adds a picture as it comes from a camera or a picker, when there is one. */
export function addPicFormdata(
  form: FormData,
  field: string,
  picture: { uri?: string | null; fileName?: string | null } | '' | null | undefined,
  defaultName = 'profile_pic',
  extension = '.jpg',
) {
  if (!picture || !picture.uri) return;
  const lastSegment = picture.uri.startsWith('data:') ? '' : picture.uri.split('/').pop();
  const name = picture.fileName || lastSegment || defaultName + extension;
  formFiles.append(form, field, { name, type: 'image/jpeg', uri: picture.uri });
}

import type { LocalFile } from '@/core/records/common';

const isFile = (value: unknown): value is LocalFile => typeof value === 'object' && value !== null && 'uri' in value;

/** One field a key, in the record's order; a file record becomes a file part, everything else its text form. */
export function getFormData(fields: Record<string, unknown>) {
  const form = new FormData();
  for (const [key, value] of Object.entries(fields)) {
    form.append(key, isFile(value) ? (value as unknown as Blob) : String(value));
  }
  return form;
}

import type { FormFiles } from './formFiles.types';

export const formFiles: FormFiles = {
  // A phone's form reads the file itself when it is sent.
  append: (form, field, file) => form.append(field, file as unknown as Blob),
  ready: async (form) => form,
};

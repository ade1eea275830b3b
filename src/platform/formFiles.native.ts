import type { FormFiles } from './formFiles.types';

const withFiles = new WeakSet<FormData>();

export const formFiles: FormFiles = {
  // A phone's form reads the file itself when it is sent.
  append(form, field, file) {
    withFiles.add(form);
    form.append(field, file as unknown as Blob);
  },
  holdsFiles: (form) => withFiles.has(form),
  ready: async (form) => form,
};

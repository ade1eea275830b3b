import type { FilePart, FormFiles } from './formFiles.types';

/** A browser's form takes contents, not addresses, and reading takes time: until then an empty entry keeps the place. */
const waiting = new WeakMap<FormData, Map<number, FilePart>>();

async function read({ uri, name, type }: FilePart) {
  const contents = await (await fetch(uri)).blob();
  return new File([contents], name, { type });
}

export const formFiles: FormFiles = {
  append(form, field, file) {
    const files = waiting.get(form) ?? new Map<number, FilePart>();
    waiting.set(form, files.set([...form].length, file));
    form.append(field, '');
  },
  holdsFiles: (form) => waiting.has(form),
  async ready(form) {
    const files = waiting.get(form);
    if (!files) return form;
    const filled = new FormData();
    for (const [index, [field, value]] of [...form].entries()) {
      const file = files.get(index);
      filled.append(field, file ? await read(file) : value);
    }
    return filled;
  },
};

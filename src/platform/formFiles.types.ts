export interface FilePart {
  uri: string;
  name: string;
  type: string;
}

export interface FormFiles {
  append(form: FormData, field: string, file: FilePart): void;
  holdsFiles(form: FormData): boolean;
  /** The form as it can be sent; rejects when one of its files can't be read any more. */
  ready(form: FormData): Promise<FormData>;
}

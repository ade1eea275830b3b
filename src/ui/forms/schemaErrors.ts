import { type GenericSchema, safeParse } from 'valibot';

export type FormSchema = GenericSchema<never, unknown> | GenericSchema;
type FormErrors = Partial<Record<string, string>>;

/** One message for each field that fails; without a schema every value passes. */
export function schemaErrors(schema: FormSchema | null | undefined, values: object): FormErrors {
  const errors: FormErrors = {};
  if (!schema) return errors;
  for (const issue of safeParse(schema as GenericSchema, values).issues ?? []) {
    const field = String(issue.path?.[0]?.key ?? '');
    errors[field] ??= issue.message;
  }
  return errors;
}

import * as v from 'valibot';

import { EMAIL } from './address.logic';

// What a form checks, worded with the field's own name.

export const required = (label: string, missing = `${label} is a required field`) =>
  v.pipe(v.string(), v.trim(), v.nonEmpty(missing));
export const email = (label: string) => v.pipe(required(label), v.regex(EMAIL, `${label} must be a valid email`));

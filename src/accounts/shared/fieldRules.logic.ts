import * as v from 'valibot';

// What a form checks, worded with the field's own name.

export const required = (label: string) => v.pipe(v.string(), v.trim(), v.nonEmpty(`${label} is a required field`));
export const email = (label: string) => v.pipe(required(label), v.email(`${label} must be a valid email`));

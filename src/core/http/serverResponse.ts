export interface FailureData {
  error?: string;
  message?: string;
  [field: string]: unknown;
}

export type Success<Data> = { ok: true; status?: number; data: Data };
export type Failure = { ok: false; status?: number; data: FailureData; message?: string };

/** What every request resolves to; requests never throw. `data` has its type only after `ok` was checked. */
export type ServerResponse<Data = unknown> = Success<Data> | Failure;

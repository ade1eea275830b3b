import { createAction, createReducer, type PayloadAction } from '@reduxjs/toolkit';

/** Whose data a slice holds: a sign-out resets what belongs to the user or the community, a switch only the latter. */
type SliceScope = 'app' | 'user' | 'community';

/** Resets every slice, and every single field, that was declared for one of the given scopes. */
export const resetScopes = createAction<SliceScope[]>('resetScopes');

type SetterName<Key extends string> = `set${Capitalize<Key>}`;
type StringKey<State> = keyof State & string;
type Merged<Value> = Partial<NonNullable<Value>> | null;

type Setters<State, MergeKey> = {
  [Key in StringKey<State> as SetterName<Key>]: (
    payload: Key extends MergeKey ? Merged<State[Key]> : State[Key],
  ) => PayloadAction<unknown>;
};
type Handler<State> = (state: State, payload: never) => void;
type Creator<H> = H extends (state: never, ...payload: infer Payload) => void
  ? ((...payload: Payload) => PayloadAction<Payload[0]>) & {
      match(action: unknown): action is PayloadAction<Payload[0]>;
    }
  : never;
type Actions<State, MergeKey, Handlers> = Omit<Setters<State, MergeKey>, keyof Handlers> & {
  [Name in keyof Handlers]: Creator<Handlers[Name]>;
} & { resetState: () => PayloadAction<undefined> };

interface Declaration<State, MergeKey, Handlers> {
  name: string;
  scope: SliceScope;
  initial: State;
  /** Fields whose setter merges its payload one level deep; null clears them. */
  merge?: readonly MergeKey[];
  /** Single fields of a longer-lived slice that go back to their start with a narrower scope. */
  resetWith?: { [Key in keyof NoInfer<State>]?: SliceScope };
  /** Actions that compute something; every field already has its setter. */
  actions?: Handlers & { [Name in keyof Handlers]: Handler<State> };
}

const setterName = (key: string) => `set${key.charAt(0).toUpperCase()}${key.slice(1)}`;

/** Declares a slice from its record: `setX` for every field, `resetState`, and the actions given. */
export function declareSlice<
  State extends object,
  MergeKey extends StringKey<State> = never,
  Handlers extends Record<string, Handler<State>> = Record<never, Handler<State>>,
>(declaration: Declaration<State, MergeKey, Handlers>) {
  const { name, scope, initial, merge = [], resetWith = {}, actions: handlers } = declaration;
  const merged = new Set<string>(merge);
  const table = new Map<string, (state: State, payload: never) => State | void>();

  for (const key of Object.keys(initial) as StringKey<State>[]) {
    table.set(setterName(key), (state: State, payload: State[typeof key]) => {
      state[key] = merged.has(key) && payload !== null ? { ...state[key], ...payload } : payload;
    });
  }
  table.set('resetState', () => initial);
  for (const [action, handler] of Object.entries(handlers ?? {})) table.set(action, handler);

  const creators = new Map([...table.keys()].map((action) => [action, createAction<unknown>(`${name}/${action}`)]));
  const reducer = createReducer(initial, (builder) => {
    for (const [action, handler] of table) {
      builder.addCase(
        creators.get(action)!,
        (state, { payload }) => handler(state as State, payload as never) as never,
      );
    }
    builder.addCase(resetScopes, (state, { payload: scopes }) => {
      if (scopes.includes(scope)) return initial as never;
      for (const [key, fieldScope] of Object.entries(resetWith)) {
        if (scopes.includes(fieldScope as SliceScope))
          (state as State)[key as StringKey<State>] = initial[key as StringKey<State>];
      }
    });
  });

  return {
    name,
    reducer,
    initial,
    actions: Object.fromEntries(creators) as unknown as Actions<State, MergeKey, Handlers>,
  };
}

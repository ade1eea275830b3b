// Phones have these, though React Native's types don't say so.
declare function queueMicrotask(callback: () => void): void;
declare const performance: { now(): number };
declare class TextEncoder {
  encode(text: string): Uint8Array<ArrayBuffer>;
}

// Only browsers have these. Files for all platforms may ask whether they are there.
declare var location: { readonly origin: string; readonly pathname: string; readonly search: string } | undefined;
declare var history: { replaceState(state: null, unused: string, url?: string): void } | undefined;

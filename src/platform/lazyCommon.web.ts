import type { AllCodeIsHere, LoadShared } from './lazyCommon.types';

export const allCodeIsHere: AllCodeIsHere = false;

let loading: Promise<void> | undefined;

// The web build takes this script out of the page's start and leaves its address (scripts/build-web.mjs).
export const loadShared: LoadShared = () => {
  loading ??= load().catch((error: unknown) => {
    loading = undefined;
    throw error;
  });
  return loading;
};

async function load() {
  const address = document.querySelector<HTMLMetaElement>('meta[name="shared-script"]')?.content;
  if (!address) return;
  const script = document.createElement('script');
  await new Promise((resolve, reject) => {
    script.onload = resolve;
    script.onerror = () => reject(new Error(`Could not load ${address}`));
    script.src = address;
    document.head.append(script);
  }).finally(() => script.remove());
}

/** Browsers allow sounds and some of their questions only while a press is handled. */
export function atNextPress(act: () => void) {
  const once = new AbortController();
  const press = () => {
    once.abort();
    act();
  };
  for (const type of ['click', 'keydown']) window.addEventListener(type, press, { capture: true, signal: once.signal });
}

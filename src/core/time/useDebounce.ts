import { useEffect, useState } from 'react';

const PAUSE = 500;

/** Follows what is typed once the typing rests. */
export function useDebounce<Value>(value: Value) {
  const [settled, setSettled] = useState(value);
  useEffect(() => {
    const timer = setTimeout(() => setSettled(() => value), PAUSE);
    return () => clearTimeout(timer);
  }, [value]);
  return settled;
}

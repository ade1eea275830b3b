import { useEffect, useState } from 'react';

/** True until `duration` milliseconds have passed; a change of `restart` shows it again for as long. */
export function useShownFor(duration: number | undefined, restart?: unknown) {
  const [shown, setShown] = useState(true);
  useEffect(() => {
    const timer = duration ? setTimeout(() => setShown(false), duration) : undefined;
    return () => {
      clearTimeout(timer);
      setShown(true);
    };
    // A new duration alone does not start the time again.
    // oxlint-disable-next-line react/exhaustive-deps
  }, [restart]);
  return shown;
}

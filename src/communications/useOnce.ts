import { useRef, useState } from 'react';

/** One work at a time: a second press comes before the page shows that it is busy. */
export function useOnce() {
  const busy = useRef(false);
  const [working, setWorking] = useState(false);
  const once = async (work: () => Promise<unknown>) => {
    if (busy.current) return;
    busy.current = true;
    setWorking(true);
    try {
      await work();
    } finally {
      busy.current = false;
      setWorking(false);
    }
  };
  return { working, once };
}

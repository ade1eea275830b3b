import { useCallback, useState } from 'react';

/** One veil for all loads: the first of them that ends lifts it, so that nobody waits for the slowest. */
export function useCover() {
  const [loading, setLoading] = useState(false);
  const cover = useCallback(async <Answer>(load: Promise<Answer>) => {
    setLoading(true);
    try {
      return await load;
    } finally {
      setLoading(false);
    }
  }, []);
  return { loading, cover };
}

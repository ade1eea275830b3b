import { type ComponentProps, useState } from 'react';

import { useHearing } from '@/core/http/useHearing';
import { network } from '@/platform/network';
import { Picture } from '@/platform/picture';

/** What a server no longer has won't come either. */
const ENOUGH = 4;

/**
 * A picture of the catalogue or from an address, in its own proportions, and whole unless it `fills` its box. Neither browsers
 * nor phones ask again for one that couldn't be loaded.
 */
export function MirunImage(props: ComponentProps<typeof Picture>) {
  const [missing, setMissing] = useState(false);
  const [tries, setTries] = useState(0);
  return (
    <>
      <Picture key={tries} {...props} onLoad={() => setMissing(false)} onError={() => setMissing(true)} />
      {missing ? <Again isEnough={tries >= ENOUGH} load={() => setTries(tries + 1)} /> : null}
    </>
  );
}

function Again({ isEnough, load }: { isEnough: boolean; load: () => void }) {
  useHearing(() => network.isOffline() || load(), { missing: !isEnough });
  return null;
}

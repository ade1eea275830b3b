import { Activity, type ComponentType, useMemo, useState } from 'react';

import { MirunLoadingView } from '../widgets/MirunLoadingView';

/**
 * The screens of one person or room, which find whom they are about in the store. While others have taken that place they
 * rest as they were left: what rests must not draw the others' data.
 */
export function RestingScreens({ open, Navigator }: { open: boolean; Navigator: ComponentType }) {
  const [opened, setOpened] = useState(open);
  if (open && !opened) setOpened(true);
  const screens = useMemo(() => <Navigator />, [Navigator]);
  return (
    <>
      {open ? null : <MirunLoadingView />}
      {opened ? <Activity mode={open ? 'visible' : 'hidden'}>{screens}</Activity> : null}
    </>
  );
}

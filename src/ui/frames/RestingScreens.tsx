import { Activity, type ComponentType, useMemo, useState } from 'react';
import { Provider } from 'react-redux';

import { appStore, type RootState } from '@/core/store/appStore';

import { MirunLoadingView } from '../widgets/MirunLoadingView';

type Belongs = (state: RootState) => boolean;

/** The store as it was when it was last about them: what begins again when they return must not begin with others' data. */
function theirStore(isTheirs: Belongs) {
  let seen = appStore.getState();
  const getState = () => {
    const now = appStore.getState();
    if (isTheirs(now)) seen = now;
    return seen;
  };
  return { ...appStore, getState };
}

interface Props {
  open: boolean;
  /** Whether the store is about them. */
  isTheirs: Belongs;
  Navigator: ComponentType;
}

/**
 * The screens of one person or room, which find whom they are about in the store. While others have taken that place they
 * rest as they were left.
 */
export function RestingScreens({ open, isTheirs, Navigator }: Props) {
  const [opened, setOpened] = useState(open);
  if (open && !opened) setOpened(true);
  const [store] = useState(() => theirStore(isTheirs));
  const screens = useMemo(
    () => (
      <Provider store={store}>
        <Navigator />
      </Provider>
    ),
    [store, Navigator],
  );
  return (
    <>
      {open ? null : <MirunLoadingView />}
      {opened ? <Activity mode={open ? 'visible' : 'hidden'}>{screens}</Activity> : null}
    </>
  );
}

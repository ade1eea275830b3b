import { useEffect } from 'react';
import { useWindowDimensions } from 'react-native';

import { useAppDispatch } from '@/core/store/appStore';
import { layoutActions } from '@/core/store/layout';

/** Tells the store how large the window is. */
export function useLayoutSize() {
  const { width, height } = useWindowDimensions();
  const dispatch = useAppDispatch();
  useEffect(() => {
    dispatch(layoutActions.layoutChanged({ width, height }));
  }, [dispatch, width, height]);
}

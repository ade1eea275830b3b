import { useEffect, useRef, useState } from 'react';

import { permissions } from '@/core/access/permissions';
import { useAppSelector } from '@/core/store/appStore';
import { mediaLibrary } from '@/platform/mediaLibrary';

import type { LibraryAsset } from './libraryAsset';
import type { MediaType } from './media.logic';

/** The newest photos or videos of the phone, once the user lets the app see them. */
export function useLibrary(type: MediaType, visible: boolean) {
  const [access, setAccess] = useState(true);
  const [assets, setAssets] = useState<readonly LibraryAsset[]>([]);
  const active = useAppSelector(({ user }) => user.appVisibilityState === 'active');
  const fromSettings = useRef(false);

  useEffect(() => {
    void mediaLibrary.request().then(setAccess);
  }, []);
  useEffect(() => {
    if (!active || !fromSettings.current) return;
    fromSettings.current = false;
    void mediaLibrary.request().then(setAccess);
  }, [active]);
  useEffect(() => {
    if (!visible) return undefined;
    let gone = false;
    const load = async () => {
      const allowed = await mediaLibrary.mayRead();
      if (gone) return;
      setAccess(allowed);
      const items = allowed ? await mediaLibrary.recent(type) : [];
      if (gone || !items.length) return;
      setAssets(items.map(({ id, fileName, seconds }) => ({ id, uri: id, fileName, duration: seconds })));
    };
    load().catch(() => {}); // What is there stays.
    return () => {
      gone = true;
    };
  }, [visible, access, type]);

  const openSettings = () => {
    fromSettings.current = true;
    permissions.openAppSettings();
  };
  return { access, assets, openSettings };
}

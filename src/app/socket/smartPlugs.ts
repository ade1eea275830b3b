import { appStorage } from '@/core/storage/appStorage';
import { dispatch } from '@/core/store/access';
import { userActions } from '@/core/store/user';

interface OfflinePlug {
  switch_id: string;
}

/** Keeps the list of TV boxes whose smart plug is offline. */
export async function noteSmartPlug(switch_id: string, connected: boolean) {
  const offline = await appStorage.change<OfflinePlug[]>('smart_plug_status', (plugs) => {
    const others = (plugs ?? []).filter((plug) => plug.switch_id !== switch_id);
    return connected ? others : [...others, { switch_id }];
  });
  dispatch(userActions.setSmartPlugOffline((offline ?? []).length > 0));
}

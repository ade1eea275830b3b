import { clientApi } from '@/core/api/clientApi';
import { pushTokenApi } from '@/core/api/pushTokenApi';
import { log } from '@/core/logging/log';
import { wait } from '@/core/time/wait';
import { device } from '@/platform/device';

/** Tells the servers where to send this device's pushes, whoever is signed in. */
export async function registerDevice(token: string) {
  await wait(1000);
  const client = await clientApi.register(await device.uniqueId());
  if (!client.ok && client.status === undefined) return; // Not reached: the next start tries again.
  const { ok, status } = await pushTokenApi.registerFirebase(client.ok ? client.data.access_token : undefined, token);
  log.debug('registerFirebase:::', { ok, status });
}

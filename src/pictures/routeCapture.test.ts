import { onBus } from '@/core/bus/useBus';
import { appStore } from '@/core/store/appStore';

import { routeCapture } from './routeCapture';

const still = { uri: 'data:x', cancelled: false };

test('a photo lands where its context looks for it, without harm to what else is there', () => {
  routeCapture('groups', 'data:x');
  routeCapture('group-chat', 'data:x');
  const { groups, chat } = appStore.getState().navigation;
  expect(groups).toMatchObject({ groupCameraImage: still, csMemMap: {} });
  expect(chat).toMatchObject({ cameraImage: still, cameraImages: [{ ...still, id: 1 }], selCameraImageIds: [1] });
});

test.each([undefined, 'setup-capture', 'constructor'])('a photo for "%s" goes out on the bus', (ctx) => {
  const heard: unknown[] = [];
  const stop = onBus({ photoCapture: (payload) => heard.push(payload) });
  routeCapture(ctx, 'data:x');
  stop();
  expect(heard).toEqual([{ ctx, photoData: still }]);
});

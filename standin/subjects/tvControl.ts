import { type BoxOrder, changeBox, isOn } from '../tv/boxes';
import type { Desk, Panel, Tv } from './subject';

export const tvControl = {
  orders: ({ service }: Desk) => ({
    /** Changes a TV box and sends the events that such a change causes. */
    box: (order: BoxOrder) => changeBox(service, order),

    /** The page of a live view says something to the app, such as { type: 'hangUp', reason: 'video_call' }. */
    liveView: ({ box, message }: { box: string; message: { type: string; [field: string]: unknown } }) =>
      service.liveViews.say(box, message),
  }),

  panel: ({ service, box }: Tv): Panel => {
    const { id, online } = box;
    const title = 'The TV';
    const lines = service.screens.wordsOf(box);
    if (service.screens.of(id).restarting) return { title, lines };
    if (!online) return { title, buttons: { 'Plug In': () => changeBox(service, { id, online: true }) } };
    return {
      title,
      lines,
      pictures: [service.screens.pictureOf(id)],
      buttons: {
        [isOn(box) ? 'Turn Off' : 'Turn On']: () => changeBox(service, { id, power: isOn(box) ? 'off' : 'on' }),
        Unplug: () => changeBox(service, { id, online: false }),
      },
    };
  },
};

import { notifyTypeOf } from './notifyTypes.logic';

it.each([
  ['NONE', 'REMOTE_CHIME'],
  ['', 'REMOTE_CHIME'],
  ['TV_ON', 'TV_ON,REMOTE_CHIME'],
  ['NONE,TV_ON,RINGTONE_PLAYBACK', 'TV_ON,RINGTONE_PLAYBACK,REMOTE_CHIME'],
  ['TV_ON,REMOTE_CHIME,RINGTONE_PLAYBACK', 'TV_ON,RINGTONE_PLAYBACK,REMOTE_CHIME'],
])('behaviours "%s" are sent as "%s"', (chosen, sent) => expect(notifyTypeOf(chosen)).toBe(sent));

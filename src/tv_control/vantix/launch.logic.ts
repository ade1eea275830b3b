/*
 * Translates a favourite into the command that starts it on the box. With launches all kinds share
 * one form; without it the kind decides, and an unknown kind gives undefined, so callers must
 * check.
 */
import type { favTile, Launch } from '../shared/favourites/tiles.logic';

/** What starts a favourite. Older TV boxes know each kind by a command of its own. */
export function launchCommand({ type, name, number, id, command = '', Obj }: favTile, launches: boolean) {
  if (launches) {
    const { fav_type, model = {} } = Obj as Launch;
    return { command: 'favorite_launch', data: { fav_type, fav_model: model } };
  }
  // A channel with the number 7 becomes a search for "Tune to 7".
  switch (type) {
    case 'app':
      return { command: 'search', data: { type: `Launch ${name}` } };
    case 'channel':
      return { command: 'search', data: { type: `Tune to ${number}` } };
    case 'device':
      return { command: 'switch', data: id };
    case 'webPage':
      return { command, data: { type: 'doc', id } };
    case 'Photo':
    case 'CommunityPhoto':
    case 'Video':
      return { command, data: {} };
    default:
      return undefined;
  }
}

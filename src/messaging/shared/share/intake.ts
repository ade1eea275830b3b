import { appServerApi } from '@/core/api/appServerApi';
import { fileSystem } from '@/core/media/fileHelper';
import { getState } from '@/core/store/access';
import type { SharedItem } from '@/platform/shareIntake.types';

import { isLink, type sharedItem, typeByName } from './share.logic';

/** A file that can't be read is left out. */
async function complete(item: SharedItem): Promise<sharedItem[]> {
  if (isLink(item)) return [{ ...item, thumbnailUri: item.data }];
  try {
    const { path } = await fileSystem.stat(item.data);
    const fileName = path.split('/').pop() ?? '';
    return [{ data: item.data, mimeType: typeByName(fileName), fileName, thumbnailUri: item.data }];
  } catch {
    return [];
  }
}

export const playsAnyLink = () => getState().user.facilityConfig?.mirun_talk?.show === true;

/** What was shared, ready for the grid; nothing for a link that no TV can play. */
export async function takeIn(shared: readonly SharedItem[]): Promise<sharedItem[] | undefined> {
  const items = (await Promise.all(shared.map(complete))).flat();
  if (!items[0] || !isLink(items[0])) return items;
  const answer = await appServerApi.constructShareUrlV2(items);
  if (answer.ok) return (answer.data.data ?? []).filter(Boolean);
  return playsAnyLink() ? items : undefined;
}

/** The link with the title and the first picture of its page. */
export async function withPage(link: sharedItem): Promise<sharedItem> {
  const answer = await appServerApi.parseHtml(link.data);
  const { title, images } = answer.ok ? answer.data : {};
  return title || images?.length ? { ...link, fileName: title ?? '', thumbnailUri: images?.[0] } : link;
}

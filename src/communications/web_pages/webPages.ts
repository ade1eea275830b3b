import { favouriteApi } from '@/core/api/favouriteApi';
import { selectedCommunity } from '@/core/api/request';
import { createOnce } from '@/core/http/createOnce';
import { asAnswer, readPages } from '@/core/http/readPages';
import { mapAnswer, type ServerResponse } from '@/core/http/serverResponse';
import { type Id, sameId } from '@/core/records/common';
import type { webFav } from '@/core/records/favourites';

const PER_PAGE = 30;

export const readWebPages = () =>
  readPages<webFav>(PER_PAGE, async (query) => {
    const answer = await favouriteApi.getFavWebpages({ sort_by: 'name', ...query });
    return answer.ok ? { ok: true, data: { data: answer.data.web_favs } } : answer;
  });

type Typed = Pick<webFav, 'name' | 'url'>;

/** Adds a page, once. `key` is the form's own. Another community may be open by the time it goes out. */
export function addWebPage(key: string, page: Typed) {
  const facility_id = selectedCommunity();
  return createOnce<webFav>({
    key,
    create: () => favouriteApi.addFavWebpage({ ...page, active: true, facility_id }),
    list: async () => asAnswer(await readWebPages()),
    isSent: ({ name, url }) => name === page.name && url === page.url,
    change: ({ id }) => changeWebPage(id, page),
  });
}

export const pageNow = async (id: Id) =>
  mapAnswer(asAnswer(await readWebPages()), (all) => all.find((page) => sameId(page.id, id)));

/** All fields are sent at once, so they begin with those there are now: a colleague may have changed some. */
export async function changeWebPage(id: Id, changes: Partial<webFav>): Promise<ServerResponse<webFav>> {
  const facility_id = selectedCommunity();
  const now = await pageNow(id);
  if (now.status === 404)
    return { ...now, ok: false, reason: 'rejected', data: { error: 'This webpage has been deleted.' } };
  if (!now.ok) return now;
  const page = { ...now.data, ...changes };
  const answer = await favouriteApi.updateFavWebpage({ active: false, ...page, facility_id, web_fav_id: id });
  return answer.ok ? { ok: true, data: page } : answer;
}

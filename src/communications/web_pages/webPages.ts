import { favouriteApi } from '@/core/api/favouriteApi';
import { selectedCommunity } from '@/core/api/request';
import { createOnce } from '@/core/http/createOnce';
import { asAnswer, readPages } from '@/core/http/readPages';
import type { ServerResponse } from '@/core/http/serverResponse';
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

/** All fields are sent at once, so they begin with those there are now: a colleague may have changed some. */
export async function changeWebPage(id: Id, changes: Partial<webFav>): Promise<ServerResponse<webFav>> {
  const facility_id = selectedCommunity();
  const all = asAnswer(await readWebPages());
  if (!all.ok) return all;
  const now = all.data.find((page) => sameId(page.id, id));
  if (!now) return { ok: false, reason: 'rejected', data: { error: 'This webpage has been deleted.' } };
  const page = { ...now, ...changes };
  const answer = await favouriteApi.updateFavWebpage({ active: false, ...page, facility_id, web_fav_id: id });
  return answer.ok ? { ok: true, data: page } : answer;
}

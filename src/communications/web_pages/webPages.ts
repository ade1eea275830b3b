import { favouriteApi } from '@/core/api/favouriteApi';
import { selectedCommunity } from '@/core/api/request';
import { editsOf } from '@/core/forms/editsOf';
import { createOnce } from '@/core/http/createOnce';
import { asAnswer, readPages } from '@/core/http/readPages';
import { mapAnswer } from '@/core/http/serverResponse';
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

/** What changes of one page: colleagues may change its other fields meanwhile. */
export const editsOfPage = (id: Id, opened: Partial<webFav>) =>
  editsOf<Partial<webFav>>(opened, async () =>
    mapAnswer(asAnswer(await readWebPages()), (all) => all.find((page) => sameId(page.id, id))),
  );

export function changeWebPage(id: Id, changes: Partial<webFav>, edits = editsOfPage(id, {})) {
  const facility_id = selectedCommunity();
  return edits.saveWhole(changes, ({ name = '', url = '', active = false }) =>
    favouriteApi.updateFavWebpage({ name, url, active, facility_id, web_fav_id: id }),
  );
}

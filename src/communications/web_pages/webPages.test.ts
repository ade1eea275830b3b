import { favouriteApi } from '@/core/api/favouriteApi';
import { session } from '@/core/session/session';
import { appStore } from '@/core/store/appStore';
import { userActions } from '@/core/store/user';
import { localService, openSession } from '@/testing/localService';

import { addWebPage, changeWebPage, readWebPages } from './webPages';

localService();

test('a web page is added where it was written; what a colleague changed of it stays, and one that they deleted is called so', async () => {
  const auth_token = await openSession('staff@example.com');
  await session.logIn({ id: '1', role: 'admin', auth_token, access_token: auth_token } as never);
  const open = (id: string) => appStore.dispatch(userActions.setSelectedCommunityId(id));
  open('1');
  appStore.dispatch(userActions.setModuleConfig(['Communication']));
  const weather = { name: 'Weather', url: 'https://weather.example.com' };
  const adding = addWebPage('form', weather);
  open('2');
  await adding;
  open('1');
  const [{ id } = { id: '' }] = (await readWebPages()).items;

  await favouriteApi.updateFavWebpage({ ...weather, name: 'Forecast', active: false, web_fav_id: id });
  await changeWebPage(id, { url: 'https://rain.example.com' });
  expect((await readWebPages()).items).toEqual([
    { id, name: 'Forecast', url: 'https://rain.example.com', active: false },
  ]);

  await favouriteApi.deleteFavWebpage(id);
  expect(await changeWebPage(id, { active: true })).toMatchObject({
    data: { error: 'This webpage has been deleted.' },
  });
});

import { favouriteApi } from '@/core/api/favouriteApi';
import { appStore } from '@/core/store/appStore';
import { userActions } from '@/core/store/user';
import { localService, signIn } from '@/testing/localService';

import { addWebPage, changeWebPage, readWebPages } from './webPages';

localService();

test('a web page is added where it was written; what a colleague changed of it stays, and one that they deleted is called so', async () => {
  await signIn('staff@example.com');
  const open = (id: string) => appStore.dispatch(userActions.setSelectedCommunityId(id));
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
    data: { error: 'It has been deleted meanwhile.' },
  });
});

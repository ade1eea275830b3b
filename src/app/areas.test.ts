import { accounts, signIn } from '@/accounts/area';
import { navigators, screenOf } from '@/core/routes/navigators';

import { areas } from './areas';
import { shell } from './loadSignedIn';

test('every route has its screen', () => {
  const built = [accounts, signIn, shell, ...areas].flatMap(({ screens }): readonly string[] => screens);
  const wanted = Object.values(navigators).flatMap((places) => places!.map(screenOf));
  expect(wanted.filter((route) => !navigators[route] && !built.includes(route))).toEqual([]);
});

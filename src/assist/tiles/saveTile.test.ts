/*
 * Runs the saving of tiles against a local service and reads the result back from it. One test
 * covers two people editing the same tile, the other a change of community during a save. Both
 * rely on the sign-in and module setting made beforehand.
 */
import { assistTilesApi } from '@/core/api/assistTilesApi';
import { appStore } from '@/core/store/appStore';
import { userActions } from '@/core/store/user';
import { localService, signIn } from '@/testing/localService';

import { addTile, editsOfTile, updateTile } from './saveTile';
import { draftOf, type TileDraft, workingTile } from './tile.logic';

const standin = localService('maple-court');
const [dana, tom, maya] = ['staff@example.com', 'tom@example.com', 'manager@example.com'];
const admins = [dana, tom, maya].map((email) => ({ id: email, email, name: email, role: 'staff' }));

beforeAll(async () => {
  await signIn(dana);
  appStore.dispatch(userActions.setModuleConfig(['AssistRequest']));
});

test('two colleagues change one tile, neither undoes the other, and a name can be put back', async () => {
  // The groups are created side by side; Promise.all keeps their order, so each id lands under the
  // right name.
  const made = ['Readers', 'Singers', 'Gardeners'].map((name) => standin.control.addGroup({ name }));
  const [readers, singers, gardeners] = (await Promise.all(made)).map(({ group_id }) => group_id);
  const subscribers = [readers, singers].map((id) => `Group:${id}`);
  const { id } = await standin.control.addAssistTile({ name: 'Laundry', manager: dana, subscribers, show_to: '' });
  // Builds the draft from fresh server answers, so the checks compare what was really stored.
  const read = async () => {
    const tiles = await assistTilesApi.getAssistTiles({ facility_id: '1', all: true });
    const seenBy = await assistTilesApi.getAssistTileSubscribers(id);
    if (!tiles.ok || !seenBy.ok) throw new Error('The tile can’t be read.');
    const tile = workingTile(tiles.data.find(({ assist_tile }) => assist_tile.id === id)!);
    return { tile, draft: draftOf(tile, admins, { group: seenBy.data.groups.map((group) => group.id) }) };
  };
  const { tile, draft: opened } = await read();
  // Both sets of edits start from the same opened draft, like two people who have the form open at
  // once.
  const [mine, theirs] = [editsOfTile(tile, opened, admins), editsOfTile(tile, opened, admins)];
  // Fields without a change carry the opened values, which may be outdated by then and must not
  // overwrite newer ones.
  const save = (edits: typeof mine, changes: Partial<TileDraft>) =>
    updateTile({ tile, type: 'Mirun', edits, draft: { ...opened, ...changes }, admins });
  const seenBy = (...groups: (string | undefined)[]) => ({
    ...opened.audience,
    ticked: groups.map((group) => `Group:${group}`),
  });

  // The tile starts with dana, Readers and Singers. The first save swaps dana for tom and adds
  // Gardeners; the second adds maya and drops Readers. Together that leaves tom and maya, with
  // Singers and Gardeners.
  await save(mine, { name: 'Washing', managers: [tom], audience: seenBy(readers, singers, gardeners) });
  await save(theirs, { message: 'On our way.', managers: [dana, maya], audience: seenBy(singers) });
  expect((await read()).draft).toEqual({
    name: 'Washing',
    message: 'On our way.',
    managers: [tom, maya],
    audience: seenBy(singers, gardeners),
  });

  const { draft } = await read();
  // Both saves below meet a failing update. Going to "Ironing" and back with the same edits has to
  // end at "Washing" again.
  await standin.control.fail({ path: '/elder_care/facilities/update_assist_tile', lost: true, times: 2 });
  for (const name of ['Ironing', 'Washing']) await save(mine, { ...draft, name });
  expect((await read()).draft).toEqual(draft);
});

test('a new tile belongs to the community it was written for, also when the user turns to another meanwhile', async () => {
  const select = (id: string) => appStore.dispatch(userActions.setSelectedCommunityId(id));
  const path = '/elder_care/facilities/get_assist_tiles';
  const bingo = {
    name: 'Bingo',
    message: '',
    managers: [dana],
    audience: { parents: ['ALL_RESIDENTS'], ticked: [], error: '' },
  };
  await standin.control.fail({ path, delay: 100, times: 1 });
  // Not awaited yet, so that the community changes while the save is under way.
  const saved = addTile('form', 'Mirun', bingo, []);
  select('2');
  await saved;
  select('1');
  const tiles = await assistTilesApi.getAssistTiles({ facility_id: '1', all: true });
  // A failed read yields false here, which fails the check instead of passing unnoticed.
  expect(tiles.ok && tiles.data.map(({ assist_tile }) => assist_tile.name)).toContain('Bingo');
});

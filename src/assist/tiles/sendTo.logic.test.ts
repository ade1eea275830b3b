import { type Choice, firstChoice, pressChild, pressParent, type SendToOption, selectionOf } from './sendTo.logic';

const option = (value: string, list?: boolean): SendToOption => ({ id: 0, name: value, value, list });
const ofTile = [option('ALL_RESIDENTS'), option('GROUPS', true), option('CARE_SETTINGS', true)];
const ofReport = [option('ALL_ADMINS'), option('ALL_STAFF'), option('INDIVIDUAL_ADMINS', true)];
const children = [{ id: 'Group:1' }, { id: 'Group:2' }];

type Step = (choice: Choice) => Choice;
const press =
  (value: string, several = false): Step =>
  (choice) =>
    pressParent(choice, value, several);
const tick =
  (list: string, id: string): Step =>
  (choice) =>
    pressChild(choice, list, children, id);

it.each([
  ['nothing stored', ofTile, {}, [], ['', '', 'Please select at least one Item']],
  ['everybody', ofTile, { parent: ['ALL_RESIDENTS'] }, [], ['ALL_RESIDENTS', '', '']],
  ['stored groups', ofTile, { group: ['1', '9'] }, [], ['', 'Group:1,Group:9', '']],
  ['single ones and everybody', ofReport, { parent: ['ALL_STAFF'], individual_admins: ['a@b'] }, [], ['', 'a@b', '']],
  ['a list without a tick', ofTile, {}, [press('GROUPS')], ['GROUPS', '', 'Please select at least one group']],
  [
    'ticks in the list’s order',
    ofTile,
    {},
    [tick('GROUPS', 'Group:2'), tick('GROUPS', 'Group:1')],
    ['', 'Group:1,Group:2', ''],
  ],
  ['a chosen list pressed again', ofTile, {}, [tick('GROUPS', 'Group:2'), press('GROUPS')], ['', 'Group:2', '']],
  ['another list', ofTile, { group: ['1'] }, [tick('CARE_SETTINGS', 'Group:2')], ['', 'Group:2', '']],
  ['everybody after ticks', ofTile, { group: ['1'] }, [press('ALL_RESIDENTS')], ['ALL_RESIDENTS', '', '']],
  ['two kinds', ofReport, {}, [press('ALL_STAFF', true), press('ALL_ADMINS', true)], ['ALL_STAFF,ALL_ADMINS', '', '']],
  ['the last kind unticked', ofReport, { parent: ['ALL_STAFF'] }, [press('ALL_STAFF', true)], ['', '', '']],
])('%s', (_, options, given, steps: Step[], [send_to, subscriber_ids_2, error]) => {
  const choice = steps.reduce((before, step) => step(before), firstChoice(options, given));
  expect([selectionOf(choice), choice.error]).toEqual([{ send_to, subscriber_ids_2, isValid: !error }, error]);
});

it('asks for one when the last tick of a list goes', () => {
  const choice = tick('GROUPS', 'Group:1')(firstChoice(ofTile, { group: ['1'] }));
  expect([choice.error, selectionOf(choice).isValid]).toEqual(['Please select at least one group', false]);
});

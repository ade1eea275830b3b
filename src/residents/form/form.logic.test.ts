import { schemaErrors } from '@/ui/forms/schemaErrors';

import { buildSave, editableBy, entered, type Mode, schemaFor, startOf, type Viewer, viewerOf } from './form.logic';

const ann = { id: '1', name: 'Mimi', resident_name: 'Ann Lee', nick_name: 'Mimi', room_id: '101' };
const room = (id: string) => ({ id, type: 'Resident' as const, number: id });

test.each([
  ['manager', {}, false, 'staff'],
  ['relative', { admin: true }, true, 'detailEditor'],
  ['relative', { admin: true }, false, 'family'],
  ['relative', {}, true, 'family'],
])('%s with %p, at home %p: %s', (role, record, atHome, viewer) => {
  expect(viewerOf(role, record, atHome)).toBe(viewer);
});

const fields = ['name', 'apartment', 'nick_name', 'email', 'care_setting', 'groups'] as const;
test.each<[Viewer, Mode, string[]]>([
  ['staff', 'create', ['name', 'apartment', 'email', 'care_setting', 'groups']],
  ['staff', 'edit', ['name', 'apartment', 'email']],
  ['detailEditor', 'edit', ['name', 'nick_name', 'email']],
  ['family', 'edit', ['nick_name']],
])('%s edit, in %s mode, %p', (viewer, mode, edited) => {
  expect(fields.filter(editableBy(viewer, mode, true))).toEqual(edited);
});

test('only what the viewer can change is checked', () => {
  const wrong = {
    ...startOf({}, 'staff'),
    name: 'Al',
    email: 'x',
    mobile_number: '12345',
    phone_number: '+44 20 7946 0958',
  };
  const errors = (viewer: Viewer, mode: Mode, careSettings: boolean) =>
    schemaErrors(schemaFor(editableBy(viewer, mode, careSettings)), wrong);
  expect(errors('family', 'edit', true)).toEqual({});
  expect(errors('staff', 'create', false)).toEqual({
    name: 'Resident Name must be at least 3 characters',
    email: 'Email must be a valid email',
    mobile_number: 'Home Phone should have 10 digits.',
    phone_number: 'Mobile Phone should have 10 digits.',
  });
  expect(errors('staff', 'create', true).care_setting).toBe('Care Setting is required');
  const right = { ...wrong, name: 'Eva Stone', email: '', mobile_number: '+1 (602) 555-1234', phone_number: ' ' };
  expect(schemaErrors(schemaFor(editableBy('staff', 'create', false)), right)).toEqual({});
});

test.each([
  ['stays', undefined, {}, {}],
  ['stays in the one chosen anew', room('101'), {}, {}],
  ['moves', room('102'), { room_id: '102', room_label: '102' }, { selected_aptmt_id: '102', current_aptmt_id: '101' }],
  ['leaves', null, { room_id: '0' }, { current_aptmt_id: '101' }],
])('a resident who %s', (_, choice, sent, told) => {
  const record = { id: '1', name: 'Ann', room_id: '101' };
  const { request, broadcast } = buildSave({ form: {}, record, viewer: 'staff', choice });
  expect(request).toEqual(sent);
  expect(Object.fromEntries(Object.entries(broadcast).filter(([key]) => key.includes('aptmt')))).toEqual(told);
  expect(entered(choice, record)?.id).toBe('selected_aptmt_id' in told ? '102' : undefined);
});

test('a resident whose apartment this phone doesn’t know keeps it', () => {
  const record = { id: '1', name: 'Ann' };
  expect(buildSave({ form: {}, record, viewer: 'staff', choice: undefined }).request).toEqual({});
});

test('what a relative keeps to themselves is neither stored before it was saved nor told to anybody', () => {
  const form = { ...startOf(ann, 'detailEditor'), nick_name: 'Nana', relation_family: 'Grandma' };
  const { patch, broadcast } = buildSave({
    form,
    record: ann,
    viewer: 'detailEditor',
    choice: undefined,
    picture: 'file:///a.jpg',
  });
  expect(patch).toMatchObject({ name: 'Mimi', resident_name: 'Ann Lee', profile_picture: { url: 'file:///a.jpg' } });
  for (const record of [patch, broadcast]) expect(Object.keys(record)).not.toContain('nick_name');
  expect(broadcast).toMatchObject({ name: 'Ann Lee' });
  expect(JSON.stringify(broadcast)).not.toMatch(/Nana|Grandma|file:/);
});

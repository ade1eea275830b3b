/*
 * Checks what `redact` hides, what it leaves alone and where it cuts. The table puts one marker
 * word in records, headers, JSON texts and queries, and expects '[hidden]' instead.
 */
import { redact } from './redact';

test.each([
  ['a record', { user: { access_token: 'SECRET', name: 'Ann' } }],
  ['a list in a record', { sessions: [{ token: 'SECRET' }] }],
  ['headers', { Authorization: 'SECRET' }],
  ['JSON as text', JSON.stringify({ payload: { otp: 'SECRET' }, id: 3 })],
  ['JSON inside JSON', JSON.stringify({ payload: JSON.stringify({ token: 'SECRET', id: 3 }) })],
  ['a number as a code', '{"otp": 246810SECRET}'],
  ['a query', 'GET /from_connect_code?connect_code=SECRET&x=1'],
  ['a header', 'Authorization: Token token=SECRET'],
  ['a request line', '=========POST /login success true response {"access_token":"SECRET","id":"7"}========='],
])('hides the secret in %s', (_, value) => {
  // Turned into text, the copy can be searched at any depth at once.
  const copy = JSON.stringify(redact(value));
  expect(copy).not.toContain('SECRET');
  expect(copy).toContain('[hidden]');
});

test('leaves the rest readable', () => {
  // An empty token stays as it is, since there is nothing to hide.
  expect(redact({ name: 'Ann', rooms: [101], note: null, token: '' })).toEqual({
    name: 'Ann',
    rooms: [101],
    note: null,
    token: '',
  });
  expect(redact('{"token":"a","name":"Ann"}')).toBe('{"token":"[hidden]","name":"Ann"}');
  const room: { name: string; residents?: object[] } = { name: '101' };
  // The record contains itself twice. Each branch is followed on its own path, so both places are
  // marked.
  room.residents = [{ room }, { room }];
  expect(redact(room)).toEqual({ name: '101', residents: [{ room: '[circular]' }, { room: '[circular]' }] });
});

test('cuts long lists and records', () => {
  const rooms = Array.from({ length: 2000 }, (_, id) => id);
  // The first 20 entries and one text, '… 1980 more', make 21.
  expect(redact(rooms)).toHaveLength(21);
  expect(redact(Object.fromEntries(rooms.map((id) => [id, {}])))).toHaveProperty('… 1980 more');
});

import { fillTexts } from './deletion.logic';

const params = {
  ctx: 'delete_other_link',
  residentName: 'Ann $& Lee',
  linkedRelativeName: 'Bob',
  linkedRelativeEmail: 'bob@example.com',
} as const;

test('names people in the server’s texts, and keeps from others what only the primary admin is told', () => {
  const info = {
    title: '${residentName}, ${residentName}',
    title_body: '${linkedRelativeName} (${linkedRelativeEmail}) and ${residentName}, ${residentName}: ${linked_accs}',
    title_body_bold: '${residentName},${linked_accs}',
    body: [
      { type: 'text', text: 'Calls with ${residentName}', admin: false },
      { type: 'text', text: 'The plan ends', admin: true },
      { type: 'text', text: 'Unmarked' },
    ],
  };
  const texts = fillTexts(info, params, ['Ann', 'Joe'], false);
  expect(texts.title).toBe('Ann $& Lee, ${residentName}');
  expect(texts.paragraph).toBe('Bob (bob@example.com) and Ann $& Lee, Ann $& Lee: Ann \nJoe');
  expect(texts.bold).toEqual(['Ann $& Lee', 'Ann', 'Joe']);
  expect(texts.rows).toEqual([{ text: 'Calls with Ann $& Lee' }]);
  expect(fillTexts(info, params, [], true).rows).toHaveLength(3);
});

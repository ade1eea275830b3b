import { formFiles } from '@/platform/formFiles';

import { addPicFormdata, getFormData } from './formData';

it('sends a text for each value, in order', () => {
  const form = getFormData({ b: 1.5, a: true, none: null, absent: undefined, empty: '', list: ['x', 'y'] });
  expect([...form]).toEqual([
    ['b', '1.5'],
    ['a', 'true'],
    ['none', 'null'],
    ['empty', ''],
    ['list', 'x,y'],
  ]);
});

it.each([
  [{ uri: 'file:/photos/a.png', fileName: 'mine.png' }, 'mine.png'],
  [{ uri: 'file:/photos/a.png' }, 'a.png'],
  [{ uri: 'data:image/png;base64,AA/BB' }, 'profile_pic.jpg'],
  [{ uri: null }, undefined],
  ['' as const, undefined],
])('sends the picture %j as %s', (picture, name) => {
  const append = jest.spyOn(formFiles, 'append').mockReturnValue();
  addPicFormdata(new FormData(), 'image', picture);
  expect(append.mock.lastCall?.[2].name).toBe(name);
  append.mockRestore();
});

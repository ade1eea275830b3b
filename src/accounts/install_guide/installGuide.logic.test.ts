/*
 * Checks which view an installation leads to, and that user data stays inside its own parameter in
 * the links.
 */
import { bookingUrl, chooseView, questionsUrl } from './installGuide.logic';

// The step outranks the type: a self-install at '/start' still gets the questions. A verdict
// without a type falls to 'virtual'.
test.each([
  [undefined, 'questions'],
  [{ step: '/start', installation_type: 'self' }, 'questions'],
  [{ step: '/verdict', installation_type: 'self' }, 'self'],
  [{ step: '/verdict', installation_type: 'professional' }, 'professional'],
  [{ step: '/verdict' }, 'virtual'],
])('%j shows the view "%s"', (installation, view) => expect(chooseView(installation)).toBe(view));

test('a name can’t change the links that it is written into', () => {
  // The `$&` is deliberate: in a replacement string it would insert the matched placeholder,
  // whereas a replacement function returns it literally.
  const user = { id: '1', first_name: 'Ann & $& Bob', last_name: '#1', email: 'a+b@example.com', user_name: 'Ann&x=1' };
  // Single quotes keep `${STEP}` as plain text for `questionsUrl` to replace. The slash in the
  // step survives, but the `&` in 'a&b' becomes %26.
  expect(questionsUrl('https://x.example${STEP}?id=${INST_ID}&${USER_DETAILS}', '/tv box', 'a&b', user)).toBe(
    'https://x.example/tv%20box?id=a%26b&first_name=Ann%20%26%20%24%26%20Bob&last_name=%231&email=a%2Bb%40example.com',
  );
  expect(bookingUrl('https://call.example', user)).toBe(
    'https://call.example?name=Ann%26x%3D1&email=a%2Bb%40example.com',
  );
});

/*
 * Runs the paging hook against the local service and checks what reaches a list: 120 different
 * channels without needless requests, nothing from an abandoned search, and a new chance after a
 * failed page. `open` starts with an empty search that a test changes by rerendering, and
 * `settled` waits until a condition on the newest state holds.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { localService, signIn } from '@/testing/localService';

import { useChannelPages } from './useChannelPages';

const standin = localService();
const PATH = '/elder_care/residents/eligible_channels/v3';
const owner = { resident_id: '201' };

beforeAll(() => signIn('family@example.com'));

const open = (onFailure?: (error?: string) => void) =>
  renderHook(({ query }: { query: string }) => useChannelPages(owner, query, onFailure), {
    initialProps: { query: '' },
  });
const settled = (condition: () => boolean) => waitFor(() => expect(condition()).toBe(true), { timeout: 20_000 });

test('an impatient reader gets every channel once', async () => {
  const { result } = open();
  const asked = (await standin.control.requests()).length;
  // The third page brings the last 20 of 120. Two calls in one `act` see the same render, so
  // `loadingMore` couldn't stop the second one; the hook's ref does.
  for (const count of [50, 100, 120]) {
    await settled(() => result.current.channels.length === count);
    act(() => {
      result.current.more();
      result.current.more();
    });
  }
  await settled(() => !result.current.loadingMore);
  act(() => result.current.more());
  const pages = (await standin.control.requests()).slice(asked).filter(({ path }) => path === PATH);
  // Three pages with channels, and at most an empty fourth that marks the end.
  expect(pages.length).toBeLessThanOrEqual(4);
  expect(new Set(result.current.channels.map(({ channel_number }) => channel_number)).size).toBe(120);
});

test('a late answer to an earlier search doesn’t come through, and a failed page can be asked for again', async () => {
  const failures: (string | undefined)[] = [];
  await standin.control.fail({ path: PATH, delay: 500, times: 1 });
  const { result, rerender } = open((error) => failures.push(error));
  rerender({ query: 'discover' });
  await settled(() => result.current.channels.length === 1);
  // Waits longer than the delay of 500 ms, so the late answer has had its chance to replace the
  // single result.
  await act(() => new Promise((resolve) => setTimeout(resolve, 700)));
  expect(result.current.channels[0]).toMatchObject({ call_letters: 'WDOC' });

  await standin.control.fail({ path: PATH, status: 500, times: 1 });
  rerender({ query: 'nature' });
  await settled(() => result.current.load.failed);
  expect(failures).toHaveLength(1);
  await act(async () => void (await result.current.load.reload()));
  expect(result.current.channels.length).toBeGreaterThan(1);
});

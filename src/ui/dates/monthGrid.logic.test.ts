import { monthWeeks, shiftMonth, toDay } from './monthGrid.logic';

test.each([
  ['2025-03', 6, '2025-02-23', '2025-04-05'],
  ['2026-02', 4, '2026-02-01', '2026-02-28'],
  ['2024-02', 5, '2024-01-28', '2024-03-02'],
])('%s has %d weeks from %s to %s', (month, weeks, first, last) => {
  const grid = monthWeeks(toDay(`${month}-01`));
  expect([grid.length, grid[0]?.[0]?.dateString, grid.at(-1)?.at(-1)?.dateString]).toEqual([weeks, first, last]);
});

test('months go on over the end of a year', () => {
  expect([shiftMonth(toDay('2025-12-31'), 1).dateString, shiftMonth(toDay('2026-01-31'), -1).dateString]).toEqual([
    '2026-01-01',
    '2025-12-01',
  ]);
});

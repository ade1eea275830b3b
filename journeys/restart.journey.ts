import { startStandin } from '../standin/standin';
import { expect, sessionsFile, test } from './fixture';
import { expectLive, signIn } from './signIn';

test('a running app is live again after the service was away', async ({ page, standin }) => {
  await signIn(page, 'staff@example.com');
  await expect(page.getByLabel('Living Room: TV On')).toBeVisible();
  await standin.close();
  const restarted = await startStandin({ port: Number(new URL(standin.url).port), sessionsFile: sessionsFile() });
  await expectLive(restarted);
  await restarted.control.box({ id: '501', online: false });
  await expect(page.getByLabel('Living Room: Offline')).toBeVisible();
  await restarted.close();
});

test('an app that starts while the service fails goes on by itself', async ({ page, standin }) => {
  await signIn(page, 'staff@example.com');
  await expect(page.getByText('Ann Lee')).toBeVisible();
  await standin.control.fail({ path: '/elder_care/*', status: 503 });
  await page.reload();
  await expect(page.getByText('Logout')).toBeVisible();
  await standin.control.clearFaults();
  await expect(page.getByText('Ann Lee')).toBeVisible();
});

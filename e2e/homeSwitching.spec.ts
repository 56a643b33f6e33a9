import { expect, expectHome, signIn, test } from './fixtures';

test('switches to another home in the tab bar, and refreshes it', async ({ page, cloud }) => {
  await signIn(page, 'hanako');
  await expectHome(page);
  const openFan = () => page.getByRole('tab', { name: 'ホーム' }).click();
  const fan = page.getByTestId('other_home');
  const toNames = () =>
    fan.evaluateAll((entries) => entries.map((entry) => entry.getAttribute('aria-label')));

  await openFan();
  await expect(fan).toHaveCount(3);
  const [first, second, third] = await toNames();
  cloud.clearRequests();
  await fan.nth(1).click();
  await expectHome(page, second!);
  const refreshes = () =>
    cloud.requests({ path: /\/home$/ }).map(({ query }) => query.forceRefresh);
  await expect.poll(refreshes).toEqual(['true']);

  await openFan();
  await expect.poll(toNames).toEqual(expect.arrayContaining(['はなこの家', first, third]));

  await page.getByRole('tab', { name: 'チャレンジ' }).click();
  await page.evaluate(() => void lumadexLevers.app.navigate('Service'));
  const home = page.getByRole('tab', { name: 'ホーム' });
  await expect(home).toHaveAttribute('aria-selected', 'true');
  await expect(home).toHaveAttribute('aria-expanded', 'false');
});

test('switches to a pressed home while the list of homes is still opening', async ({ page }) => {
  await signIn(page, 'hanako');
  await expectHome(page);
  await page.clock.pauseAt('2026-12-22T19:00:00+09:00');
  await page.getByRole('tab', { name: 'ホーム' }).click();
  await page.clock.runFor(100);
  await page.getByRole('button', { name: '実家', exact: true }).hover();
  await page.mouse.down();
  await page.clock.runFor(80);
  await page.mouse.up();
  await page.clock.runFor(1000);
  await expectHome(page, '実家');
});

test('a failing step does not stop the refresh', async ({ page, cloud }) => {
  await signIn(page, 'hanako');
  await expectHome(page);
  await expect(page.getByText('8,420')).toBeVisible();
  cloud.answer({ path: /externals$/, status: 500 });
  cloud.answer({ path: /\/home$/, delay: 1500 });
  cloud.clearRequests();
  const refresh = page.getByRole('button', { name: '更新' });
  await refresh.click();
  await refresh.click();
  await expect.poll(() => cloud.requests({ path: /\/home$/ }).length).toBeGreaterThan(0);
  await expect(page.getByRole('progressbar')).toBeHidden();
  await expect(page.getByText('8,420')).toBeVisible();
});

test("counts notifications on the app's icon, and opens the messages after a tap", async ({
  page,
  cloud,
}) => {
  await signIn(page, 'hanako');
  await expectHome(page);
  const registration = { method: 'PUT', path: '/derms/notification/push' };
  await expect.poll(() => cloud.requests(registration).length).toBe(1);

  const badge = () => page.evaluate(() => lumadexLevers.push.getBadge());
  const deliver = (notification: object) =>
    page.evaluate((own) => void lumadexLevers.push.deliver(own), notification);
  await deliver({ foreground: false });
  await expect.poll(badge).toBe(1);
  await deliver({ foreground: true, userInteraction: true, data: {} });
  const messages = page.getByRole('heading', { name: 'メッセージ' });
  await expect(messages).toBeVisible();

  // Opens the messages before the tabs are rendered, as a tap that starts the app does.
  await page.evaluate(() => {
    for (const route of ['AppLoader', 'App', 'Message']) lumadexLevers.app.navigate(route);
  });
  await expect(messages).toBeVisible();
  await page.getByRole('tab', { name: 'ホーム' }).click();
  await expectHome(page);
});

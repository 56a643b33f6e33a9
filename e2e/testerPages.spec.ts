import {
  storeTermsAgreement,
  expect,
  expectHome,
  fillSignInPage,
  goBack,
  pressHiddenSwitch,
  test,
} from './fixtures';

test('shows all data of a sensor to testers, and no tools to members', async ({ page }) => {
  const start = async () => {
    await page.getByRole('button', { name: 'ログイン' }).click();
    await fillSignInPage(page, 'hanako');
    await expectHome(page);
  };
  await storeTermsAgreement(page);
  await page.goto('/');
  await pressHiddenSwitch(page);
  await page.getByRole('switch', { name: 'デバッグモード' }).click();
  await start();
  await page.getByRole('button', { name: /^リビングの換気/ }).click();
  await expect(page.getByRole('img', { name: '換気状態' })).toHaveText(/現在/);
  await goBack(page);

  await page.evaluate(() => lumadexLevers.app.navigate('SettingDeviceList'));
  await page.getByRole('button', { name: 'リビング', exact: true }).click();
  await expect(page.getByRole('heading', { name: 'Touch Debug' })).toBeVisible();
  await expect(page.getByText('name: "リビング"')).toBeVisible();
  const lastMinutes = `"ts":${Date.parse('2026-12-22T18:30:00+09:00') / 1000}`;
  const tree = page.getByTestId('record_tree').last();
  await expect(async () => {
    await tree.evaluate((element) => {
      element.scrollTop = element.scrollHeight;
    });
    await expect(page.getByText('▾ hwData').last()).toBeVisible({ timeout: 300 });
  }).toPass();
  await page.getByText(lastMinutes).last().scrollIntoViewIfNeeded();
  await expect(page.getByText(lastMinutes).last()).toBeInViewport();
  const devices = page.getByRole('heading', { name: '機器一覧' });
  await goBack(page);
  await expect(devices).toBeVisible();
  await page.getByRole('button', { name: 'リビング', exact: true }).click();
  await expect(devices).toBeHidden();
  await page.evaluate(() => lumadexLevers.backKey.press());
  await expect(devices).toBeVisible();
  await goBack(page);

  const tools = page.getByRole('button', { name: 'TouchSearch' });
  await page.getByRole('button', { name: 'メニュー' }).click();
  await expect(tools).toBeVisible();
  await page.getByRole('button', { name: 'ログアウト' }).click();
  const dialog = page.getByRole('dialog', { name: 'ログアウト' });
  await dialog.getByRole('button', { name: '確認' }).click();
  await start();
  await page.getByRole('button', { name: 'メニュー' }).click();
  await expect(page.getByRole('button', { name: 'ログアウト' })).toBeVisible();
  await expect(tools).toBeHidden();
});

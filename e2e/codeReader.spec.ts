import type { Page } from '@playwright/test';

import { expect, expectHome, signIn, test } from './fixtures';

const CAMERA = 'android.permission.CAMERA';
const CHECK = { path: /gift.check/ };

const openReader = async (page: Page) => {
  await page.getByRole('button', { name: 'ポイント交換 詳細' }).click();
  await page.getByRole('button', { name: '二次元コードの読み取り' }).click();
};

/** Lets the camera read the same code in five successive pictures. */
const hold = (page: Page, code: string) =>
  page.evaluate((text) => {
    for (let picture = 0; picture < 5; picture++) lumadexLevers.camera.read(text);
  }, code);

const amount = (page: Page) => page.getByRole('radio', { name: '1,000 円' });

test('reports an invalid code and pauses, and sends only one request per code', async ({
  page,
  cloud,
}) => {
  await signIn(page, 'hanako');
  await expectHome(page);
  await openReader(page);
  const pause = page.getByText(/5秒後/);
  await expect(page.getByText('二次元コードを読み取れない方').first()).toBeVisible();
  await expect(async () => {
    await hold(page, '0000000000000');
    await expect(pause).toBeVisible({ timeout: 1000 });
  }).toPass();
  await expect(page.getByRole('alert')).not.toBeEmpty();
  expect(cloud.requests(CHECK)).toHaveLength(1);
  await hold(page, '4901234567001');
  expect(cloud.requests(CHECK)).toHaveLength(1);

  await page.clock.runFor(5000);
  await expect(pause).toBeHidden();
  await hold(page, '🍵');
  await hold(page, '4901234567001');
  await expect(amount(page)).toBeVisible();
  expect(cloud.requests(CHECK)).toHaveLength(2);

  await page.getByRole('button', { name: '戻る' }).click();
  await expect(amount(page)).toBeHidden();
  await page.evaluate(() => lumadexLevers.appState.set('background'));
  await hold(page, '4901234567001');
  expect(cloud.requests(CHECK)).toHaveLength(2);
});

test('lets the member type the code without the camera, or allow it later', async ({ page }) => {
  await signIn(page, 'hanako');
  await expectHome(page);
  await openReader(page);
  const otherWay = page.getByRole('button', { name: '二次元コードを読み取れない方' });
  await expect(otherWay).toBeVisible();
  await page.getByRole('button', { name: '戻る' }).click();
  await page.evaluate((name) => {
    lumadexLevers.permissions.set(name, 'denied');
    lumadexLevers.permissions.answer(name, 'denied');
  }, CAMERA);
  await page.getByRole('button', { name: '二次元コードの読み取り' }).click();
  const refusal = page.getByRole('dialog', { name: 'カメラを使えません' });
  await refusal.getByRole('button', { name: '確認' }).click();
  await otherWay.click();
  await expect(page.getByLabel('クーポンコード')).toBeVisible();
  await page.getByRole('button', { name: '戻る' }).click();

  await page.evaluate((name) => {
    lumadexLevers.appState.set('background');
    lumadexLevers.permissions.set(name, 'granted');
    lumadexLevers.appState.set('active');
  }, CAMERA);
  await expect(async () => {
    await hold(page, '4901234567001');
    await expect(amount(page)).toBeVisible({ timeout: 1000 });
  }).toPass();
  expect(await page.evaluate(() => lumadexLevers.permissions.asked)).toEqual([CAMERA]);
});

test('shows a spinner while checking a code, and accepts another one', async ({ page, cloud }) => {
  await signIn(page, 'hanako');
  await expectHome(page);
  await openReader(page);
  const otherWay = page.getByRole('button', { name: '二次元コードを読み取れない方' });
  const work = page.getByRole('progressbar');
  cloud.answer({ ...CHECK, delay: 60_000, times: 1 });
  await expect(async () => {
    await hold(page, '4901234567001');
    await page.clock.runFor(300);
    await expect(work).toBeVisible({ timeout: 1000 });
  }).toPass();

  await otherWay.click();
  // Another code, because browsers send requests to the same address one after the other.
  await page.getByLabel('クーポンコード').fill('4901234567002');
  await page.clock.runFor(300);
  await expect(work).toBeHidden();
  const next = page.getByRole('button', { name: '次へ' });
  cloud.answer({ ...CHECK, status: 500, times: 1 });
  await next.click();
  await expect(page.getByRole('alert')).toContainText('エラーが発生しました');

  cloud.answer({ ...CHECK, delay: 2000, times: 1 });
  await next.click();
  await page.clock.runFor(300);
  await expect(work).toBeVisible();
  await expect(page.getByRole('alert')).toBeHidden();
  await expect(amount(page)).toBeVisible();
});

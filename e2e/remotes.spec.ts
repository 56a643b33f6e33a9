import type { Page } from '@playwright/test';

import { expect, expectHome, signIn, test } from './fixtures';

const SIGNAL = { method: 'PUT', path: /ir-out$/ };

const signInAtMaker = async (page: Page, password: string) => {
  await page.getByLabel('家電リモコンのメールアドレス').fill('hanako@mail.corvane.example');
  await page.getByLabel('パスワード').fill(password);
  await page.getByRole('button', { name: 'ログイン' }).click();
};

test('an air conditioner is set, sent and remembered', async ({ page, cloud }) => {
  await signIn(page, 'hanako');
  await expectHome(page);
  await page.evaluate(() => lumadexBench.app.navigate('RemoconSignIn'));
  const dialog = page.getByRole('dialog');
  await signInAtMaker(page, 'wrong');
  await expect(dialog).toContainText('ログインできませんでした');
  await dialog.getByRole('button').click();
  await signInAtMaker(page, 'hanako');
  await expect(page.getByLabel('パスワード')).toBeHidden();

  await page.evaluate(() => lumadexBench.app.navigate('Service'));
  await page.getByTestId('service_refresh_button').click();
  const open = page.getByRole('button', { name: 'リビングのエアコン リモコン' });
  await open.click();
  await expect(dialog.getByRole('radio', { name: '暖房' })).toBeChecked();
  await expect(dialog).toContainText('23℃');
  await dialog.getByRole('button', { name: '設定温度 上げる' }).click();
  await dialog.getByRole('button', { name: '設定温度 上げる' }).click();
  await expect(dialog).toContainText('25℃');
  expect(cloud.requests(SIGNAL)).toHaveLength(0);
  await dialog.getByRole('button', { name: '送信する' }).click();
  await expect(dialog).toContainText('送信しました');
  expect(cloud.requests(SIGNAL)).toHaveLength(1);
  await expect.poll(() => cloud.store.remoteHistory).toHaveLength(1);
  expect(cloud.store.remoteHistory[0]).toMatchObject({ remoteId: 'remote1' });

  await page.reload();
  await expectHome(page);
  await open.click();
  await expect(dialog).toContainText('25℃');
  cloud.answer({ ...SIGNAL, status: 500, times: 1 });
  await dialog.getByRole('button', { name: '送信する' }).click();
  await expect(dialog).toContainText('送信できませんでした');
  await dialog.getByRole('button', { name: '設定' }).first().click();
  await expect(page.getByLabel('名前')).toHaveValue('リビングのエアコン');
});

import { expect, expectHome, pressHiddenSwitch, signIn, test } from './fixtures';

test.describe('a build for testers', () => {
  test.use({ switches: { uiMode: true, uiDebug: true } });

  test('offers its environments, and its tools from the start', async ({ page }) => {
    await page.goto('/');
    await expect(page.getByRole('radio', { name: 'テスト環境' })).toBeVisible();
    await expect(page.getByRole('switch', { name: 'デバッグモード' })).toBeChecked();
    await signIn(page, 'hanako');
    await expectHome(page);
    await page.getByRole('button', { name: 'メニュー' }).click();
    await expect(page.getByText('開発用（環境の切替）')).toBeVisible();
  });
});

test.describe('a build for developers', () => {
  test.use({ switches: { isDevMode: true } });

  test('shows each possible result of a search for sensors after a press', async ({ page }) => {
    await signIn(page, 'hanako');
    await expectHome(page);
    // The dialog for a sensor that is found would cover these buttons.
    await page.evaluate(() => lumadexLevers.bluetooth.clear());
    const dialog = page.getByRole('dialog');
    const open = (model: string) =>
      page.evaluate((params) => lumadexLevers.app.navigate('ServiceStack_AddDevice', params), {
        model,
      });
    await open('touch');
    await page.getByText('MULTIPLE_FOUND_ERROR').click();
    await expect(dialog).toContainText('複数の機器が見つかりました');
    await dialog.getByRole('button', { name: 'もう一度探す' }).click();
    await expect(dialog).toBeHidden();
    await page.getByText('NOT_FOUND_ERROR').click();
    await expect(dialog).toContainText('機器が見つかりません');
    await dialog.getByRole('button', { name: 'もう一度探す' }).click();
    await page.getByText('SUCCESS').click();
    await dialog.getByText('ホームへ').click();
    await expectHome(page);

    await open('co2');
    await page.getByText('SUCCESS').click();
    await expect(dialog).toContainText('オルヴェルセンサーが見つかりました');
  });
});

test.describe('a release', () => {
  test.use({ switches: { forTesters: false } });

  test("hides the testers' switches, even if they were shown before", async ({ page }) => {
    await page.addInitScript(() => {
      if (window !== window.top) return;
      localStorage.setItem('file:domain.ui.json', JSON.stringify({ env: true, debug: true }));
    });
    await page.goto('/');
    await expect(page.getByRole('button', { name: 'ログイン' })).toBeVisible();
    const switcher = page.getByRole('radiogroup');
    await expect(switcher).toBeHidden();
    await pressHiddenSwitch(page);
    await expect(switcher).toBeHidden();
    await signIn(page, 'hanako');
    await expectHome(page);
    await page.getByRole('button', { name: 'メニュー' }).click();
    await expect(page.getByRole('button', { name: 'ログアウト' })).toBeVisible();
    await expect(page.getByText('開発用（環境の切替）')).toBeHidden();
  });
});

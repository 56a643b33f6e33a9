import { expect, expectHome, signIn, test } from './fixtures';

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

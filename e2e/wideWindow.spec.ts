import { expect, fillSignInPage, storeTermsAgreement, test } from './fixtures';

const WIDE = { width: 1280, height: 1000 };

test.describe('in a wide window', () => {
  test.use({ viewport: WIDE });

  test('runs in a frame as large as a phone', async ({ page }) => {
    const app = page.frameLocator('iframe');
    await storeTermsAgreement(page);
    await page.goto('/');
    await app.getByRole('button', { name: 'ログイン' }).click();
    await fillSignInPage(app, 'hanako');
    const home = app.getByRole('heading', { name: 'ホーム', exact: true });
    await expect(home).toBeVisible();
    const frame = await page.locator('iframe').boundingBox();
    expect(frame).toMatchObject({ width: 375, height: 812 });

    await page.reload();
    await expect(home).toBeVisible();
    const newTab = page.waitForEvent('popup');
    await app.getByRole('button', { name: 'メニュー' }).click();
    await app.getByRole('button', { name: '過去の電気料金' }).click();
    await expect(await newTab).toHaveURL(/LX_RYOKIN/);

    await page.evaluate(() => lumadexLevers.app.navigate('Coupon_QRCodeReading'));
    await expect(app.getByRole('button', { name: '二次元コードを読み取れない方' })).toBeVisible();
  });
});

test('moves into the frame when its window becomes wide', async ({ page }) => {
  await page.goto('/');
  await expect(page.getByRole('button', { name: 'ログイン' })).toBeVisible();
  await page.setViewportSize(WIDE);
  const app = page.frameLocator('iframe');
  await expect(app.getByRole('button', { name: 'ログイン' })).toBeVisible();
});

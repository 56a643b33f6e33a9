import { expect, expectHome, signIn, test } from './fixtures';

/** What the phone answers itself. */
const ANSWERED =
  /^\/(derms\/(users|dr|elec|bff|campaigns)|app\/corvane\/lumadex|proxy\/corvane_lumadex|sites\/\w+\/(gift|customs))\//;

test.describe('answers without a cloud', () => {
  test.use({ switches: { isModelMockMode: true } });

  test('bill, challenges and offers are examples, and nobody was asked for them', async ({
    page,
    cloud,
  }) => {
    cloud.answer({ path: ANSWERED, status: 500 });
    await signIn(page, 'hanako');
    await expectHome(page);
    await expect(page.getByText('12,345')).toBeVisible();
    await page.getByRole('tab', { name: 'チャレンジ' }).click();
    await expect(page.getByText(/^12月\d+日\(.\)\d+:00~/)).toHaveCount(7);
    await page.evaluate(() => lumadexBench.app.navigate('Coupon_AllianceListDetail', {}));
    await expect(page.getByText('おやつのクーポン')).toHaveCount(2);
    expect(cloud.requests({ path: ANSWERED })).toEqual([]);
  });
});

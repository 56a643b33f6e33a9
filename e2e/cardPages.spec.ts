import { expect, expectHome, signIn, test } from './fixtures';

const toCard = (id: string, title: string, action: object) => ({
  id,
  title,
  contents: { card: { title, buttons: [] }, ...action },
});

test('opens the pages and files of a card, and never runs code', async ({ page, cloud }) => {
  const file = { name: '節電ガイド', uri: `${cloud.url}/support/tips/guide` };
  cloud.store.home.homea!.advertisement = [
    toCard('pages', '冬の節電', {
      actionPage: [
        { display: true, subject: '暖房の上手な使い方', body: '', files: [file], annotation: '' },
        { display: false, subject: '夏の節電', body: '', files: [], annotation: '' },
        { display: true, subject: '照明の上手な使い方', body: null, files: null },
      ],
    }),
    toCard('code', '怪しいお知らせ', { actionUrl: 'javascript:document.title="gone"' }),
  ];
  await signIn(page, 'hanako');
  await expectHome(page);
  await page.getByText('怪しいお知らせ').click();
  // Two quick taps would count as a double tap.
  await page.waitForTimeout(500);
  await expectHome(page);
  await page.getByText('冬の節電').click();
  await expect(page.getByText('暖房の上手な使い方')).toBeVisible();
  await expect(page.getByText('照明の上手な使い方')).toBeVisible();
  await expect(page.getByText('夏の節電')).toHaveCount(0);

  await page.getByRole('button', { name: '節電ガイド' }).click();
  await expect(page.getByRole('heading', { name: '節電ガイド' })).toBeVisible();
  await expect(page.frameLocator('iframe').getByRole('heading').first()).toBeVisible();
  await expect(page).not.toHaveTitle('gone');
});

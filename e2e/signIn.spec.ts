import {
  storeTermsAgreement,
  expect,
  expectHome,
  goBack,
  signIn,
  test,
  pressHiddenSwitch,
} from './fixtures';

test('lets the member agree to the terms only after they have loaded', async ({ page, cloud }) => {
  const terms = /terms.*\.txt$/;
  cloud.answer({ path: terms, status: 404 });
  await page.goto('/');
  await page.getByRole('button', { name: 'ログイン' }).click();
  const [checkbox, next] = [page.getByRole('checkbox'), page.getByRole('button', { name: '次へ' })];
  await expect(page.getByText('利用規約を読み込めませんでした')).toBeVisible();
  await expect(checkbox).toBeDisabled();

  cloud.answer({ path: terms, status: 200, delay: 1500 });
  await page.getByRole('link', { name: '再読み込み' }).click();
  await expect(page.getByRole('progressbar')).toBeVisible();
  await expect(checkbox).toBeEnabled();
  await expect(page.getByRole('progressbar')).toBeHidden();
  await expect(next).toBeDisabled();
  await checkbox.click();
  await next.click();
  const signInPage = page.frameLocator('iframe').getByLabel('会員ID');
  await expect(signInPage).toBeVisible();

  // The first screen also offers the registration of a new account.
  await goBack(page);
  await expect(page.getByText('新規会員登録')).toBeVisible();

  await page.reload();
  await page.getByRole('button', { name: 'ログイン' }).click();
  await expect(signInPage).toBeVisible();
});

test("shows and hides the testers' switches with a gesture", async ({ page }) => {
  await page.goto('/');
  const switcher = page.getByRole('radiogroup');
  await pressHiddenSwitch(page);
  await expect(switcher).toBeVisible();
  await pressHiddenSwitch(page);
  await expect(switcher).toBeHidden();
});

test('a failed sign-in is tried again with the same tokens', async ({ page, cloud }) => {
  const signUp = { method: 'POST', path: /signup$/ };
  cloud.answer({ ...signUp, status: 500, times: 1 });
  await signIn(page, 'hanako');
  const dialog = page.getByRole('dialog');
  await dialog.getByRole('button', { name: 'もう一度試す' }).click();
  await expectHome(page);

  const [first, second] = cloud.requests(signUp);
  expect(second!.body).toEqual(first!.body);
  expect(first!.headers.authorization).toBeUndefined();
  expect(cloud.requests({ path: '/users' })[0]!.headers.authorization).toBeTruthy();
});

test('reports maintenance of the sign-in page', async ({ page, cloud }) => {
  cloud.answer({ path: /^\/authCustom\//, status: 503 });
  await storeTermsAgreement(page);
  await page.goto('/');
  await page.getByRole('button', { name: 'ログイン' }).click();
  const dialog = page.getByRole('dialog');
  await expect(dialog).toContainText('メンテナンス');
  await dialog.getByRole('button').click();
  await expect(page.getByRole('button', { name: 'ログイン' })).toBeVisible();
});

test('offers only the sign-out in a shared home that is not set up', async ({ page, cloud }) => {
  await signIn(page, 'jiro');
  const dialog = page.getByRole('dialog');
  await expect(dialog.getByRole('button')).toHaveText('ログアウト');

  cloud.store.sites.homei!.option = {};
  await page.reload();
  await expectHome(page, '新しい家');
});

test('returns to the first screen after the session was revoked', async ({ page, cloud }) => {
  await signIn(page, 'hanako');
  await expectHome(page);
  cloud.answer({ api: 'identity', path: /./, status: 400 });
  cloud.answer({ api: 'orvel', path: /./, status: 401 });
  await page.reload();
  const dialog = page.getByRole('dialog');
  await dialog.getByRole('button', { name: 'ログアウト' }).click();
  await page
    .getByRole('dialog', { name: 'ログアウト' })
    .getByRole('button', { name: '確認' })
    .click();
  await expect(page.getByRole('button', { name: 'ログイン' })).toBeVisible();
  await page.reload();
  await expect(page.getByRole('button', { name: 'ログイン' })).toBeVisible();
});

import { findBarriers } from './accessibility';
import { expect, expectHome, signIn, test } from './fixtures';

// Texts that are in Latin letters in Japanese, too, and addresses and numbers of gift cards.
const latin =
  /^(lumadex|ORVEL.*|Wi-Fi( SSID :)?|FAQ|Bluetooth|LED|((Cash: )?[\d.]+ )?USD|Cash|PM2\.5|CO2|Wallet|Deposit|Withdraw|\(?([\d,.]+ ?)?(ppm|kWh)\)?|webhomea|\(EV\/PHEV\)|LMDX-[\w-]+|[\w.]+@[\w.]+|https?:\S+)$/;

test('shows every screen in Japanese and without accessibility problems', async ({ page }) => {
  test.slow();
  await signIn(page, 'hanako');
  await expectHome(page);
  const screens = await page.evaluate(() => lumadexLevers.app.getScreens());
  expect(screens.length).toBeGreaterThan(60);
  const foreign: string[] = [];
  const barriers = await findBarriers(page);
  const heard = new Set<string>();
  for (const screen of screens.filter((name) => !/Debug|Test_|TouchReader/.test(name))) {
    await page.evaluate((name) => {
      const item = { id: '1', kind: 'bath', title: '玄関の防犯', name: '玄関の防犯' };
      lumadexLevers.app.navigate(name, { item, title: '見出し', label: '見出し', model: 'touch' });
    }, screen);
    await page.waitForTimeout(150);
    const texts = (await page.locator('body').innerText()).split('\n').map((text) => text.trim());
    // Skips screens with known texts: those that this member can't open look the same.
    if (!heard.has(texts.join())) barriers.push(...(await findBarriers(page)));
    heard.add(texts.join());
    const own = texts.filter((text) => /[A-Za-z]{3}/.test(text) && !/[\u3040-\u9fff]/.test(text));
    foreign.push(...own.filter((text) => !latin.test(text)).map((text) => `${screen}: ${text}`));
  }
  expect.soft([...new Set(foreign)]).toEqual([]);
  expect([...new Set(barriers)]).toEqual([]);
});

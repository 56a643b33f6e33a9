/**
 * Writes the generic pictograms that our icons borrow into src/assets/icons/glyphs.ts, each with
 * the box its shape fills, so that drawings of any size can fit it. Run: npx tsx scripts/glyphs.ts
 */
import { readFileSync, writeFileSync } from 'node:fs';
import { chromium } from '@playwright/test';
import { format, resolveConfig } from 'prettier';

const TARGET = 'src/assets/icons/glyphs.ts';

const sources = {
  acUnit: 'air-conditioner',
  alertTriangle: 'alert',
  arrowLeft: 'arrow-left-thick',
  arrowRight: 'arrow-right-thick',
  backpack: 'bag-personal',
  bath: 'shower-head',
  bell: 'bell',
  bolt: 'lightning-bolt',
  bulb: 'lightbulb',
  bulbOutline: 'lightbulb-outline',
  bulbRays: 'lightbulb-on',
  calendar: 'calendar-check',
  camera: 'camera',
  car: 'car',
  ceilingLight: 'ceiling-light',
  chevronDown: 'chevron-down',
  chevronLeft: 'chevron-left',
  chevronRight: 'chevron-right',
  chevronUp: 'chevron-up',
  clipboard: 'clipboard-check',
  clock: 'clock-outline',
  cog: 'cog',
  coins: 'cash-multiple',
  cycle: 'sync',
  document: 'text-box',
  door: 'door-closed',
  download: 'tray-arrow-down',
  drop: 'water',
  dropOutline: 'water-outline',
  dust: 'dots-hexagon',
  externalLink: 'open-in-new',
  fan: 'fan',
  heart: 'heart-pulse',
  house: 'home',
  houseHeart: 'home-heart',
  houseOutline: 'home-outline',
  houseSearch: 'home-search',
  identityCard: 'card-account-details',
  link: 'link-variant',
  linkPlus: 'link-variant-plus',
  lock: 'lock',
  megaphone: 'bullhorn',
  menu: 'menu',
  minus: 'minus',
  paperPlane: 'send-outline',
  pencil: 'pencil',
  person: 'human-male',
  plus: 'plus',
  power: 'power',
  powerDisc: 'power-settings',
  questionDisc: 'help-circle',
  questionRing: 'help-circle-outline',
  reload: 'restore',
  returnArrow: 'arrow-u-left-top-bold',
  ringAlert: 'alert-circle-outline',
  ringCheck: 'check-circle-outline',
  ringCross: 'close-circle-outline',
  ringStop: 'stop-circle-outline',
  scatter: 'circle-multiple-outline',
  share: 'share-variant',
  sliders: 'tune',
  speaker: 'volume-low',
  speakerLoud: 'volume-high',
  speakerMedium: 'volume-medium',
  speechBubble: 'message-processing-outline',
  stopwatch: 'timer-outline',
  sun: 'white-balance-sunny',
  sunThermometer: 'sun-thermometer',
  swap: 'swap-horizontal-bold',
  television: 'television',
  thermometer: 'thermometer',
  ticket: 'ticket-confirmation',
  wallet: 'wallet',
  waves: 'waves',
  yenSack: 'sack',
};

const HEAD = `/**
 * Written by scripts/glyphs.ts. The shapes come from Material Design Icons by the Pictogrammers,
 * Apache License 2.0; see NOTICE.md in this folder.
 */
export interface Glyph {
  readonly d: string;
  /** Left, top, width and height of the shape on its 24 × 24 grid. */
  readonly box: readonly [number, number, number, number];
}
`;

async function main() {
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM });
  const page = await browser.newPage();
  const entries = [];
  for (const [name, source] of Object.entries(sources)) {
    const svg = readFileSync(`node_modules/@mdi/svg/svg/${source}.svg`, 'utf8');
    const d = /\sd="([^"]+)"/.exec(svg)?.[1];
    await page.setContent(svg);
    const box = await page.locator('path').evaluate((path: SVGPathElement) => {
      const { x, y, width, height } = path.getBBox();
      return [x, y, width, height].map((n) => Math.round(n * 100) / 100);
    });
    entries.push(`${name}: { d: ${JSON.stringify(d)}, box: ${JSON.stringify(box)} }`);
  }
  await browser.close();
  const text = `${HEAD}\nexport const glyphs = {${entries.join(',')}} satisfies Record<string, Glyph>;`;
  const style = await resolveConfig(TARGET);
  writeFileSync(TARGET, await format(text, { ...style, parser: 'typescript' }));
}

void main();

import { fileURLToPath } from 'node:url';

import { test as base, expect, type Page } from '@playwright/test';

import { startCloud, type Cloud } from '../cloud';

export { expect };

interface Options {
  /** The page's moment, and with it the cloud's; by default a December evening. */
  now: string;
}

const build = fileURLToPath(new URL('../dist', import.meta.url));

/** A cloud of its own for each worker, as new for each scenario, and a page at the same moment. */
export const test = base.extend<Options & { cloud: Cloud }, { workerCloud: Cloud }>({
  now: ['2026-12-22T18:40:00+09:00', { option: true }],
  workerCloud: [
    // eslint-disable-next-line no-empty-pattern
    async ({}, use) => {
      const cloud = await startCloud({ page: build });
      await use(cloud);
      await cloud.stop();
    },
    { scope: 'worker' },
  ],
  baseURL: ({ workerCloud }, use) => use(workerCloud.url),
  cloud: async ({ workerCloud, now }, use) => {
    workerCloud.reset();
    workerCloud.setClock(new Date(now));
    await use(workerCloud);
  },
  page: async ({ page, cloud, now }, use) => {
    const errors: string[] = [];
    page.on('pageerror', (error) => errors.push(String(error)));
    await page.clock.install({ time: new Date(now) });
    await use(page);
    void cloud;
    expect(errors, 'errors that nobody caught').toEqual([]);
  },
});

/** A member signs in on the utility's page, as somebody who has agreed to the terms before. */
export const signIn = async (page: Page, cloud: Cloud, name: string) => {
  const member = cloud.members.find((candidate) => candidate.login === name);
  if (!member) throw new Error(`No demo member ${name}`);
  await page.goto('/');
  await page.getByRole('button', { name: 'ログイン' }).click();
};

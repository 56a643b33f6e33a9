/** @jest-environment node */
import { mkdtempSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import local from '../../settings.local.json';

const { $environment: production, forTesters: _, ...rest } = local;
const release = { ...rest, environments: { production } };

const build = (settings: object) => {
  const file = join(mkdtempSync(join(tmpdir(), 'settings-')), 'release.json');
  writeFileSync(file, JSON.stringify(settings));
  process.env.LUMADEX_SETTINGS = file;
  jest.resetModules();
  return () => jest.requireActual<{ default: object }>('../../app.config').default;
};
afterEach(() => delete process.env.LUMADEX_SETTINGS);

test('rejects incomplete settings with a list of what is missing', () => {
  expect(build(release)()).toHaveProperty('extra.settings.environments.production');
  const { weather: _weather, ...others } = release;
  const { orvelApiUrl: _url, ...bare } = production;
  const lacking = { ...others, ownSites: [], environments: { production: bare } };
  expect(build(lacking)).toThrow(
    /release.json doesn't name weather, ownSites.0, environments.production.orvelApiUrl$/,
  );
  expect(build({ ...release, forTesters: true })).toThrow(/environments.dev, environments.test$/);
});

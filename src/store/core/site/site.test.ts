import { core } from '@/store/core';
import { until, withCloud } from '@/store/testing/signedIn';

const member = withCloud();
const { site } = core.selectors;
const { fetchSites, deleteSite } = core.actions.site;

test('each home is asked for its picture, and only a changed one is loaded', async () => {
  const store = await member.signIn('hanako');
  const imageOf = (siteId: string) => site.getSiteImage(store.getState(), { siteId });
  await until(() => imageOf('homea').uri && imageOf('homeb').uri);
  const before = { homea: imageOf('homea'), homeb: imageOf('homeb') };

  member.cloud.clearRequests();
  const picture = member.cloud.store.objects['images/public/site/homea/welcome']!;
  picture.modifiedAt += 60_000;
  store.dispatch(fetchSites.request());
  await until(() => imageOf('homea') !== before.homea);
  expect(imageOf('homea').updatedAt).toBe(before.homea.updatedAt! + 60);
  expect(imageOf('homeb')).toBe(before.homeb);

  const asked = member.cloud.requests({ method: 'HEAD' }).map(({ path }) => path);
  expect(new Set(asked).size).toBe(asked.length);
  expect(asked).toHaveLength(site.getSiteIds(store.getState()).length);
});

test('without the deleted home, the last one that remains is selected', async () => {
  const store = await member.signIn('hanako');
  expect(site.getSelectedSiteId(store.getState())).toBe('homea');
  await store.dispatch(deleteSite.request({ id: 'homea' }));
  const remaining = site.getSiteIds(store.getState());
  expect(remaining).toHaveLength(5);
  expect(site.getSelectedSiteId(store.getState())).toBe(remaining.at(-1));
});

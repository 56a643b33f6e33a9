import type { SiteRecord } from '../../src/api/site';
import { bodyOf, createAccess, paramsOf, Refusal, type CloudContext } from '../context';
import { toId, toSiteOf } from '../store';

/** Homes, and the people with whom they are shared. */
export const sites = (context: CloudContext) => {
  const { app, clock, getStore } = context;
  const access = createAccess(context);

  const requireChange = (type: SiteRecord['sharedSiteType'] | undefined) => {
    if (!type || type === 'member') throw new Refusal(403, 'site');
  };

  app.get('/:mode/orvel/sites', async (request) => {
    const { sub } = access.getAccount(request);
    return Object.values(getStore().sites)
      .filter((site) => site.access[sub])
      .map((site) => toSiteOf(site, sub));
  });

  app.post('/:mode/orvel/sites', async (request) => {
    const { sub } = access.getAccount(request);
    const id = toId('home');
    const site = { name: '', createdAt: clock.seconds(), ...bodyOf(request), id };
    getStore().sites[id] = { ...site, access: { [sub]: 'owner' }, flags: {} };
    return toSiteOf(getStore().sites[id]!, sub);
  });

  app.put('/:mode/orvel/sites/:siteId', async (request) => {
    const { sub } = access.getAccount(request);
    const site = access.getSite(request);
    requireChange(site.access[sub]);
    const { name, attribute, option } = bodyOf(request) as Partial<SiteRecord>;
    if (name !== undefined) site.name = name;
    if (attribute) {
      if (attribute.address?.zipcode !== site.attribute?.address?.zipcode) {
        const digits = Number(attribute.address?.zipcode ?? 0);
        site.latitude = 35 + (digits % 100) / 100;
        site.longitude = 139 + (digits % 97) / 100;
      }
      site.attribute = attribute;
    }
    // The app sends what it changes; the rest stays.
    if (option) site.option = { ...site.option, ...option };
    return toSiteOf(site, sub);
  });

  app.delete('/:mode/orvel/sites/:siteId', async (request) => {
    const { id } = access.getSite(request);
    delete getStore().sites[id];
    return {};
  });

  app.patch('/:mode/orvel/sites/:siteId/shared', async (request) => {
    const { sub } = access.getAccount(request);
    const site = access.getSite(request);
    site.flags[sub] = { ...site.flags[sub], ...bodyOf(request) };
    return { siteId: site.id, ...site.flags[sub] };
  });

  const membersOf = (siteId: string) => (getStore().members[siteId] ??= []);

  app.get('/:mode/orvel/sites/:siteId/members', async (request) =>
    membersOf(access.getSite(request).id),
  );

  app.post('/:mode/orvel/sites/:siteId/members', async (request) => {
    const { id } = access.getSite(request);
    const { email = '' } = bodyOf(request) as { email?: string };
    if (!email.includes('@')) throw new Refusal(400, 'InvalidParameterException');
    if (membersOf(id).some((member) => member.email === email)) throw new Refusal(400, 100);
    membersOf(id).push({ email, nickname: email.split('@')[0]!, createdAt: clock.seconds() });
    return {};
  });

  app.put('/:mode/orvel/sites/:siteId/members/:email', async (request) => {
    const { id } = access.getSite(request);
    const member = membersOf(id).find(({ email }) => email === paramsOf(request).email);
    if (!member) throw new Refusal(404);
    Object.assign(member, bodyOf(request));
    return {};
  });

  app.delete('/:mode/orvel/sites/:siteId/members/:email', async (request) => {
    const { id } = access.getSite(request);
    getStore().members[id] = membersOf(id).filter(({ email }) => email !== paramsOf(request).email);
    return {};
  });
};

import { bodyOf, createAccess, queryOf, Refusal, type CloudContext } from '../context';
import { toId } from '../store';

/** Members, their sign-up by the utility's page, and what may be installed in their homes. */
export const users = (context: CloudContext) => {
  const { app, clock, getStore } = context;
  const access = createAccess(context);

  app.get('/:mode/orvel/users', async (request) => access.getAccount(request).user);

  app.put('/:mode/orvel/users', async (request) =>
    Object.assign(access.getAccount(request).user, bodyOf(request)),
  );

  app.post('/:mode/orvel/users/initial/app/corvane/lumadex/signup', async (request) => {
    access.requireApp(request);
    const body = bodyOf(request) as Record<string, string>;
    const account = Object.values(getStore().accounts).find(
      ({ sub }) => body.access_token === `member-${sub}`,
    );
    if (!account) throw new Refusal(401, 'NotAuthorizedException');
    account.webViewId = body.web_view_id ?? account.webViewId;

    // The home of the member gets a link to the utility for this phone; other phones keep theirs.
    const { links, sites } = getStore();
    const home = Object.values(sites).find((site) => site.access[account.sub] === 'owner');
    if (home) {
      for (const link of Object.values(links)) {
        const isSame =
          link.siteId === home.id &&
          link.serviceId === 'corvane_lumadex' &&
          link.setting?.device_unique_id === body.device_unique_id;
        if (isSame) delete links[link.id];
      }
      const id = toId('link');
      links[id] = {
        id,
        siteId: home.id,
        serviceId: 'corvane_lumadex',
        authKey: toId('key'),
        setting: { device_unique_id: body.device_unique_id },
        option: {
          web_view_id: account.webViewId,
          e_coupon_exchange_date: body.e_coupon_exchange_date,
        },
      };
    }
    return { email: account.user.email };
  });

  app.get('/:mode/orvel/users/initial/installable/sites/:siteId', async (request) => {
    const { id } = access.getSite(request);
    return getStore().installable[id] ?? getStore().installable.default;
  });

  app.post('/:mode/orvel/users/initial/sites', async (request) => {
    access.getAccount(request);
    const { customerId = '', force } = bodyOf(request) as { customerId?: string; force?: boolean };
    if (!/^[a-z0-9]{8,}$/.test(customerId)) throw new Refusal(400, 400);
    if (customerId.startsWith('taken') && !force) throw new Refusal(400, 100);
    if (customerId.startsWith('later')) throw new Refusal(400, 601);
    if (!customerId.startsWith('home') && !customerId.startsWith('taken')) {
      throw new Refusal(404, 404);
    }
    return { customerId };
  });

  for (const place of ['', '/resend', '/confirm']) {
    app.post(`/:mode/orvel/users/changeid${place}`, async (request) => {
      const { user } = access.getAccount(request);
      const { email, phone, confirmationCode } = bodyOf(request) as Record<string, string>;
      const isTaken = Object.values(getStore().accounts).some(
        (account) => account.user !== user && email && account.user.email === email,
      );
      if (isTaken) throw new Refusal(400, 'UsernameExistsException');
      if (place === '/confirm') {
        if (!['123456', '1234'].includes(confirmationCode ?? '')) {
          throw new Refusal(400, 'CodeMismatchException');
        }
        if (email) Object.assign(user, { email, email_verified: true });
        if (phone) Object.assign(user, { phone_number: phone, phone_number_verified: true });
      }
      return {};
    });
  }

  app.post('/:mode/orvel/contacts', async (request) => {
    access.getAccount(request);
    return { no: `Q${clock.seconds()}` };
  });

  app.get('/:mode/orvel/addresses', async (request) => {
    access.getAccount(request);
    const zipcode = queryOf(request).zipcode ?? '';
    return getStore().addresses.filter((address) => address.zipcode === zipcode);
  });

  app.put('/:mode/orvel/derms/notification/push', async (request) => {
    const { sub } = access.getAccount(request);
    const body = bodyOf(request);
    getStore().push[String(body.deviceUniqueId)] = { ...body, sub };
    return {};
  });

  app.delete('/:mode/orvel/derms/notification/push', async (request) => {
    access.getAccount(request);
    delete getStore().push[String(bodyOf(request).deviceUniqueId)];
    return {};
  });
};

import type { FastifyRequest } from 'fastify';

import settings from '../../settings.local.json';
import { createAccess, paramsOf, queryOf, Refusal, type CloudContext } from '../context';
import { toPage } from '../pages';

const CONTRACT_KEYS = [
  'contract_no_section',
  'contract_no_serial',
  'contract_no_type',
  'contract_date',
] as const;

/** The utility's own services: contracts, bills and points behind the proxy, challenges beside it. */
export const utility = (context: CloudContext) => {
  const { app, getStore, getOrigin } = context;
  const access = createAccess(context);
  const proxy = '/:mode/external/proxy/corvane_lumadex';
  const siteOf = (request: FastifyRequest) => access.getLink(request, 'corvane_lumadex').siteId;

  const getContract = (request: FastifyRequest) => {
    const query = queryOf(request);
    const contract = getStore().contracts[siteOf(request)]?.find((candidate) =>
      CONTRACT_KEYS.every((key) => candidate[key] === query[key]),
    );
    if (!contract) throw new Refusal(404);
    return contract;
  };

  app.get(`${proxy}/user_view_contracts`, async (request) => ({
    user_view_contract_list: {
      user_view_contract: (getStore().contracts[siteOf(request)] ?? []).map((contract) => ({
        ...Object.fromEntries(CONTRACT_KEYS.map((key) => [key, contract[key]])),
        view_status: '1',
      })),
    },
  }));
  app.get(`${proxy}/contract_info`, async (request) => getContract(request));
  app.get(`${proxy}/contract_index`, async (request) => {
    const { contract_no_serial: serial } = getContract(request);
    return getStore().bills[String(serial)] ?? {};
  });
  app.get(`${proxy}/point_balances`, async (request) => getStore().balances[siteOf(request)] ?? {});
  app.get(`${proxy}/web_screen`, async (request) => {
    siteOf(request);
    const screen = encodeURIComponent(queryOf(request).move_screen ?? '');
    return { move_screen_url: `${getOrigin()}/support/member/${screen}` };
  });
  app.post(`${proxy}/logout`, async (request) => (siteOf(request), {}));

  const requireMember = (request: FastifyRequest) => {
    const { sub, webViewId } = access.getAccount(request);
    if (request.headers['x-user-id'] !== webViewId) throw new Refusal(403, 'X-User-Id');
    return sub;
  };

  app.get('/:mode/external/derms/users/:userId', async (request) => {
    const sub = requireMember(request);
    return { userId: paramsOf(request).userId, ...getStore().derms[sub] };
  });
  app.get('/:mode/external/derms/elec/contract', async (request) => {
    requireMember(request);
    return getStore().electricityContracts;
  });
  app.get('/:mode/external/derms/bff/corvane/appstate', async (request) => {
    requireMember(request);
    return getStore().appState;
  });

  app.get('/service/usagedistro', async (request) => {
    if (request.headers['x-api-key'] !== settings.serviceApi.key) throw new Refusal(403);
    return { items: [] };
  });

  app.get('/support/*', async (request, reply) =>
    reply
      .type('text/html')
      .send(
        toPage(
          'コルヴァン電力',
          `<p>${titles[paramsOf(request)['*'] ?? ''] ?? '会員のページです。'}</p>`,
        ),
      ),
  );
};

const titles: Record<string, string> = {
  'challenge/': '節電チャレンジと昼シフトチャレンジのご案内です。',
  'member/LX_KENSHIN': '検針結果と請求料金の明細です。',
};

import type { FastifyRequest } from 'fastify';

import { bodyOf, createAccess, paramsOf, Refusal, type CloudContext } from '../context';

/** Links between homes and other services. */
export const externals = (context: CloudContext) => {
  const { app, getStore } = context;
  const access = createAccess(context);
  const root = '/:mode/orvel/sites/:siteId/externals';

  const getLink = (request: FastifyRequest) => {
    const site = access.getSite(request);
    const link = getStore().links[paramsOf(request).externalId ?? ''];
    if (link?.siteId !== site.id) throw new Refusal(404);
    return link;
  };

  app.get(root, async (request) => {
    const { id } = access.getSite(request);
    return Object.values(getStore().links).filter((link) => link.siteId === id);
  });

  app.put(`${root}/:externalId`, async (request) => {
    const link = getLink(request);
    const { option = {} } = bodyOf(request) as { option?: object };
    link.option = { ...link.option, ...option };
    return { option: link.option };
  });

  const remove = async (request: FastifyRequest) => {
    const { id } = getLink(request);
    delete getStore().links[id];
    return {};
  };
  app.delete(`${root}/:externalId`, remove);
  app.delete('/:mode/orvel/resident/sites/:siteId/externals/:externalId', remove);

  app.post(`${root}/:externalId/ecoTimer`, async (request) => (getLink(request), {}));
  app.delete(`${root}/:externalId/ecoTimer`, async (request) => (getLink(request), {}));
};

import type { DeviceRecord } from '../../src/api/device';
import { bodyOf, createAccess, paramsOf, queryOf, Refusal, type CloudContext } from '../context';
import { toDayData } from '../seeds/readings';
import { toId } from '../store';

/** Hubs and sensors, and what they have measured. */
export const devices = (context: CloudContext) => {
  const { app, clock, getStore } = context;
  const access = createAccess(context);
  const root = '/:mode/orvel/sites/:siteId/devices';

  const ofSite = (siteId: string) =>
    Object.values(getStore().devices).filter((device) => device.siteId === siteId);

  const getDevice = (request: Parameters<typeof access.getSite>[0]): DeviceRecord => {
    const site = access.getSite(request);
    const device = getStore().devices[paramsOf(request).id ?? ''];
    if (device?.siteId !== site.id) throw new Refusal(404);
    return device;
  };

  app.get(root, async (request) => ofSite(access.getSite(request).id));
  app.get(`${root}/:id`, async (request) => getDevice(request));

  app.post(root, async (request) => {
    const site = access.getSite(request);
    const body = bodyOf(request) as unknown as DeviceRecord;
    const isTaken = Object.values(getStore().devices).some(
      ({ macAddress }) => macAddress && macAddress === body.macAddress,
    );
    if (isTaken) throw new Refusal(400, 203);
    const id = toId('device');
    const device = { ...body, id, siteId: site.id, status: 0, createdAt: clock.seconds() };
    getStore().devices[id] = device;
    return device;
  });

  app.put(`${root}/:id`, async (request) => {
    const device = getDevice(request);
    const { name, option, setting } = bodyOf(request) as Partial<DeviceRecord>;
    if (name !== undefined) device.name = name;
    if (setting) device.setting = { ...device.setting, ...setting };
    if (option) {
      device.option = {
        ...device.option,
        ...option,
        ...(option.sim && { sim: { ...device.option?.sim, ...option.sim } }),
        ...(option.simHistory && {
          simHistory: { ...device.option?.simHistory, ...option.simHistory },
        }),
      };
    }
    return device;
  });

  app.delete(`${root}/:id`, async (request) => {
    const { id } = getDevice(request);
    delete getStore().devices[id];
    return { id };
  });

  // The list is the hub's whole set from then on.
  app.put(`${root}/:id/attach`, async (request) => {
    const hub = getDevice(request);
    const { attachDeviceIds = [] } = bodyOf(request) as { attachDeviceIds?: string[] };
    for (const device of ofSite(hub.siteId)) {
      if (attachDeviceIds.includes(device.id)) device.parentId = hub.id;
      else if (device.parentId === hub.id) delete device.parentId;
    }
    return {};
  });

  app.put(`${root}/:id/detach`, async (request) => {
    const hub = getDevice(request);
    const { detachDeviceIds = [] } = bodyOf(request) as { detachDeviceIds?: string[] };
    for (const device of ofSite(hub.siteId)) {
      if (detachDeviceIds.includes(device.id)) delete device.parentId;
    }
    return {};
  });

  app.get(`${root}/:id/firmware/status`, async (request) => {
    const { firmware, setting } = getDevice(request);
    const wanted = setting?.requestFirmware;
    return {
      isUpdating: !!wanted && wanted !== firmware,
      currentFirmware: firmware,
      requestFirmware: wanted ?? firmware,
    };
  });

  app.get(`${root}/:id/firmware/version`, async (request) => {
    getDevice(request);
    return { max: '2.1.0' };
  });

  app.get(`${root}/:id/realtime`, async (request) => {
    getDevice(request);
    return { ts: clock.seconds(), co2: 812, status: 87 };
  });

  const toList = (query: Record<string, string>, name: string) =>
    Object.entries(query)
      .filter(([key]) => key.startsWith(`${name}[`))
      .map(([, value]) => value);

  app.post('/:mode/orvel/sites/:siteId/datas/request', async (request) => {
    access.getSite(request);
    return {};
  });

  app.get('/:mode/orvel/sites/:siteId/datas', async (request) => {
    const { id } = access.getSite(request);
    const query = queryOf(request);
    const list = ofSite(id);
    const datas = list
      .filter(({ model }) => ['touch', 'co2', 'gasalarm', 'orvel3'].includes(model))
      .map((device) => [
        device.id,
        toDayData(device, toList(query, 'types'), Number(query.ts), clock),
      ]);
    return {
      datas: Object.fromEntries(datas),
      ...(toList(query, 'props').includes('devices') && { devices: list }),
    };
  });

  app.get(`${root}/:id/datas`, async (request) => {
    const device = getDevice(request);
    const query = queryOf(request);
    return toDayData(device, toList(query, 'types'), Number(query.start), clock);
  });
};

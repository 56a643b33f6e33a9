import type { ExternalServiceOption } from '@/api/external';
import { core } from '@/store/core';
import { domain } from '@/store/domain';
import { until, withCloud } from '@/store/testing/signedIn';

const { ecoTimer, external } = domain.actions.externalService;
const { getExternalInfo, getExternalOption } = domain.selectors.externalService.external;

const HOUR = 3_600_000;
const EXTERNAL_ID = 'machine';
const TIMER = `/sites/homea/externals/${EXTERNAL_ID}/ecoTimer`;
const member = withCloud();

/** Signs in Hanako, whose home has a machine of this service with the given timers. */
const start = async (serviceId: string, ends: ExternalServiceOption['ecoTimer']) => {
  const store = await member.signIn('hanako');
  const { cloud } = member;
  const others = Object.entries(cloud.store.links).filter(
    ([, link]) => link.serviceId !== serviceId,
  );
  const place = { siteId: 'homea', serviceId };
  cloud.store.links = {
    ...Object.fromEntries(others),
    [EXTERNAL_ID]: {
      ...place,
      id: EXTERNAL_ID,
      authKey: 'key',
      option: { floorHeatingName: ['茶の間'], ecoTimer: ends },
    },
  };
  store.dispatch(external.fetchExternals.request());
  const getOption = () => getExternalOption(store.getState(), { serviceId });
  await until(() => getOption().ecoTimer !== undefined);
  cloud.clearRequests();
  return {
    ...store,
    place: { ...place, externalId: EXTERNAL_ID },
    /** Returns the timers, which must be the same on the phone and in the cloud. */
    getEnds: () => {
      const { floorHeatingName, ecoTimer: shown } = getOption();
      expect(cloud.store.links[EXTERNAL_ID]?.option).toEqual({ floorHeatingName, ecoTimer: shown });
      expect(floorHeatingName).toEqual(['茶の間']);
      return shown ?? {};
    },
  };
};

/** The pending reminders, with the minutes until then. */
const getReminders = () =>
  Object.values(member.cloud.store.messages)
    .flat()
    .filter(({ displayedAt }) => displayedAt > Date.now() / 1000)
    .map(({ displayedAt, content }) => [
      Math.round((displayedAt - Date.now() / 1000) / 60),
      content.message,
    ]);

const living = { functionId: '011', functionName: 'リビング' };

test('schedules a reminder for the end of a timer, and cancels it when the timer is stopped', async () => {
  const { dispatch, place, getEnds } = await start('noritz_2020', { '021': 5 });
  const run = (milliseconds: number) =>
    dispatch(ecoTimer.startTimer.request({ ...place, ...living, milliseconds }));
  const before = Date.now();
  await run(HOUR);
  const end = Number(getEnds()['011']);
  expect(end - HOUR).toBeGreaterThanOrEqual(before);
  expect(end - HOUR).toBeLessThanOrEqual(Date.now());
  expect(member.cloud.requests({ method: 'POST', path: TIMER })[0]?.body).toEqual({
    ...living,
    delay: 3600,
  });
  expect(getReminders()).toEqual([[60, 'リビングの運転を始めてから1時間たちました']]);

  await run(HOUR / 2);
  expect(getReminders()).toEqual([[30, 'リビングの運転を始めてから30分たちました']]);

  const stop = () => dispatch(ecoTimer.stopTimer.request({ ...place, functionId: '011' }));
  await stop();
  expect(getEnds()).toEqual({ '011': null, '021': 5 });
  expect(getReminders()).toEqual([]);
  member.cloud.clearRequests();
  await stop();
  expect(member.getRequests()).toEqual(['GET /sites/homea/externals']);
});

test('keeps timers that another phone has started or stopped in the meantime', async () => {
  const { dispatch, place, getEnds } = await start('noritz_2020', { '011': 7, '021': 7 });
  const { cloud } = member;
  const setElsewhere = (ecoTimer: Record<string, number | null>) => {
    cloud.store.links[EXTERNAL_ID]!.option!.ecoTimer = ecoTimer;
  };
  setElsewhere({ '011': null, '021': 9 });
  const units = ['011', '021'].map((functionId) => ({ functionId }));
  await dispatch(ecoTimer.clearTimers.request({ ...place, units, until: 8 }));
  expect(getEnds()).toEqual({ '011': null, '021': 9 });

  setElsewhere({ '011': 8, '021': 9 });
  await dispatch(ecoTimer.stopTimer.request({ ...place, functionId: '011' }));
  expect(getEnds()).toEqual({ '011': null, '021': 9 });
  expect(cloud.requests({ method: 'DELETE', path: TIMER })).toHaveLength(1);

  // Before the server rejects the reminder, another phone starts a timer for the same room.
  const refuse = cloud.answer({ path: TIMER, status: 500, isHeld: true });
  const running = dispatch(
    ecoTimer.startTimer.request({ ...place, ...living, milliseconds: HOUR }),
  );
  await until(() => cloud.requests({ method: 'POST', path: TIMER }).length);
  setElsewhere({ '011': 10, '021': 9 });
  refuse();
  await expect(running).rejects.toThrow();
  expect(getEnds()).toEqual({ '011': 10, '021': 9 });
});

test('restores the earlier end if the server rejects the reminder', async () => {
  const { dispatch, place, getEnds } = await start('noritz_2020', { '011': 7 });
  member.cloud.answer({ path: TIMER, status: 500 });
  const request = ecoTimer.startTimer.request({ ...place, ...living, milliseconds: HOUR });
  await expect(dispatch(request)).rejects.toThrow();
  expect(getEnds()).toEqual({ '011': 7 });
});

test('keeps an earlier end if the timers are checked while it is being restored', async () => {
  const { dispatch, place, getEnds } = await start('noritz_2020', { '011': 7 });
  const { cloud } = member;
  const link = { method: 'PUT', path: `/sites/homea/externals/${EXTERNAL_ID}` };
  const refuse = cloud.answer({ path: TIMER, status: 500, isHeld: true });
  const running = dispatch(
    ecoTimer.startTimer.request({ ...place, ...living, milliseconds: HOUR }),
  );
  await until(() => cloud.requests({ path: TIMER }).length);
  const restore = cloud.answer({ ...link, isHeld: true });
  refuse();
  await until(() => cloud.requests(link).length === 2);
  const units = [{ functionId: '011' }];
  const check = dispatch(ecoTimer.clearTimers.request({ ...place, units, until: 0 }));
  restore();
  await check;
  await expect(running).rejects.toThrow();
  expect(getEnds()).toEqual({ '011': 7 });
});

test('removes a timer without a reminder at the next check, if it could not be removed at once', async () => {
  const { dispatch, place, getEnds } = await start('noritz_2020', { '021': 5 });
  const { cloud } = member;
  const refuse = cloud.answer({ path: TIMER, status: 500, isHeld: true });
  const request = ecoTimer.startTimer.request({ ...place, ...living, milliseconds: HOUR });
  const running = dispatch(request);
  await until(() => cloud.requests({ path: TIMER }).length);
  cloud.answer({ method: 'PUT', path: `/sites/homea/externals/${EXTERNAL_ID}`, status: 500 });
  refuse();
  await expect(running).rejects.toThrow();
  expect(getEnds()).toEqual({ '011': expect.any(Number), '021': 5 });

  cloud.recover();
  const units = [{ functionId: '011' }, { functionId: '021' }];
  await dispatch(ecoTimer.clearTimers.request({ ...place, units, until: 0 }));
  expect(getEnds()).toEqual({ '011': null, '021': 5 });
});

test('starts and stops a timer for its own home after the member has selected another home', async () => {
  const { dispatch, getState, place } = await start('noritz_2020', { '011': null });
  const { links } = member.cloud.store;
  const other = { floorHeatingName: [], ecoTimer: { '011': 9 } };
  links.other = { ...links[EXTERNAL_ID]!, id: 'other', siteId: 'homeb', option: other };
  dispatch(core.actions.site.saveSelectedSiteId('homeb'));
  dispatch(external.fetchExternals.request());
  await until(() => getExternalInfo(getState(), place).id === 'other');

  const run = () =>
    dispatch(ecoTimer.startTimer.request({ ...place, ...living, milliseconds: HOUR }));
  const getOption = () => links[EXTERNAL_ID]?.option;
  member.cloud.answer({ path: TIMER, status: 500, times: 1 });
  await expect(run()).rejects.toThrow();
  expect(getOption()).toEqual({ floorHeatingName: ['茶の間'], ecoTimer: { '011': null } });
  await run();
  expect(getOption()).toMatchObject({ ecoTimer: { '011': expect.any(Number) } });
  expect(getReminders()).toHaveLength(1);
  await dispatch(ecoTimer.stopTimer.request({ ...place, functionId: '011' }));
  expect(getOption()).toMatchObject({ ecoTimer: { '011': null } });
  expect(getReminders()).toEqual([]);

  expect(links.other.option).toEqual(other);
  expect(getExternalOption(getState(), place)).toMatchObject(other);
});

test('removes all timers that have ended in one request', async () => {
  const { dispatch, place, getEnds } = await start('purpose_2020', {
    '10': 100,
    '20': 101,
    '30': 99,
    '40': null,
  });
  const units = ['10', '20', '30', '40', '50'].map((functionId) => ({ functionId }));
  const check = () => dispatch(ecoTimer.clearTimers.request({ ...place, units, until: 100 }));
  await check();
  expect(getEnds()).toEqual({ '10': null, '20': 101, '30': null, '40': null });
  await check();
  expect(member.cloud.requests({ method: 'PUT' })).toHaveLength(1);
});

test('a machine with several devices has timers for each of them', async () => {
  const functionId = 'thermostat_power_control';
  const others = { light2: { [functionId]: 50 } };
  const { dispatch, place, getEnds } = await start('sony_mfl', others);
  const unit = { ...place, functionId, deviceId: 'light1' };
  const names = { functionName: 'エアコン', deviceName: '居間の照明' };
  await dispatch(ecoTimer.startTimer.request({ ...unit, ...names, milliseconds: HOUR }));
  expect(member.cloud.requests({ method: 'POST', path: TIMER })[0]?.body).toEqual({
    functionId,
    deviceId: 'light1',
    delay: 3600,
    ...names,
  });
  expect(getEnds()).toEqual({ ...others, light1: { [functionId]: expect.any(Number) } });
  await dispatch(ecoTimer.stopTimer.request(unit));
  expect(getEnds()).toEqual({ ...others, light1: { [functionId]: null } });
  expect(getReminders()).toEqual([]);
});

test('starts the first timer of a machine', async () => {
  const { dispatch, place, getEnds } = await start('noritz_2020', null);
  await dispatch(ecoTimer.startTimer.request({ ...place, ...living, milliseconds: HOUR }));
  expect(getEnds()).toEqual({ '011': expect.any(Number) });
});

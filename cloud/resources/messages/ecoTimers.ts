import type { EcoTimer } from '../../../src/api/external';
import { toId } from '../../context';
import type { StoredLink } from '../externals';
import type { StoredSite } from '../sites/seeds';
import type { StoredMessage } from './seeds';

type Timed = Pick<EcoTimer, 'functionId' | 'deviceId'>;

interface Records {
  messages: Record<string, StoredMessage[]>;
  sites: Record<string, StoredSite>;
}

/** Schedules a reminder for all who may control the appliances, and replaces an earlier one. */
export const announceEcoTimer = (
  store: Records,
  link: StoredLink,
  timer: EcoTimer,
  now: number,
) => {
  withdrawEcoTimer(store, link, timer, now);
  const site = store.sites[link.siteId]!;
  const isAircon = link.serviceId === 'sony_mfl';
  for (const [sub, type] of Object.entries(site.access)) {
    if (type === 'member') continue;
    (store.messages[sub] ??= []).push({
      id: toId('m'),
      type: 'ecotimer',
      title: isAircon ? 'エアコンのエコタイマー' : '床暖房のエコタイマー',
      displayedAt: now + timer.delay,
      messageId: 'template-ecotimer',
      groupId: 'corvane_lumadex',
      groupName: 'コルヴァン電力',
      senderName: 'コルヴァン電力',
      timerId: toTimerId(link, timer),
      content: { siteId: site.id, siteName: site.name, ...toEcoTimerContent(link, timer) },
    });
  }
};

/** Deletes the reminders that weren't displayed yet. */
export const withdrawEcoTimer = (store: Records, link: StoredLink, timed: Timed, now: number) => {
  const timerId = toTimerId(link, timed);
  for (const [sub, messages] of Object.entries(store.messages))
    store.messages[sub] = messages.filter(
      (message) => message.timerId !== timerId || message.displayedAt <= now,
    );
};

const toTimerId = ({ id }: StoredLink, { functionId, deviceId = '' }: Timed) =>
  [id, deviceId, functionId].join('/');

/** Returns a reminder's content: the running appliance, and a button that switches it off. */
export const toEcoTimerContent = (
  { serviceId, siteId, authKey }: Pick<StoredLink, 'serviceId' | 'siteId' | 'authKey'>,
  timer: EcoTimer,
) => {
  const { path, body } = toCommand(serviceId, timer);
  return {
    templateId: serviceId === 'sony_mfl' ? 'sony_mfl_thermostat' : `${serviceId}_floorHeating`,
    color: '#1E7F56',
    message: `${timer.functionName}の運転を始めてから${toDuration(timer.delay)}たちました`,
    messageSub: '使わないときは、ここから止められます。',
    buttons: JSON.stringify([
      {
        label: '停止する',
        display: true,
        disabled: false,
        actionProxy: `/${serviceId}${path}`,
        // The command's fields aren't in a `body` of their own.
        actionProxyData: { method: 'post', headers: { siteId, authKey }, ...body },
      },
    ]),
  };
};

/** Returns the service's command that switches the appliance off. */
const toCommand = (serviceId: string, { functionId, deviceId }: Timed) => {
  switch (serviceId) {
    case 'noritz_2020':
      return { path: '/editFloorAir', body: { inMode: '2', inFloorAirCode: functionId } };
    case 'purpose_2020':
      return {
        path: '/v1/put_function_operation',
        body: { funcid: functionId, operation: '0' },
      };
    default:
      return {
        path: `/devices/${deviceId}/capabilities/${functionId}/execute`,
        body: { arguments: { BOOLEAN_POWER: false } },
      };
  }
};

const toDuration = (seconds: number) =>
  seconds % 3600 ? `${Math.round(seconds / 60)}分` : `${seconds / 3600}時間`;

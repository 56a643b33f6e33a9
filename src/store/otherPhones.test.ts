import { core } from './core';
import { domain } from './domain';
import { awaited } from './runtime/requestActions';
import { withCloud } from './testing/signedIn';

const member = withCloud();
const { external } = domain.actions.externalService;
const { getSelectedSite } = core.selectors.site;

type Phone = Awaited<ReturnType<typeof member.signIn>>;

const getGoals = () => member.cloud.store.links.linkenertalkhomea!.option?.goalSetting;
const setGoal = (phone: Phone, target: string, goal: number) =>
  phone.dispatch(
    external.updateExternalOption.request({
      serviceId: 'enertalk',
      siteId: 'homea',
      externalId: 'linkenertalkhomea',
      option: (stored) => ({
        ...stored,
        goalSetting: { ...(stored.goalSetting as object), [target]: goal },
      }),
    }),
  );

const saveAttributes = (phone: Phone, changes: object) => {
  const { id, name = '', attribute } = getSelectedSite(phone.getState());
  const profile = { nickname: name, siteImage: {}, attribute: { ...attribute, ...changes } };
  const former = { id, name, attribute };
  return phone.dispatch(domain.actions.profile.saveFullProfile.request({ ...profile, former }));
};

const changeHub = (phone: Phone, change: object) =>
  phone.dispatch(
    core.actions.device.updateDevice.request({ siteId: 'homea', id: 'hub1', ...change }),
  );
const threshold = { sniffer: { value: 3 } };

test.each([
  [
    'a link',
    [(phone: Phone) => setGoal(phone, 'aircon', 5), (phone: Phone) => setGoal(phone, 'main', 9)],
    () => [getGoals(), { aircon: 5, main: 9 }],
  ],
  [
    'the profile',
    [
      (phone: Phone) => saveAttributes(phone, { gender: 'その他' }),
      (phone: Phone) => saveAttributes(phone, { occupation: '学生' }),
    ],
    () => [member.cloud.store.sites.homea!.attribute, { gender: 'その他', occupation: '学生' }],
  ],
  [
    'a device',
    [
      (phone: Phone) => changeHub(phone, { name: '玄関' }),
      (phone: Phone) => changeHub(phone, { option: { threshold } }),
    ],
    () => [member.cloud.store.devices.hub1, { name: '玄関', option: { threshold } }],
  ],
] as const)(
  'keeps both changes when two phones of a member change %s',
  async (_, [first, second], getOutcome) => {
    const phones = [await member.signIn('hanako'), await member.signIn('hanako')] as const;
    for (const phone of phones) {
      await phone.dispatch(awaited(external.fetchExternals.request()));
      await phone.dispatch(awaited(core.actions.device.fetchDevices.request('homea')));
    }
    await first(phones[0]);
    await second(phones[1]);
    const [outcome, expected] = getOutcome();
    expect(outcome).toMatchObject(expected!);
  },
);

import settings from '../../../settings.local.json';
import type { UserRecord } from '../../../src/api/user';

export interface Account {
  sub: string;
  /** What the member types on the utility's page. */
  login: string;
  password: string;
  webViewId: string;
  /** The password for the identity service. Absent before the first sign-up exchange. */
  identityPassword?: string;
  user: UserRecord;
}

interface Seed {
  login: string;
  nickname: string;
  description: string;
  phone?: string;
}

// All of these people are invented.
const seeds: Seed[] = [
  { login: 'hanako', nickname: 'はなこ', description: '自宅と、共有された家が5つ' },
  { login: 'ichiro', nickname: 'いちろう', description: 'プロフィールがまだ' },
  {
    login: 'haruko',
    nickname: 'はるこ',
    description: '携帯電話番号の会員。共有された家が2つ',
    phone: '+819012345678',
  },
  { login: 'jiro', nickname: 'じろう', description: '共有された家だけで、まだ設置されていない' },
  { login: 'eiko', nickname: 'えいこ', description: 'プロフィール画面が別の形' },
  { login: 'midori', nickname: 'みどり', description: '初めての会員で、家がまだない' },
];

const toSub = (index: number) => `00000000-0000-4000-8000-00000000000${index + 1}`;

export const toAliasEmail = (phone: string) => `prod.user${phone}@${settings.aliasMailDomain}`;
export const toEmail = (name: string) => `${name}@${settings.mailDomain}`;

const toAccount = ({ login, nickname, phone }: Seed, index: number): Account => {
  const sub = toSub(index);
  return {
    sub,
    login,
    password: login,
    webViewId: `WV${login}0${index + 1}`,
    user: {
      sub,
      email: phone ? toAliasEmail(phone) : toEmail(login),
      email_verified: !phone,
      phone_number_verified: !!phone,
      ...(phone && { phone_number: phone }),
      nickname,
      customerId: `c000${index + 1}`,
      agreedTermsOfUse: null,
      groupIds: ['corvane_lumadex'],
      locationIds: [`location${index + 1}`],
      mobileInformations: [],
    },
  };
};

export const demoMembers = seeds.map(({ login, nickname, description }) => ({
  login,
  password: login,
  nickname,
  description,
}));

export const createAccounts = (): Record<string, Account> =>
  Object.fromEntries(seeds.map(toAccount).map((account) => [account.sub, account]));

export const subOf = (login: string) => toSub(seeds.findIndex((seed) => seed.login === login));

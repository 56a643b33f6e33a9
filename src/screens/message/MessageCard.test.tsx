import { screen } from '@testing-library/react-native';

import { mockDrTimelineMessages } from '@/examples/screens/messages';
import { withCloud } from '@/store/testing/signedIn';
import { mount } from '@/view/testing/mount';

import { MessageCard } from './MessageCard';
import { toMessageItem, type MessageContent } from './messageItems';

const member = withCloud();

const UPDATE = /最新のアプリに更新/;
const BROKEN = 'メッセージを正しく表示できませんでした。';

const news = toMessageItem(mockDrTimelineMessages[0], {}, {});

test.each<[string, string, MessageContent, string | RegExp, string]>([
  ['an unknown kind', 'dr', news.content!, UPDATE, 'はなこの家'],
  ['an unknown rule', 'rule', { templateId: 'new' }, UPDATE, 'はなこの家'],
  ['an unknown gas alarm', 'gasalarm', { templateId: 'new' }, UPDATE, 'はなこの家'],
  ['an unknown electricity alarm', 'elecalarm', {}, UPDATE, 'はなこの家'],
  ['an unreadable colour', 'rule', { templateId: 'kanni001', color: 'zzz' }, BROKEN, '?'],
  ['an unreadable colour of a timer', 'ecotimer', { color: 'zzz' }, BROKEN, '?'],
  ['a survey that asks nothing', 'survey', {}, BROKEN, '?'],
])('%s is told in place of the message', async (_, type, content, text, name) => {
  const quiet = jest.spyOn(console, 'error').mockImplementation();
  const store = await member.signIn('hanako');
  const item = {
    id: 'm',
    type,
    title: '玄関',
    siteName: 'はなこの家',
    senderName: '電力',
    content,
  };
  mount(<MessageCard messageItem={item} />, { store });
  expect(screen.getByText('メッセージを表示できません')).toBeTruthy();
  expect(screen.getByText(text)).toBeTruthy();
  expect(screen.getAllByText(name).length).toBeGreaterThan(0);
  expect(screen.queryByRole('button')).toBeNull();
  quiet.mockRestore();
});

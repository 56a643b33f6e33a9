import { fireEvent, screen } from '@testing-library/react-native';

import type { TimelineSurvey } from '@/api/timeline';
import { domain } from '@/store/domain';
import { withCloud } from '@/store/testing/signedIn';
import { mount } from '@/view/testing/mount';

import { Survey } from './Survey';

const member = withCloud();

test('keeps unsent answers when the card unmounts, and drops them at the sign-out', async () => {
  const store = await member.signIn('hanako');
  const surveys: TimelineSurvey[] = [
    { question: 'どうして？', answer: { type: 'text' } },
    { answer: { type: 'radio', items: [{ label: 'はい' }, { label: 'いいえ' }] } },
  ];
  const show = () => mount(<Survey timelineId="m" surveys={surveys} />, { store });
  const read = () => [
    screen.getByLabelText('どうして？').props.value,
    ...screen.getAllByRole('radio').map((choice) => choice.props.accessibilityState.checked),
  ];
  const first = show();
  fireEvent.changeText(screen.getByLabelText('どうして？'), 'なんとなく');
  fireEvent.press(screen.getByLabelText('はい'));
  first.unmount();
  const second = show();
  expect(read()).toEqual(['なんとなく', true, false]);
  second.unmount();
  store.dispatch(domain.actions.main.signOut.success({ result: undefined, navigation: undefined }));
  show();
  expect(read()).toEqual(['', false, false]);
});

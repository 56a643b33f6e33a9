import { StyleSheet, View } from 'react-native';

import { t, tAuth, type AuthTextKey, type TextKey } from '@/translations';
import type { ModalOptions } from '@/view/components/Dialog';
import { Paragraph } from '@/view/components/typography';
import { margin } from '@/view/sizes';
import { lightTheme } from '@/view/theme';

type Close = () => void;

export const toInputRequiredModal = (field: TextKey, onClose: Close): ModalOptions => ({
  visible: true,
  type: 'error',
  title: `${t(field)} ${t('Not set')}`,
  content: t('Please fill in the required fields.', { field: t(field) }),
  onClose,
});

export const toAddressCheckModal = (onClose: Close): ModalOptions => ({
  visible: true,
  type: 'error',
  title: t('Zip code Error'),
  content: t(
    'After entering the zip code, please press the confirm button to select the target address.',
  ),
  onClose,
});

export const toSaveFailureModal = (onClose: Close): ModalOptions => ({
  visible: true,
  type: 'error',
  title: t('Membership Registration failure'),
  content: t(
    'Failed to register as a new member. Sorry to trouble you, but please push confirmation and try again.',
  ),
  onClose,
});

export const toProfileSettingHelpModal = (onClose: Close): ModalOptions => ({
  visible: true,
  title: tAuth('About Profile Setting'),
  renderContent: () => <ProfileSettingHelp />,
  onClose,
});

const sections: readonly (readonly [title: AuthTextKey, text: AuthTextKey])[] = [
  ['Profile Photo', 'The set photo is displayed on the home screen.'],
  [
    'Nickname',
    'It will be the nickname displayed when using Orvel. ※ It is a required input field.',
  ],
  ['birthMonth', 'Please enter the date of birth. This is a required item.'],
  ['gender', 'Please enter your gender. This item is required to be entered.'],
  ['occupation', 'Please enter your occupation.'],
  [
    'Postal Code',
    'You can check the temperature and humidity of the target area, and environmental information such as PM2.5.',
  ],
  ['housingForm', 'Please enter the type of residence.'],
  ['householdType', 'Please enter the householdType.'],
];

const { text } = lightTheme.colors;

const ProfileSettingHelp = () => (
  <View>
    <Paragraph color={text} style={styles.text}>
      {tAuth('Optimal information will be provided based on the settings you have made.')}
    </Paragraph>
    {sections.map(([title, content]) => (
      <View key={title} style={styles.text}>
        <Paragraph bold color={text}>
          {tAuth(title)}
        </Paragraph>
        <Paragraph color={text}>{tAuth(content)}</Paragraph>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({ text: { marginBottom: margin.vertical.lg } });

import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { t } from '@/translations';
import {
  ActiveButton,
  Caption,
  Input,
  Paragraph,
  UnderlineLinkedText,
} from '@/view/components/uiComponents';
import { useDialogs } from '@/view/screen/useDialogs';
import { borderWidth, height, margin, padding, smallestTarget } from '@/view/sizes';
import { useTheme } from '@/view/theme';
import { useIsLargePrint } from '@/view/useFontScale';

import { getWatchedAddress } from './getWatchedAddress';
import type { MailAddresses } from './useMailAddresses';
import { useWeblink } from './useWeblink';

interface Props {
  mail: MailAddresses;
}

const LONGEST = 50;

/** The receivers of the notifications, and the watched address. */
export const MailAddressSection = ({ mail }: Props) => {
  const { colors } = useTheme();
  const open = useWeblink();
  const { confirm } = useDialogs();
  const watchedAddress = useSelector(getWatchedAddress);

  const remove = async (position: number) => {
    const isSure = await confirm({
      type: 'alert',
      title: t('Input confirm'),
      content: t('Delete the registered email address. Are you really sure?'),
      confirmLabel: t('Delete'),
      isDestructive: true,
    });
    if (isSure) mail.remove(position);
  };

  return (
    <View style={styles.column}>
      <Paragraph>
        {t('Please register the e-mail address of the notification destination.')}
      </Paragraph>
      <NewAddress mail={mail} />
      {mail.addresses.length ? (
        <View>
          <Paragraph bold accessibilityRole="header">
            {t('Registered email address')}
          </Paragraph>
          {mail.addresses.map(({ address }, index) => (
            <View key={address} style={[styles.entry, { borderBottomColor: colors.border }]}>
              <Paragraph style={styles.text}>{address}</Paragraph>
              <ActiveButton
                outlined
                label={t('Cancellation')}
                accessibilityLabel={`${address} ${t('Cancellation')}`}
                textComponent={Caption}
                height={smallestTarget}
                onPress={() => void remove(index)}
              />
            </View>
          ))}
        </View>
      ) : null}
      <View>
        <Caption color={colors.caption}>
          {t('We will notify you of the service to the registered notification email address.')}
        </Caption>
        <Caption color={colors.caption}>
          {t(
            'We recommend that you explain this service to the notification e-mail address in advance.',
          )}
        </Caption>
      </View>
      <View>
        <UnderlineLinkedText onPress={() => open('MIMAMORI_DETAIL_SCREEN')}>
          {t('Please check here for details of this service.')}
        </UnderlineLinkedText>
        <UnderlineLinkedText onPress={() => open('MIMAMORI_FAQ_SCREEN')}>
          {t('If you have any questions about this service, please check the FAQ.')}
        </UnderlineLinkedText>
      </View>
      {watchedAddress ? (
        <View>
          <Paragraph bold accessibilityRole="header">
            {t('Address of the user (the person being watched over)')}
          </Paragraph>
          <Paragraph numberOfLines={2}>{watchedAddress}</Paragraph>
        </View>
      ) : null}
    </View>
  );
};

/** The field for a new email address. A rejected address stays in the field. */
const NewAddress = ({ mail: { text, isFull, setText, register } }: Props) => {
  const isLarge = useIsLargePrint();
  return (
    <View>
      <Paragraph bold accessibilityRole="header" style={styles.label}>
        {t('e-mail address of the notification destination')}
      </Paragraph>
      <View style={!isLarge && styles.row}>
        <Input
          accessibilityLabel={t('e-mail address of the notification destination')}
          placeholder={t('mail address input example')}
          value={text}
          onChangeText={setText}
          editable={!isFull}
          maxLength={LONGEST}
          keyboardType="email-address"
          autoCapitalize="none"
          autoCorrect={false}
          returnKeyType="done"
          containerStyle={isLarge ? styles.label : styles.input}
        />
        <ActiveButton
          outlined
          label={t('Register')}
          disabled={isFull}
          height={height.input}
          onPress={register}
        />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  column: {
    gap: margin.vertical.lg,
    paddingBottom: padding.vertical.xl,
    paddingHorizontal: padding.horizontal.lg,
  },
  label: { marginBottom: margin.vertical.md },
  row: { flexDirection: 'row', gap: margin.horizontal.md },
  input: { flex: 1, marginBottom: 0 },
  entry: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: margin.horizontal.md,
    paddingVertical: padding.vertical.sm,
    borderBottomWidth: borderWidth.default,
  },
  // Breaks a long address, to leave room for the button.
  text: { flex: 1, minWidth: 0 },
});

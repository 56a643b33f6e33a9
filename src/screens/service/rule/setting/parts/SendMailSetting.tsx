import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { core } from '@/store/core';
import { domain } from '@/store/domain';
import { useAppDispatch } from '@/store/hooks';
import { t, type TextKey } from '@/translations';
import { CheckboxText } from '@/view/components/formComponents';
import {
  Caption,
  Divider,
  oneLine,
  Paragraph,
  UnderlineLinkedText,
} from '@/view/components/uiComponents';
import { useDialogs } from '@/view/screen/useDialogs';
import { useSend } from '@/view/screen/useSend';
import { margin } from '@/view/sizes';

import { getSendMailMembers } from '../../selectors';

interface Props {
  mail: boolean;
  /** Other receivers, which are set up elsewhere. */
  mailToItems?: readonly { label?: string }[] | null;
  onChangeValue: (mail: boolean) => void;
}

/** Turns a service's emails on or off, and lists the receivers. */
export const SendMailSetting = ({ mail, mailToItems, onChangeValue }: Props) => {
  const dispatch = useAppDispatch();
  const siteId = useSelector(core.selectors.site.getSelectedSiteId) ?? '';
  const { choose } = useDialogs();
  const open = async () => {
    const chosen = await choose({
      title: t('Email notification settings'),
      start: mail,
      renderChoice: (isOn, change) => (
        <View style={styles.column}>
          <CheckboxText checked={isOn} label={t('Notify all')} onPress={() => change(!isOn)} />
          <Receivers mailToItems={mailToItems ?? []} />
        </View>
      ),
    });
    if (chosen !== undefined) onChangeValue(chosen);
  };
  const { send } = useSend({
    send: () => dispatch(domain.actions.sharedSite.members.fetchShareSites.request({ siteId })),
    done: open,
    // Shows the stored members after a failure.
    failed: open,
  });
  return (
    <UnderlineLinkedText onPress={() => send()}>
      {t('Settings for receiving notifications by email')}
    </UnderlineLinkedText>
  );
};

const Receivers = ({ mailToItems }: { mailToItems: readonly { label?: string }[] }) => {
  const { email } = useSelector(core.selectors.user.getUser);
  const members = useSelector(getSendMailMembers);
  return (
    <>
      <Paragraph {...oneLine}>{email}</Paragraph>
      {members.length ? (
        <Group title="Share destination" lines={members.map((member) => member.email)} />
      ) : null}
      {mailToItems.length ? (
        <>
          <Divider />
          <Group
            title="Destinations sent at the same time"
            lines={mailToItems.map(({ label = '' }) => label)}
          />
        </>
      ) : null}
    </>
  );
};

const Group = ({ title, lines }: { title: TextKey; lines: readonly string[] }) => (
  <View>
    <Caption bold>{`<${t(title)}>`}</Caption>
    {lines.map((line, index) => (
      <Paragraph key={index} {...oneLine}>
        {line}
      </Paragraph>
    ))}
  </View>
);

const styles = StyleSheet.create({ column: { gap: margin.vertical.md } });

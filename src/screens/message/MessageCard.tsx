import { memo, type ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';

import { svgIcons } from '@/assets/icons';
import { DOMAIN_CONSTANT } from '@/store/domain/constant';
import { t } from '@/translations';
import { ErrorBoundary } from '@/view/components/withErrorBoundary';
import { borderWidth } from '@/view/sizes';
import { useTheme } from '@/view/theme';

import { ElecAlarmMessage, GasAlarmMessage, RuleMessage } from './cards/AlarmMessage';
import {
  DefaultMessage,
  EcoTimerMessage,
  PlainMessage,
  PointMessage,
  SurveyMessage,
  type CardProps,
} from './cards/standardMessages';
import {
  existsElecAlarmMessageType,
  existsGasAlarmMessageType,
  existsMessageType,
  existsRuleMessageType,
} from './kinds';
import type { MessageItem } from './messageItems';

const { TYPE } = DOMAIN_CONSTANT.TIMELINE;

const cards: Partial<Record<string, ComponentType<CardProps>>> = {
  [TYPE.PLAIN]: PlainMessage,
  [TYPE.SURVEY]: SurveyMessage,
  [TYPE.RULE]: RuleMessage,
  [TYPE.GAS_ALARM]: GasAlarmMessage,
  [TYPE.ELEC_ALARM]: ElecAlarmMessage,
  [TYPE.ECO_TIMER]: EcoTimerMessage,
  [TYPE.POINT]: PointMessage,
};

/** An alarm names its template. The app may be too old to know it. */
const templateChecks: Partial<Record<string, (templateId?: string) => boolean>> = {
  [TYPE.RULE]: existsRuleMessageType,
  [TYPE.GAS_ALARM]: existsGasAlarmMessageType,
  [TYPE.ELEC_ALARM]: existsElecAlarmMessageType,
};

/** Returns an error under the same name, for a message that this version can't show. */
const toErrorItem = (item: MessageItem, alarmColor: string): MessageItem => {
  const { type, displayedAtHuman } = item;
  const name = item.siteName || item.senderName;
  const picture = item.siteImage?.uri ? item.siteImage : item.senderImage;
  const isKnown = existsMessageType(type);
  return {
    siteName: name,
    senderName: name,
    siteImage: picture,
    senderImage: picture,
    displayedAtHuman,
    type: isKnown ? type : 'error',
    title: t('Message error'),
    titleIcon: isKnown ? undefined : svgIcons.plain,
    content: {
      ...(isKnown && { color: alarmColor }),
      message: t(
        'The message could not be displayed. If you are not using the latest app, please check again after updating to the latest app.',
      ),
    },
    hasError: true,
  };
};

/** One message of the list. An error in it doesn't affect the others. */
export const MessageCard = memo(({ messageItem, bust }: CardProps) => {
  const { colors } = useTheme();
  const { type, content } = messageItem;
  const canShow = templateChecks[type]?.(content?.templateId) ?? existsMessageType(type);
  const item = !content || canShow ? messageItem : toErrorItem(messageItem, colors.status.alarm);
  const Card = cards[type] ?? PlainMessage;
  return (
    <View style={[styles.row, { borderColor: colors.border, backgroundColor: colors.surface }]}>
      <ErrorBoundary shownItem={messageItem} fallback={<UnreadableMessage />}>
        {content ? <Card messageItem={item} bust={bust} /> : <UnreadableMessage />}
      </ErrorBoundary>
    </View>
  );
});
MessageCard.displayName = 'MessageCard';

const UnreadableMessage = () => (
  <DefaultMessage
    messageItem={{
      type: 'error',
      title: t('Message error'),
      titleIcon: svgIcons.plain,
      senderName: '?',
      displayedAtHuman: '?',
      content: { message: t('The message could not be displayed properly.') },
      hasError: true,
    }}
  />
);

const styles = StyleSheet.create({ row: { borderBottomWidth: borderWidth.default } });

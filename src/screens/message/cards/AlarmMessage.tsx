import { useConfirmedOperation } from '@/screens/common/useConfirmedOperation';
import { ActionButton } from '@/view/components/uiComponents';

import { toDialogContent, toTitleIcon } from '../kinds';
import type { MessageItem } from '../messageItems';
import { Link } from '../parts/Link';
import { MessageFrame } from '../parts/MessageFrame';
import { RuleText } from '../parts/texts';
import { RuleGraph } from './RuleGraph';
import { RuleTable } from './RuleTable';

interface Props {
  messageItem: MessageItem;
}

/** A message about an event that the home's sensors have detected. */
export const RuleMessage = ({ messageItem }: Props) => {
  const { siteName, siteImage, content } = messageItem;
  return (
    <Alarm
      messageItem={messageItem}
      senderName={siteName}
      image={siteImage}
      textColor={content?.color}
    />
  );
};

export const GasAlarmMessage = RuleMessage;

/** A message about unusual use of electricity. */
export const ElecAlarmMessage = ({ messageItem }: Props) => {
  const { senderName, senderImage } = messageItem;
  return <Alarm messageItem={messageItem} senderName={senderName} image={senderImage} hasLinks />;
};

interface AlarmProps extends Props {
  senderName?: string;
  image?: { uri?: string };
  textColor?: string;
  hasLinks?: boolean;
}

const Alarm = ({ messageItem, senderName, image, textColor, hasLinks }: AlarmProps) => {
  const { type, title, titleIcon, displayedAtHuman, messageId, content = {} } = messageItem;
  const { color, message, messageSub, graph, table, links, buttons = [] } = content;
  const icon = titleIcon ?? toTitleIcon(type, content);
  const toOperation = useConfirmedOperation(toDialogContent(messageId));
  return (
    <MessageFrame
      title={title}
      icon={icon}
      senderName={senderName}
      image={image}
      tint={color ?? '#000000'}
      timeLabel={displayedAtHuman}
      below={
        <ActionButton
          buttonDatas={buttons.map((button) => ({ button, onPress: toOperation(button.label) }))}
        />
      }
    >
      <RuleText color={textColor} message={message} messageSub={messageSub} />
      <RuleGraph graph={graph} icon={icon} color={color} />
      <RuleTable table={table} color={color} />
      {hasLinks ? <Link messageItem={messageItem} links={links} /> : null}
    </MessageFrame>
  );
};

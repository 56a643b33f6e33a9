import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { DOMAIN_CONSTANT } from '@/store/domain/constant';
import { t } from '@/translations';
import { useThemedColor } from '@/view/components/charts';
import { Caption, Paragraph, Subheading, Touchable } from '@/view/components/uiComponents';
import { smallestTarget } from '@/view/sizes';
import { useTheme } from '@/view/theme';

/** In characters. The rest is hidden at first. */
const LENGTH = 100;

/** Returns the beginning of a long text, without half an emoji at its end. */
export const truncateMessage = (text: string) =>
  `${text.slice(0, LENGTH).replace(/[\uD800-\uDBFF]$/, '')}...`;

interface Props {
  type: string;
  message?: string;
  hasError?: boolean;
}

/** The text of a message. A long one is cut, with a button that shows the rest. */
export const Text = ({ type, message, hasError = false }: Props) => {
  const { colors } = useTheme();
  const [isMore, setIsMore] = useState(() => !hasError && (message?.length ?? 0) > LENGTH);
  if (type === DOMAIN_CONSTANT.TIMELINE.TYPE.RULE || !message) return null;
  return (
    <View>
      <Paragraph>{isMore ? truncateMessage(message) : message}</Paragraph>
      {isMore ? (
        <Touchable style={styles.more} onPress={() => setIsMore(false)}>
          <Paragraph bold numberOfLines={1} color={colors.primary}>
            {t('Show more')}
          </Paragraph>
        </Touchable>
      ) : null}
    </View>
  );
};

interface RuleTextProps {
  color?: string;
  message?: string;
  messageSub?: string;
}

/** The text about a sensor's event, in the colour of its state. */
export const RuleText = ({ color, message, messageSub }: RuleTextProps) => {
  const toShade = useThemedColor();
  if (!message) return null;
  return (
    <View>
      <Subheading color={toShade(color)}>{message}</Subheading>
      {messageSub ? <Caption>{messageSub}</Caption> : null}
    </View>
  );
};

const styles = StyleSheet.create({
  more: { minHeight: smallestTarget, justifyContent: 'center', alignSelf: 'flex-start' },
});

import { StyleSheet, View } from 'react-native';

import {
  ActiveButton,
  Card,
  Paragraph,
  SvgUri,
  Title,
  oneLine,
} from '@/view/components/uiComponents';
import { iconSize, margin, padding, smallestTarget, wd } from '@/view/sizes';
import { useTheme } from '@/view/theme';
import { useIsLargePrint } from '@/view/useFontScale';

interface Props {
  icon?: string;
  title: string;
  description: string;
  buttonLabel: string;
  disabled?: boolean;
  onPress: () => unknown;
}

/** A service that can be added. */
export const ServiceCard = ({
  icon,
  title,
  description,
  buttonLabel,
  disabled,
  onPress,
}: Props) => {
  const { colors } = useTheme();
  const isLarge = useIsLargePrint();
  const button = (
    <ActiveButton
      label={buttonLabel}
      accessibilityLabel={`${title} ${buttonLabel}`}
      disabled={disabled}
      height={smallestTarget}
      style={styles.button}
      onPress={onPress}
    />
  );
  return (
    <Card innerContainerStyle={styles.card}>
      <View style={styles.head}>
        {icon ? (
          <SvgUri svgXmlData={icon} width={iconSize.md} height={iconSize.md} fill={colors.text} />
        ) : null}
        <Title bold {...oneLine} style={styles.name}>
          {title}
        </Title>
        {isLarge ? null : button}
      </View>
      <Paragraph>{description}</Paragraph>
      {isLarge ? button : null}
    </Card>
  );
};

const styles = StyleSheet.create({
  card: { padding: padding.horizontal.lg, gap: margin.vertical.md },
  head: { flexDirection: 'row', alignItems: 'center', gap: margin.horizontal.md },
  name: { flex: 1 },
  button: { alignSelf: 'flex-end', minWidth: wd(96) },
});

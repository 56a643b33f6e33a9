import { StyleSheet, View } from 'react-native';

import {
  CardFigure,
  CardName,
  CardNote,
  CardState,
  HomeCardFrame,
} from '@/screens/common/HomeCardFrame';
import { numberFormat } from '@/translations';
import { SvgUri } from '@/view/components/uiComponents';
import { iconSize } from '@/view/sizes';
import { useTheme } from '@/view/theme';

/** A sensor service, as its home card shows it. */
export interface RuleItem {
  id: string;
  type: string;
  ruleId: string;
  templateId?: string;
  name?: string;
  color?: string;
  icon?: string;
  content?: string | (string | number)[];
  timestamp?: string;
}

const RuleCard = ({ item }: { item: RuleItem }) => {
  const { colors } = useTheme();
  const { name, color, icon, content, timestamp } = item;
  return (
    <HomeCardFrame color={color}>
      <CardName>{name}</CardName>
      <View style={styles.middle}>
        {icon ? (
          <SvgUri svgXmlData={icon} height={iconSize.serviceCard} fill={colors.text} />
        ) : null}
      </View>
      <CardState color={color}>{String(content ?? '')}</CardState>
      <CardNote>{timestamp}</CardNote>
    </HomeCardFrame>
  );
};

/** The CO2 concentration in a room, and what to do. */
export const Ventilation = ({ item }: { item: RuleItem }) => {
  const { dark, colors } = useTheme();
  const { name, color, content, timestamp } = item;
  const [value, state] = Array.isArray(content) ? content : [];
  return (
    <HomeCardFrame color={color}>
      <CardName>{name}</CardName>
      <View style={styles.middle}>
        {value ? <CardFigure {...toReading(value)} color={dark ? colors.text : color} /> : null}
      </View>
      {state ? <CardState color={color}>{state}</CardState> : null}
      <CardNote>{timestamp}</CardNote>
    </HomeCardFrame>
  );
};

/** A number is a concentration in ppm. A text is shown as it is. */
const toReading = (value: string | number) =>
  typeof value === 'number' ? { value: numberFormat(value).format(), unit: 'ppm' } : { value };

export default RuleCard;

const styles = StyleSheet.create({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});

import { StyleSheet, View } from 'react-native';

import { svgIcons } from '@/assets/icons';
import { t } from '@/translations';
import { Caption, SvgUri, Title } from '@/view/components/uiComponents';
import { iconSize, margin } from '@/view/sizes';
import { useTheme } from '@/view/theme';

import { toOnOffText } from '../reportedValues';

const { floor, heating } = iconSize.floorHeating;

export const FloorAirStatus = ({ isTurnedOn }: { isTurnedOn?: boolean }) => {
  const { colors } = useTheme();
  const color = isTurnedOn ? colors.primary : colors.disabled;
  return (
    <View style={styles.block}>
      <Caption color={colors.caption}>{t('Target status', { target: 'Floor heating' })}</Caption>
      <View style={styles.picture}>
        <View style={styles.heat}>
          {isTurnedOn ? <SvgUri svgXmlData={svgIcons.heating} {...heating} fill={color} /> : null}
        </View>
        <SvgUri svgXmlData={svgIcons.floor} {...floor} fill={color} />
      </View>
      <Title bold color={isTurnedOn ? color : colors.caption}>
        {toOnOffText(isTurnedOn)}
      </Title>
    </View>
  );
};

const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: margin.vertical.sm },
  picture: { alignItems: 'center' },
  heat: { height: heating.height },
});

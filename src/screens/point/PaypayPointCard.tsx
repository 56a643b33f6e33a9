import { StyleSheet, View } from 'react-native';

import { svgIcons } from '@/assets/icons';
import { NavigationService } from '@/platform/navigation';
import { DetailButton } from '@/screens/common/DetailButton';
import { CardName, HomeCardFrame } from '@/screens/common/HomeCardFrame';
import type { PointRecord } from '@/store/domain/service/point/module';
import { t } from '@/translations';
import { calcRemainingPoint, parseBillForJP } from '@/utils/points';
import { useSiteAuthorization } from '@/view/components/hocComponents';
import { Caption, SvgUri, tabular, Title } from '@/view/components/uiComponents';
import { iconSize, margin, wd } from '@/view/sizes';
import { useTheme } from '@/view/theme';

import { ProgressBarGraph } from './ProgressBarGraph';

const INITIAL_POINT = 0;
const NEED_POINT = 100;

/** How far it is to the next gift card. */
export const PaypayPointCard = ({ item }: { item: { point: PointRecord } }) => {
  const { colors } = useTheme();
  const { siteAuthorization } = useSiteAuthorization();
  const { name, point = 0 } = item.point;
  return (
    <HomeCardFrame color={colors.primary}>
      <CardName>{name}</CardName>
      <View style={styles.progress}>
        <View style={styles.row}>
          <SvgUri svgXmlData={svgIcons.paypay} width={iconSize.xs} height={iconSize.xs} />
          <Caption numberOfLines={1} style={styles.label}>
            {t('Until acquisition')}
          </Caption>
          <Title bold numberOfLines={1} style={tabular}>
            {parseBillForJP(calcRemainingPoint({ need: NEED_POINT, have: point }))}
            <Caption bold>{t('Point unit')}</Caption>
          </Title>
        </View>
        <ProgressBarGraph
          point={point}
          min={INITIAL_POINT}
          max={NEED_POINT}
          interval={10}
          activeColor={colors.primary}
        />
      </View>
      <DetailButton
        name={name}
        disabled={!siteAuthorization.update}
        onPress={() => NavigationService.navigate('Point_Detail')}
      />
    </HomeCardFrame>
  );
};

const styles = StyleSheet.create({
  progress: { gap: margin.vertical.xs },
  row: { flexDirection: 'row', alignItems: 'center', gap: wd(4) },
  label: { flex: 1 },
});

import { ScrollView, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { svgIcons, type IconKey } from '@/assets/icons';
import { NavigationService } from '@/platform/navigation';
import type { RouteParams, ScreenProps } from '@/platform/navigation/routes';
import { domain } from '@/store/domain';
import { useAppDispatch } from '@/store/hooks';
import {
  Caption,
  H1,
  List,
  oneLine,
  Paragraph,
  SvgUri,
  tabular,
  ThemeView,
  Touchable,
} from '@/view/components/uiComponents';
import { useLoad } from '@/view/screen/useLoad';
import { hd, hp, iconContainerSize, iconSize, margin, padding } from '@/view/sizes';
import { useTheme } from '@/view/theme';

import { findCoinPicture } from './coinPictures';
import { selectBallanceMap } from './selectors';

const { fetchWallet } = domain.actions.appService.sampleWallet.wallet;

/** The value of a wallet, and its coins. */
export const SampleWalletDetail = ({ route }: ScreenProps<RouteParams['SampleWallet_Detail']>) => {
  const dispatch = useAppDispatch();
  const { colors } = useTheme();
  const { total, cash, ...coins } = useSelector(selectBallanceMap);
  const item = route.params?.item;
  const walletId = item?.walletId;
  useLoad(() => void dispatch(fetchWallet({ walletId })), {
    dataKey: walletId,
    reloadOnFocus: true,
  });

  const onWithdrawPress = () => NavigationService.navigate('SampleWallet_Withdraw', { item });
  const onDepositPress = () => NavigationService.navigate('SampleWallet_Deposit', { item });
  return (
    <ThemeView backgroundColor={colors.surface}>
      <ScrollView tabIndex={0}>
        <View style={[styles.head, { backgroundColor: colors.primary }]}>
          <View>
            <H1 bold center {...oneLine} color={colors.onPrimary} style={tabular}>
              {`${total?.ballance ?? 0} USD`}
            </H1>
            <Paragraph center color={colors.onPrimary} style={tabular}>
              {`Cash: ${cash?.ballance ?? 0} USD`}
            </Paragraph>
          </View>
          <View style={styles.buttons}>
            <RoundButton label="Withdraw" icon="ok" onPress={onWithdrawPress} />
            <RoundButton label="Deposit" icon="alert" onPress={onDepositPress} />
          </View>
        </View>
        <List.Section>
          {Object.entries(coins).map(([id, coin]) => (
            <List.Item
              key={id}
              title={id.charAt(0).toUpperCase() + id.slice(1)}
              textProps={oneLine}
              description={`${coin.price} USD`}
              left={<CoinPicture id={id} />}
              right={
                <View style={styles.amount}>
                  <Paragraph bold style={tabular}>
                    {`${coin.value} ${coin.symbol?.toUpperCase()}`}
                  </Paragraph>
                  <Caption color={colors.caption} style={tabular}>
                    {`≈ ${coin.ballance} USD`}
                  </Caption>
                </View>
              }
            />
          ))}
        </List.Section>
      </ScrollView>
    </ThemeView>
  );
};

const CoinPicture = ({ id }: { id: string }) => {
  const picture = findCoinPicture(id);
  return picture ? <SvgUri svgXmlData={picture} width={iconSize.xl} height={iconSize.xl} /> : null;
};

interface ButtonProps {
  label: string;
  icon: IconKey;
  onPress: () => unknown;
}

const RoundButton = ({ label, icon, onPress }: ButtonProps) => {
  const { colors } = useTheme();
  return (
    <Touchable onPress={onPress} style={styles.button}>
      <View style={[styles.circle, { backgroundColor: colors.surface }]}>
        <SvgUri svgXmlData={svgIcons[icon]} width={iconSize.sm} height={iconSize.sm} />
      </View>
      <Caption bold center color={colors.onPrimary}>
        {label}
      </Caption>
    </Touchable>
  );
};

const styles = StyleSheet.create({
  head: {
    minHeight: hp(30),
    justifyContent: 'space-between',
    gap: margin.vertical.md,
    paddingTop: padding.vertical.xl,
    paddingBottom: padding.vertical.lg,
    paddingHorizontal: padding.horizontal.lg,
  },
  buttons: { flexDirection: 'row', justifyContent: 'center', gap: margin.horizontal.xl },
  button: { alignItems: 'center', gap: hd(4) },
  circle: {
    width: iconContainerSize.md,
    height: iconContainerSize.md,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: iconContainerSize.md / 2,
  },
  amount: { alignItems: 'flex-end' },
});

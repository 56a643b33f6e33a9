import { StyleSheet, View } from 'react-native';

import type { IconKey } from '@/assets/icons';
import { NavigationService } from '@/platform/navigation';
import type { CardRenderer } from '@/screens/common/cardRenderer';
import { DetailButton } from '@/screens/common/DetailButton';
import { CardName, HomeCardFrame } from '@/screens/common/HomeCardFrame';
import type { HomeCard } from '@/store/domain/service/homeCard';
import { Icon, oneLine } from '@/view/components/uiComponents';
import { iconSize } from '@/view/sizes';
import { useTheme } from '@/view/theme';

export interface ApplianceItem extends HomeCard {
  type: string;
  name?: string;
  /** The part of the machine, such as "bath", if the machine has several cards. */
  kind?: string;
}

type Detail = 'Noritz_Detail' | 'Purpose_Detail' | 'SonyMFL_Detail';

interface Props {
  item: ApplianceItem;
  icon: IconKey;
  route: Detail;
}

/** Opens the screen of a machine. The machine's state is loaded only there. */
const ApplianceCard = ({ item, icon, route }: Props) => {
  const { colors } = useTheme();
  return (
    <HomeCardFrame color={colors.primary}>
      <CardName {...oneLine}>{item.name}</CardName>
      <View style={styles.middle}>
        <Icon name={icon} size={iconSize.serviceCard} />
      </View>
      <DetailButton
        name={item.name}
        onPress={() => NavigationService.navigate(route, { type: item.type, item })}
      />
    </HomeCardFrame>
  );
};

/** Returns the renderer for the cards of one maker's machines. */
export const toApplianceCard = (
  route: Detail,
  toIcon: (item: ApplianceItem) => IconKey,
): CardRenderer<ApplianceItem> => ({
  Card: ({ item }) => <ApplianceCard item={item} icon={toIcon(item)} route={route} />,
});

const styles = StyleSheet.create({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});

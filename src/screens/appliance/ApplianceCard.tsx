import { StyleSheet, View } from 'react-native';

import type { IconKey } from '@/assets/icons';
import { NavigationService } from '@/platform/navigation';
import type { HomeCard } from '@/screens/common/cardRenderer';
import { DetailButton } from '@/screens/common/DetailButton';
import { CardName, HomeCardFrame } from '@/screens/common/HomeCardFrame';
import { Icon, oneLine } from '@/view/components/uiComponents';
import { iconSize } from '@/view/sizes';
import { useTheme } from '@/view/theme';

export interface ApplianceItem extends HomeCard {
  type: string;
  name?: string;
  /** What of the machine it is about, where one has several cards. */
  kind?: string;
}

interface Props {
  item: ApplianceItem;
  icon: IconKey;
  route: 'Noritz_Detail' | 'Purpose_Detail' | 'SonyMFL_Detail';
}

/** The way to a machine. How it stands is asked only there. */
export const ApplianceCard = ({ item, icon, route }: Props) => {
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

const styles = StyleSheet.create({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});

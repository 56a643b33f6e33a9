import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { svgIcons, type IconKey } from '@/assets/icons';
import { CardGrid, type GridCardProps } from '@/view/components/CardGrid';
import { ChangeGroup } from '@/view/components/ChangeGroup';
import { Caption, H2, H6, SvgUri } from '@/view/components/uiComponents';
import { palette } from '@/view/palette';
import { borderWidth, height, iconSize, margin, padding, radius } from '@/view/sizes';
import { useTheme } from '@/view/theme';

import { long } from './sampleTexts';
import { Specimen } from './Specimen';

const cards = [
  { name: '玄関の防犯', icon: 'security', state: '閉まっています', color: palette.comfort },
  { name: '実家の見守り', icon: 'life', state: '6時間動きなし', color: palette.warning },
  { name: long.name, icon: 'heatstroke', state: '厳重警戒', color: palette.sWarning },
  { name: 'お風呂', icon: 'heatshock', state: '注意', color: palette.caution },
  { name: '貴重品', icon: 'valuables', state: '動きました', color: palette.alarm },
] as const satisfies { name: string; icon: IconKey; state: string; color: string }[];

export const Cards = () => {
  const { colors } = useTheme();
  const [opened, setOpened] = useState('カードを押してください');
  return (
    <>
      <Specimen name="CardGrid" ground={colors.background}>
        <CardGrid itemsPerRow={2} itemHeight={height.serviceCard + 2 * margin.vertical.card}>
          {cards.map((item) => (
            <Card key={item.name} item={item} onTap={() => setOpened(item.name)} />
          ))}
        </CardGrid>
        <Caption center>{opened}</Caption>
      </Specimen>
      <Specimen name="ChangeGroup">
        <ChangeGroup>
          <H2 bold center color={colors.primary}>
            7,673円
          </H2>
          <H2 bold center color={colors.primary}>
            286kWh
          </H2>
        </ChangeGroup>
      </Specimen>
    </>
  );
};

const Card = ({ item }: GridCardProps & { item: (typeof cards)[number] }) => {
  const { colors, dark } = useTheme();
  return (
    <View style={[styles.card, { backgroundColor: colors.surface, borderColor: item.color }]}>
      <Caption center numberOfLines={1}>
        {item.name}
      </Caption>
      <SvgUri
        svgXmlData={svgIcons[item.icon]}
        width={iconSize.serviceCard}
        height={iconSize.serviceCard}
        fill={colors.text}
      />
      <H6 bold center numberOfLines={1} color={dark ? colors.text : item.color}>
        {item.state}
      </H6>
    </View>
  );
};

const styles = StyleSheet.create({
  card: {
    height: height.serviceCard,
    marginHorizontal: margin.horizontal.card,
    padding: padding.vertical.md,
    alignItems: 'center',
    justifyContent: 'space-between',
    borderWidth: borderWidth.bold,
    borderRadius: radius.default,
  },
});

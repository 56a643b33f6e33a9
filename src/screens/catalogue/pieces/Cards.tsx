import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { svgIcons, type IconKey } from '@/assets/icons';
import sensorPicture from '@/assets/images/device/product_sensor_package.svg';
import { CardGrid, type GridCardProps } from '@/view/components/CardGrid';
import { ChangeGroup } from '@/view/components/ChangeGroup';
import {
  BackDrop,
  Caption,
  Card,
  defaultStyle,
  Divider,
  H2,
  H6,
  Paragraph,
  ScaledImage,
  SvgUri,
} from '@/view/components/uiComponents';
import { palette } from '@/view/palette';
import { borderWidth, height, iconSize, margin, padding } from '@/view/sizes';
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
            <HomeCard key={item.name} item={item} onTap={() => setOpened(item.name)} />
          ))}
        </CardGrid>
        <Caption center>{opened}</Caption>
      </Specimen>
      <Specimen name="Card, Divider, BackDrop" ground={colors.background}>
        <Card style={defaultStyle.card} onPress={() => setOpened('')}>
          <Card.Content>
            <Paragraph>{long.choice}</Paragraph>
          </Card.Content>
          <Divider />
          <Card.Actions>
            <Caption color={colors.caption}>12月22日 18:40</Caption>
          </Card.Actions>
        </Card>
        <HomeCard isResting item={cards[0]} />
      </Specimen>
      <Specimen name="ScaledImage">
        <ScaledImage source={sensorPicture} />
        <ScaledImage source="broken" fallback={<Caption center>春の節電</Caption>} />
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

type HomeCardProps = GridCardProps & { item: (typeof cards)[number]; isResting?: boolean };

const HomeCard = ({ item, isResting }: HomeCardProps) => {
  const { colors, dark } = useTheme();
  return (
    <Card
      style={[defaultStyle.card, styles.card, { borderColor: item.color }]}
      innerContainerStyle={styles.inner}
    >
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
      {isResting ? <BackDrop /> : null}
    </Card>
  );
};

const styles = StyleSheet.create({
  card: { height: height.serviceCard, borderWidth: borderWidth.bold },
  inner: {
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: padding.vertical.md,
  },
});

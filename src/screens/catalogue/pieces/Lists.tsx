import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { svgIcons } from '@/assets/icons';
import { Appbar, Badge, Icon, List, Paragraph, Switch } from '@/view/components/uiComponents';
import { iconSize, margin, padding } from '@/view/sizes';
import { useTheme } from '@/view/theme';

import { long } from './sampleTexts';
import { Specimen } from './Specimen';

const doNothing = () => {};

export const Lists = () => {
  const { colors } = useTheme();
  const [isOn, setIsOn] = useState(true);
  const forward = <Icon name="arrowRight" size={iconSize.pulldown} color={colors.caption} />;
  return (
    <>
      <Specimen name="List">
        <List.Section style={styles.edge}>
          <List.Item
            title="玄関のセンサー"
            description="電池が残りわずかです"
            left={<Icon name="security" />}
            right={forward}
            onPress={doNothing}
          />
          <List.Item
            title="お知らせ"
            right={<Switch aria-label="お知らせ" value={isOn} onValueChange={setIsOn} />}
          />
          <List.Item title="契約" right={<Paragraph>従量電灯B</Paragraph>} />
          <List.Item title={long.name} description={long.sentence} onPress={doNothing} />
          <List.Item disabled title="削除" onPress={doNothing} />
        </List.Section>
      </Specimen>
      <Specimen name="Badge">
        <View style={styles.row}>
          <Badge />
          <Badge>3</Badge>
          <Badge>新着</Badge>
          <Badge color={colors.caption}>予測</Badge>
          <Badge visible={false}>見えない</Badge>
        </View>
      </Specimen>
      <Specimen name="Icon">
        <View style={styles.row}>
          <Icon name="temperature" />
          <Icon name="humidity" size={iconSize.md} color={colors.primary} />
          <Icon name="alarm" size={iconSize.lg} color={colors.status.alarm} />
        </View>
      </Specimen>
      <Specimen name="Appbar">
        <Appbar style={styles.edge}>
          <Appbar.Action icon={svgIcons.menu} label="メニュー" onPress={doNothing} />
          <Appbar.Content
            title="電気のご契約"
            helpIcon={svgIcons.question}
            helpLabel="ヘルプ"
            helpOnPress={doNothing}
          />
          <Appbar.Action icon={svgIcons.reload} label="更新" onPress={doNothing} />
        </Appbar>
      </Specimen>
    </>
  );
};

const styles = StyleSheet.create({
  edge: { marginHorizontal: -padding.horizontal.card },
  row: { flexDirection: 'row', alignItems: 'center', gap: margin.horizontal.lg },
});

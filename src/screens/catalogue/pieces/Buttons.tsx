import { StyleSheet, View } from 'react-native';

import { svgIcons } from '@/assets/icons';
import { Button } from '@/view/components/hocComponents';
import {
  ActionButton,
  ActiveButton,
  BottomButton,
  HelpButton,
  RefreshButton,
  SettingButton,
  StackHeader,
  TabHeader,
  UnderlineLinkedText,
} from '@/view/components/uiComponents';
import { iconSize, margin, padding } from '@/view/sizes';
import { useTheme } from '@/view/theme';

import { long } from './sampleTexts';
import { Specimen } from './Specimen';

const doNothing = () => {};
const navigation = { goBack: doNothing };

const fromServer = [
  { button: { label: '電話する', display: true } },
  { button: { label: '止める', display: true, disabled: true } },
  { button: { label: '見えない' } },
];

export const Buttons = () => {
  const { colors } = useTheme();
  const arrow = {
    svgXmlData: svgIcons.arrowRight,
    width: iconSize.pulldown,
    height: iconSize.pulldown,
    fill: colors.onPrimary,
  };
  return (
    <>
      <Specimen name="ActiveButton">
        <ActiveButton label="保存" onPress={doNothing} />
        <ActiveButton outlined label="キャンセル" onPress={doNothing} />
        <ActiveButton disabled label="保存" />
        <ActiveButton label="次へ" rightIconProps={arrow} onPress={doNothing} />
        <ActiveButton label={long.button} onPress={doNothing} />
        <ActiveButton label="詳細" height={28} style={styles.small} onPress={doNothing} />
      </Specimen>
      <Specimen name="Button">
        <Button
          title="写真を選ぶ"
          svgIconProps={{ svgXmlData: svgIcons.camera, width: iconSize.xs, height: iconSize.xs }}
          onPress={doNothing}
        />
        <Button loading title="送信" />
        <Button disabled title="送信" />
      </Specimen>
      <Specimen name="BottomButton">
        <View style={styles.edge}>
          <BottomButton
            cancelLabel="キャンセル"
            confirmLabel="次へ"
            onCancelPress={doNothing}
            onConfirmPress={doNothing}
          />
          <BottomButton disabledConfirm confirmLabel="設定" />
        </View>
      </Specimen>
      <Specimen name="ActionButton">
        <ActionButton buttonDatas={fromServer} />
      </Specimen>
      <Specimen name="UnderlineLinkedText">
        <UnderlineLinkedText onPress={doNothing}>パスワードをお忘れの方</UnderlineLinkedText>
      </Specimen>
      <Specimen name="TabHeader, StackHeader">
        <View style={styles.edge}>
          <TabHeader
            badge
            title="ホーム"
            onMenuPress={doNothing}
            renderRight={<RefreshButton onPress={doNothing} />}
          />
          <StackHeader
            title="玄関の防犯"
            navigation={navigation}
            renderRight={<HelpButton onPress={doNothing} />}
          />
          <StackHeader
            title={long.name}
            navigation={navigation}
            renderRight={<SettingButton onPress={doNothing} />}
          />
        </View>
      </Specimen>
    </>
  );
};

const styles = StyleSheet.create({
  small: { alignSelf: 'center' },
  edge: { marginHorizontal: -padding.horizontal.card, gap: margin.vertical.sm },
});

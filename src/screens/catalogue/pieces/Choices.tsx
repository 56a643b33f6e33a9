import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { svgIcons } from '@/assets/icons';
import {
  CheckboxList,
  CheckboxText,
  ProgressBar,
  RadioList,
  Status,
  SwichList,
  type ProgressBarHandle,
} from '@/view/components/formComponents';
import {
  ActiveButton,
  CustomCheckbox,
  Paragraph,
  RadioButton,
  SelectTab,
  Switch,
  View as Box,
} from '@/view/components/uiComponents';
import { hd, margin } from '@/view/sizes';
import { useTheme } from '@/view/theme';

import { long } from './sampleTexts';
import { Specimen } from './Specimen';

const ways = [
  { id: 'app', label: 'アプリ', text: 'このスマートフォンに届きます' },
  { id: 'mail', label: 'メール', text: 'hanako@example.com' },
  { id: 'family', label: long.choice },
];

export const Choices = () => {
  const { colors } = useTheme();
  const [one, setOne] = useState<string | number>('app');
  const [many, setMany] = useState<(string | number)[]>(['mail']);
  const [isAgreed, setIsAgreed] = useState(false);
  const bar = useRef<ProgressBarHandle>(null);
  const choose = (_: unknown, values: (string | number)[]) => setMany(values);
  return (
    <>
      <Specimen name="RadioList">
        <RadioList list={ways} descKey="text" value={one} onChangeValue={(_, id) => setOne(id)} />
      </Specimen>
      <Specimen name="CheckboxList">
        <CheckboxList list={ways} value={many} onChangeValue={choose} />
      </Specimen>
      <Specimen name="SwichList">
        <SwichList list={ways} value={many} onChangeValue={choose} />
        <SwichList disabled list={ways.slice(0, 1)} value={['app']} />
      </Specimen>
      <Specimen name="Switch, RadioButton">
        <View style={styles.row}>
          <Switch aria-label="お知らせ" value={isAgreed} onValueChange={setIsAgreed} />
          <Switch disabled aria-label="お知らせ" value onValueChange={setIsAgreed} />
          {['app', 'mail'].map((id) => (
            <RadioButton.Android
              key={id}
              value={id}
              aria-label={id}
              status={id === one ? 'checked' : 'unchecked'}
              onPress={setOne}
            />
          ))}
          <RadioButton.Android disabled value="" status="checked" />
        </View>
      </Specimen>
      <Specimen name="CheckboxText, CustomCheckbox">
        <CheckboxText
          label="利用規約に同意します"
          checked={isAgreed}
          onPress={() => setIsAgreed(!isAgreed)}
        />
        <View style={styles.row}>
          {(['checked', 'indeterminate', 'unchecked'] as const).map((status) => (
            <CustomCheckbox key={status} status={status} aria-label={status} />
          ))}
          <CustomCheckbox disabled status="checked" aria-label="disabled" />
        </View>
      </Specimen>
      <Specimen name="Status" ground={colors.primary}>
        <View style={styles.row}>
          <Status icon={svgIcons.temperature} value={0} unit="℃" />
          <Status icon={svgIcons.humidity} value={52} unit="%" label="湿度" />
          <Status icon={svgIcons.humidity} value={null} unit="%" />
        </View>
      </Specimen>
      <Specimen name="SelectTab">
        <View style={styles.tabs}>
          <SelectTab>
            {['今日', '今月', 'リアルタイム'].map((title) => (
              <Tab key={title} title={title} />
            ))}
          </SelectTab>
        </View>
      </Specimen>
      <Specimen name="ProgressBar">
        <Box style={styles.bar}>
          <ProgressBar ref={bar} />
        </Box>
        <ActiveButton label="さがす" onPress={() => bar.current?.start()} />
      </Specimen>
    </>
  );
};

const Tab = ({ title }: { title: string }) => <Paragraph center>{title}のご使用量</Paragraph>;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: margin.horizontal.lg },
  tabs: { height: hd(84) },
  bar: { height: hd(28), marginHorizontal: -margin.horizontal.xl },
});

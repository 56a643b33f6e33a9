import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { svgIcons } from '@/assets/icons';
import { dateTime } from '@/translations';
import { DatePicker } from '@/view/components/DatePicker';
import { PulldownPicker } from '@/view/components/form/PulldownPicker';
import { Slider } from '@/view/components/hocComponents';
import { ActiveButton, H6, Input } from '@/view/components/uiComponents';
import { useTheme } from '@/view/theme';

import { long } from './sampleTexts';
import { Specimen } from './Specimen';

const months = Array.from({ length: 12 }, (_, index) => ({
  id: index + 1,
  label: `${index + 1}月`,
}));
const DAY = 24 * 60 * 60 * 1000;

export const Fields = () => {
  const { colors } = useTheme();
  const [name, setName] = useState('はなこ');
  const [month, setMonth] = useState<string | number | null>(null);
  const [warmth, setWarmth] = useState(26);
  return (
    <>
      <Specimen name="Input">
        <Input required label="ニックネーム" value={name} onChangeText={setName} />
        <Input
          label={long.name}
          caption="あとから変えられます"
          placeholder="例）0901234567"
          icon={svgIcons.question}
          iconLabel="ヘルプ"
        />
        <Input
          label="お客さま番号"
          labelTextComponent={H6}
          labelStyle={styles.label}
          caption="検針票にあります"
          captionTextStyle={{ color: colors.primary }}
          value="12-3456-7890"
          editable={false}
        />
        <Input multiline label="ご意見" defaultValue={long.sentence} />
        <Input
          pulldown
          required
          label="お誕生月"
          placeholder="選んでください"
          list={months}
          value={month}
          onChangeValue={(_, value) => setMonth(value)}
        />
      </Specimen>
      <Specimen name="PulldownPicker">
        <PulldownPicker
          list={months}
          value={month ?? 12}
          onChangeValue={(_, value) => setMonth(value)}
        />
        <PulldownPicker disabled list={months} value={4} />
      </Specimen>
      <Specimen name="Slider">
        <Slider
          visibleTooltip
          sliderLabel="設定温度"
          minimumValue={16}
          maximumValue={30}
          step={1}
          value={warmth}
          minimumTrackLabel="すずしく"
          maximumTrackLabel="あたたかく"
          onValueChange={setWarmth}
        />
      </Specimen>
      <DateSpecimen />
    </>
  );
};

const DateSpecimen = () => {
  const [mode, setMode] = useState<'date' | 'time'>();
  const [value, setValue] = useState(() => Date.now());
  return (
    <Specimen name="DatePicker">
      <ActiveButton
        outlined
        label={dateTime(value).format('YYYY年M月D日')}
        onPress={() => setMode('date')}
      />
      <ActiveButton
        outlined
        label={dateTime(value).format('H:mm')}
        onPress={() => setMode('time')}
      />
      <DatePicker
        visible={!!mode}
        mode={mode}
        value={value}
        minimumDate={value - 20 * DAY}
        maximumDate={value + DAY}
        onConfirm={(chosen) => {
          setValue(chosen);
          setMode(undefined);
        }}
        onClose={() => setMode(undefined)}
      />
    </Specimen>
  );
};

const styles = StyleSheet.create({ label: { justifyContent: 'space-between' } });

import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { DeviceKitList, ExternalList } from '@/screens/common/addService/categoryLists';
import { SwichList } from '@/view/components/formComponents';
import { H6, SelectTab } from '@/view/components/uiComponents';
import { darkTheme, lightTheme, ThemeContext, useTheme } from '@/view/theme';

import { IconSheet } from './IconSheet';
import { Appliances } from './pieces/Appliances';
import { Buttons } from './pieces/Buttons';
import { Cards } from './pieces/Cards';
import { Challenge } from './pieces/Challenge';
import { Choices } from './pieces/Choices';
import { DayCharts } from './pieces/DayCharts';
import { Demands } from './pieces/Demands';
import { Dialogs } from './pieces/Dialogs';
import { Fields } from './pieces/Fields';
import { Lists } from './pieces/Lists';
import { LoadingAndForms } from './pieces/LoadingAndForms';
import { OtherCharts } from './pieces/OtherCharts';
import { Chapter } from './pieces/Specimen';
import { Texts } from './pieces/Texts';
import { Timers } from './pieces/Timers';

const themes = [{ id: 'dark', label: '暗い画面' }];

const Additions = () => (
  <>
    <DeviceKitList />
    <ExternalList />
  </>
);

const chapters = [
  ['文字', Texts],
  ['ボタン', Buttons],
  ['入力', Fields],
  ['タイマー', Timers],
  ['選択', Choices],
  ['一覧', Lists],
  ['カード', Cards],
  ['一日', DayCharts],
  ['グラフ', OtherCharts],
  ['ダイアログ', Dialogs],
  ['機器', Appliances],
  ['通信', LoadingAndForms],
  ['節電', Challenge],
  ['募集', Demands],
  ['追加', Additions],
] as const;

interface Props {
  /** The chapter that is open at first. */
  chapter?: (typeof chapters)[number][0];
}

/** Shows the components that screens are built from, in both themes. */
export const Catalogue = ({ chapter = '文字' }: Props) => {
  const [chosen, setChosen] = useState<(string | number)[]>(useTheme().dark ? ['dark'] : []);
  const theme = chosen.length ? darkTheme : lightTheme;
  return (
    <ThemeContext.Provider value={theme}>
      <View style={[styles.page, { backgroundColor: theme.colors.background }]}>
        <SwichList list={themes} value={chosen} onChangeValue={(_, value) => setChosen(value)} />
        <SelectTab
          scrollable
          textComponent={H6}
          initialIndex={chapters.findIndex(([title]) => title === chapter)}
        >
          {chapters.map(([title, Pieces]) => (
            <Chapter key={title} title={title}>
              <Pieces />
            </Chapter>
          ))}
          <Pictures title="絵" />
        </SelectTab>
      </View>
    </ThemeContext.Provider>
  );
};

const Pictures = (_: { title: string }) => <IconSheet />;

const styles = StyleSheet.create({ page: { flex: 1 } });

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
import { Manners } from './pieces/Manners';
import { OtherCharts } from './pieces/OtherCharts';
import { Chapter } from './pieces/Specimen';
import { Texts } from './pieces/Texts';

const themes = [{ id: 'dark', label: '暗い画面' }];

/** Every piece that screens are drawn with, in both themes. */
export const Catalogue = () => {
  const [chosen, setChosen] = useState<(string | number)[]>(useTheme().dark ? ['dark'] : []);
  const theme = chosen.length ? darkTheme : lightTheme;
  return (
    <ThemeContext.Provider value={theme}>
      <View style={[styles.page, { backgroundColor: theme.colors.background }]}>
        <SwichList list={themes} value={chosen} onChangeValue={(_, value) => setChosen(value)} />
        <SelectTab scrollable textComponent={H6}>
          <Chapter title="文字">
            <Texts />
          </Chapter>
          <Chapter title="ボタン">
            <Buttons />
          </Chapter>
          <Chapter title="入力">
            <Fields />
          </Chapter>
          <Chapter title="選択">
            <Choices />
          </Chapter>
          <Chapter title="一覧">
            <Lists />
          </Chapter>
          <Chapter title="カード">
            <Cards />
          </Chapter>
          <Chapter title="一日">
            <DayCharts />
          </Chapter>
          <Chapter title="グラフ">
            <OtherCharts />
          </Chapter>
          <Chapter title="ダイアログ">
            <Dialogs />
          </Chapter>
          <Chapter title="機器">
            <Appliances />
          </Chapter>
          <Chapter title="通信">
            <Manners />
          </Chapter>
          <Chapter title="節電">
            <Challenge />
          </Chapter>
          <Chapter title="募集">
            <Demands />
          </Chapter>
          <Chapter title="追加">
            <DeviceKitList />
            <ExternalList />
          </Chapter>
          <Pictures title="絵" />
        </SelectTab>
      </View>
    </ThemeContext.Provider>
  );
};

const Pictures = (_: { title: string }) => <IconSheet />;

const styles = StyleSheet.create({ page: { flex: 1 } });

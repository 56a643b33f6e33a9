import { useState } from 'react';

import { Label, NolweIconLabel } from '@/screens/challenge/demand/bands';
import { Body1, Display2, H3, Subtitle1 } from '@/view/components/energyservice/typography';
import {
  ActiveButton,
  Button,
  Checkbox,
  CheckboxList,
  DateTitle,
  LinkButton,
  ListItem,
  ListSection,
  NumberTitle,
  RadioCheckList,
  RadioList,
  TextInput,
  TextTitle,
  ThemeButton,
  UnderlineLinkButton,
} from '@/view/components/energyServiceComponents';
import { energyServiceColors } from '@/view/energyServiceColors';

import { long } from './sampleTexts';
import { Specimen } from './Specimen';

const doNothing = () => {};
const START = Date.UTC(2026, 11, 22, 8) / 1000;
const answers = ['はい', 'いいえ', long.choice];
const { background, primary } = energyServiceColors;

/** The components of the challenges, whose background is light in both themes. */
export const Challenge = () => {
  const [answer, setAnswer] = useState<string | number>('はい');
  const [amount, setAmount] = useState('');
  const [isAgreed, setIsAgreed] = useState(true);
  return (
    <>
      <Specimen name="Display2, H3, Subtitle1, Body1" ground={background}>
        <Display2>1,500</Display2>
        <H3 bold>節電チャレンジ</H3>
        <Subtitle1>{long.choice}</Subtitle1>
        <Body1>{long.sentence}</Body1>
      </Specimen>
      <Specimen name="Button" ground={primary}>
        <Button label="参加する" onPress={doNothing} />
        <Button disabled label="受付は終わりました" />
        <Button label="あとで" mode="compact" size="sm" onPress={doNothing} />
      </Specimen>
      <Specimen name="ThemeButton, ActiveButton" ground={background}>
        <ThemeButton showIcon label="くわしく見る" onPress={doNothing} />
        <ActiveButton label="結果を見る" onPress={doNothing} />
      </Specimen>
      <Specimen name="LinkButton, UnderlineLinkButton" ground={background}>
        <LinkButton onPress={doNothing}>節電のコツ</LinkButton>
        <UnderlineLinkButton onPress={doNothing}>よくあるご質問</UnderlineLinkButton>
      </Specimen>
      <Specimen name="DateTitle, TextTitle, NumberTitle" ground={background}>
        <DateTitle start={START} end={START + 3 * 60 * 60} />
        <TextTitle text="アンケート" />
        <NumberTitle no="a12" />
      </Specimen>
      <Specimen name="Label, NolweIconLabel" ground={background}>
        <Label label="節電チャレンジ" />
        <NolweIconLabel label={long.choice} />
      </Specimen>
      <Specimen name="TextInput" ground={background}>
        <TextInput placeholder="1,500" value={amount} onChangeText={setAmount} />
      </Specimen>
      <Specimen name="RadioList, CheckboxList" ground={background}>
        <RadioList items={answers} initialValue={['はい', null, null]} />
        <CheckboxList items={answers} />
      </Specimen>
      <Specimen name="Checkbox" ground={background}>
        <Checkbox
          checked={isAgreed}
          title="お知らせを受け取る"
          onPress={() => setIsAgreed(!isAgreed)}
        />
      </Specimen>
      <Specimen name="ListSection, ListItem, RadioCheckList" ground={background}>
        <ListSection label="お客さま情報">
          <ListItem onPress={doNothing}>
            <ListItem.Content>
              <H3>お名前</H3>
            </ListItem.Content>
            <ListItem.Chevron />
          </ListItem>
          <ListItem>
            <ListItem.Content>
              <H3>お知らせ</H3>
            </ListItem.Content>
            <ListItem.Switch
              accessibilityLabel="お知らせ"
              value={isAgreed}
              onValueChange={setIsAgreed}
            />
          </ListItem>
        </ListSection>
        <RadioCheckList list={answers} value={answer} onChangeValue={setAnswer} />
      </Specimen>
    </>
  );
};

import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { MARGIN, PADDING } from '../../energyServiceSizes';
import { hd } from '../../sizes';
import { lightTheme, ThemeContext } from '../../theme';
import { CheckMark } from '../form/CheckMark';
import { RadioMark } from '../form/RadioMark';
import { Touchable } from '../Touchable';
import { Body2 } from './typography';

/** One entry per item: its text if it is chosen, otherwise null. */
export type Selection = (string | null)[];

interface Props {
  items: readonly string[];
  /** The selection, if the caller stores it. */
  value?: Selection;
  /** The first selection, if the list itself stores it. */
  initialValue?: Selection;
  disabled?: boolean;
  onChangeValue?: (selection: Selection) => void;
}

/** A list with one choice. A press on the chosen item reports it again. */
export const RadioList = (props: Props) => (
  <AnswerList
    {...props}
    role="radio"
    choose={(_, touched) => props.items.map((item, index) => (index === touched ? item : null))}
  />
);

/** A list with any number of choices. */
export const CheckboxList = (props: Props) => (
  <AnswerList
    {...props}
    role="checkbox"
    choose={(selection, touched) =>
      props.items.map((item, index) => {
        const own = selection[index] ?? null;
        if (index !== touched) return own;
        return own === null ? item : null;
      })
    }
  />
);

interface AnswerListProps extends Props {
  role: 'radio' | 'checkbox';
  choose: (selection: Selection, touched: number) => Selection;
}

const AnswerList = ({
  items,
  value,
  initialValue = [],
  disabled = false,
  onChangeValue,
  role,
  choose,
}: AnswerListProps) => {
  const [own, setOwn] = useState(initialValue);
  const selection = value ?? own;

  const touch = (index: number) => {
    const next = choose(selection, index);
    setOwn(next);
    onChangeValue?.(next);
  };

  const color = disabled ? '#989898' : '#52BFE7';
  return (
    // The challenge programme's background is light in the dark theme too.
    <ThemeContext.Provider value={lightTheme}>
      <View role={role === 'radio' ? 'radiogroup' : 'group'}>
        {items.map((item, index) => {
          const isChosen = selection[index] === item;
          return (
            <Touchable
              key={`${item}-${index}`}
              role={role}
              aria-checked={isChosen}
              accessibilityLabel={item}
              disabled={disabled}
              onPress={() => touch(index)}
              style={styles.row}
            >
              {role === 'radio' ? (
                <RadioMark selected={isChosen} color={color} />
              ) : (
                <CheckMark status={isChosen ? 'checked' : 'unchecked'} color={color} />
              )}
              <Body2 style={styles.title}>{item}</Body2>
            </Touchable>
          );
        })}
      </View>
    </ThemeContext.Provider>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: hd(44),
    paddingVertical: PADDING.VERTICAL.SM,
  },
  title: { flex: 1, marginLeft: MARGIN.HORIZONTAL.MD },
});

import type { StyleProp, ViewStyle } from 'react-native';

import { getTargets, type ListOption, type OptionValue } from '../form/options';
import { ListItem, type ListItemProps } from './ListItem';
import { ListSection } from './ListSection';
import { H3 } from './typography';

interface Props {
  list?: readonly ListOption[];
  value?: OptionValue;
  valueKey?: string;
  labelKey?: string;
  formatLabel?: (target: { value: OptionValue; label: string }) => string;
  sectionLabel?: string;
  style?: StyleProp<ViewStyle>;
  listItemProps?: ListItemProps;
  onChangeValue?: (value: OptionValue) => void;
}

const noOptions: readonly ListOption[] = [];

/** Rows of which the chosen one carries a tick. */
export const RadioCheckList = ({
  list = noOptions,
  value,
  valueKey,
  labelKey,
  formatLabel = ({ label }) => label,
  sectionLabel,
  style,
  listItemProps,
  onChangeValue,
}: Props) => (
  <ListSection label={sectionLabel} style={style} role="radiogroup">
    {list.map((option) => {
      const target = getTargets(option, { valueKey, labelKey });
      const label = formatLabel(target);
      const isChosen = target.value === value;
      return (
        <ListItem
          key={label}
          role="radio"
          aria-checked={isChosen}
          {...listItemProps}
          onPress={onChangeValue && (() => onChangeValue(target.value))}
        >
          <ListItem.Content>
            <H3>{label}</H3>
          </ListItem.Content>
          {isChosen ? <ListItem.Check /> : null}
        </ListItem>
      );
    })}
  </ListSection>
);

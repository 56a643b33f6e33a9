import { Children, cloneElement, isValidElement } from 'react';
import { View, type ViewProps } from 'react-native';

import { PADDING } from '../../energyServiceSizes';
import { colors } from './colors';
import type { ListItemProps } from './ListItem';
import { Subtitle1 } from './typography';

interface Props extends ViewProps {
  label?: string;
  /** Overrides `disabled` of every row. */
  disabled?: boolean;
}

/** Rows that belong together. Neighbours share one line. */
export const ListSection = ({ label, disabled = false, children, ...props }: Props) => {
  return (
    <View {...props}>
      {label ? (
        <Subtitle1
          bold
          color={colors.caption}
          style={{
            paddingLeft: PADDING.HORIZONTAL.XL,
            paddingVertical: PADDING.VERTICAL.SM,
          }}
        >
          {label}
        </Subtitle1>
      ) : null}
      {Children.toArray(children)
        .filter(isValidElement<ListItemProps>)
        .map((row, index) =>
          cloneElement(row, {
            disabled,
            containerStyle: [
              row.props.containerStyle,
              index > 0 && { borderTopColor: 'transparent' },
            ],
          }),
        )}
    </View>
  );
};

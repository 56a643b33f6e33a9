import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewProps, type ViewStyle } from 'react-native';

import { common } from '@/assets/energyservice/common';

import { HEIGHT, MARGIN, PADDING } from '../../energyServiceSizes';
import { Touchable, type TouchableProps } from '../Touchable';
import { colors } from './colors';
import { Switch } from './Switch';
import { H4 } from './typography';

export interface ListItemProps extends Omit<TouchableProps, 'style'> {
  containerStyle?: StyleProp<ViewStyle>;
  subContainerStyle?: StyleProp<ViewStyle>;
}

/** A row of a list. Without a press handler it isn't a button. */
const Row = ({
  onPress,
  onLongPress,
  disabled = false,
  containerStyle,
  subContainerStyle,
  children,
  ...props
}: ListItemProps) => {
  const isLive = !disabled && !!(onPress ?? onLongPress);
  const container = { backgroundColor: colors.surface, borderColor: colors.border };
  const content = (
    <View style={[styles.container, container, disabled && styles.disabled, containerStyle]}>
      <View style={[styles.row, subContainerStyle]}>{children}</View>
    </View>
  );
  return isLive ? (
    <Touchable {...props} onPress={onPress} onLongPress={onLongPress}>
      {content}
    </Touchable>
  ) : (
    <View testID={props.testID}>{content}</View>
  );
};

interface ContentProps extends ViewProps {
  center?: boolean;
  right?: boolean;
}

const Content = ({ center = false, right = false, style, ...props }: ContentProps) => (
  <View
    {...props}
    style={[center ? styles.center : right ? styles.right : styles.content, style]}
  />
);

const TURNS = { top: '-90deg', left: '-180deg', right: '0deg', bottom: '90deg' };

interface ChevronProps {
  direction?: keyof typeof TURNS;
  color?: string;
  style?: StyleProp<ViewStyle>;
}

const Chevron = ({ direction = 'right', color, style }: ChevronProps) => {
  return (
    <View style={[styles.sign, { transform: [{ rotate: TURNS[direction] }] }, style]}>
      <common.Arrow width={H4.FONT_SIZE} height={H4.FONT_SIZE} stroke={color ?? colors.caption} />
    </View>
  );
};

const Check = ({ style }: { style?: StyleProp<ViewStyle> }) => {
  const size = HEIGHT.COMMON.LIST.ITEM.CHECK;
  return (
    <Aside style={style}>
      <common.Check width={size} height={size} fill={colors.caption} />
    </Aside>
  );
};

const ItemSwitch = ({
  style,
  ...props
}: ComponentProps<typeof Switch> & { style?: StyleProp<ViewStyle> }) => (
  <Aside style={style}>
    <Switch {...props} />
  </Aside>
);

const Aside = ({ style, children }: { style?: StyleProp<ViewStyle>; children: ReactNode }) => (
  <View style={[styles.sign, styles.aside, style]}>{children}</View>
);

export const ListItem = Object.assign(Row, { Content, Chevron, Check, Switch: ItemSwitch });

const styles = StyleSheet.create({
  container: {
    borderTopWidth: StyleSheet.hairlineWidth,
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
  disabled: { opacity: 0.5 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: PADDING.VERTICAL.MD + PADDING.VERTICAL.SM,
    marginLeft: MARGIN.HORIZONTAL.XL,
    marginRight: MARGIN.HORIZONTAL.LG,
    minHeight: HEIGHT.COMMON.LIST.ITEM.MIN_HEIGHT,
  },
  content: { flex: 1, alignItems: 'flex-start', justifyContent: 'center' },
  center: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  right: {
    alignItems: 'flex-end',
    justifyContent: 'center',
    marginRight: MARGIN.HORIZONTAL.MD,
  },
  sign: { alignSelf: 'center' },
  aside: { marginRight: MARGIN.HORIZONTAL.MD },
});

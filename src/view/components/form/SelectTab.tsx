import {
  Children,
  isValidElement,
  useEffect,
  useRef,
  useState,
  type ReactElement,
  type ReactNode,
} from 'react';
import {
  ScrollView,
  StyleSheet,
  View,
  type StyleProp,
  type TextProps,
  type TextStyle,
  type ViewStyle,
} from 'react-native';

import { borderWidth, height, padding } from '../../sizes';
import { useTheme } from '../../theme';
import { useIsLargePrint } from '../../useFontScale';
import { Touchable } from '../Touchable';
import { oneLine, Title, type TypographyComponent } from '../typography';

interface TabDetails {
  child: ReactElement;
  focused: boolean;
  index: number;
  onChangeTab: (index: number) => void;
}

interface Props {
  /** One child per tab, each with its tab's label as `title`. */
  children: ReactNode;
  initialIndex?: number;
  scrollable?: boolean;
  renderTabBar?: (tab: TabDetails) => ReactNode;
  tabGroupStyle?: StyleProp<ViewStyle>;
  tabStyle?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  routeStyle?: StyleProp<ViewStyle>;
  textComponent?: TypographyComponent;
  textProps?: TextProps & { style?: StyleProp<TextStyle> };
  activeBorderColor?: string;
  activeTextColor?: string;
  inactiveBorderColor?: string;
  inactiveTextColor?: string;
}

const TAB = 99;
const GAP = 8;

/** Several views behind tabs. Only the chosen view is mounted. */
export const SelectTab = ({
  children,
  initialIndex = 0,
  scrollable = false,
  renderTabBar,
  tabGroupStyle,
  tabStyle,
  containerStyle,
  routeStyle,
  textComponent: Text = Title,
  textProps,
  activeBorderColor,
  activeTextColor,
  inactiveBorderColor = 'transparent',
  inactiveTextColor,
}: Props) => {
  const { colors } = useTheme();
  const [selected, setSelected] = useState(initialIndex);
  const [frameWidth, setFrameWidth] = useState<number>();
  const [hasContent, setHasContent] = useState(false);
  const bar = useRef<ScrollView>(null);
  // In large print, longer labels get wider tabs. With equal widths, long labels would shrink.
  const share = useIsLargePrint() ? styles.byLength : styles.share;
  const tabs = Children.toArray(children).filter(isValidElement<{ title?: string }>);

  useEffect(() => {
    if (frameWidth === undefined || !hasContent) return;
    const middle = (TAB + GAP) * selected + TAB / 2;
    bar.current?.scrollTo({ x: middle - frameWidth / 2, y: 0 });
  }, [selected, frameWidth, hasContent]);

  const renderTab = (child: ReactElement<{ title?: string }>, index: number) => {
    const focused = index === selected;
    if (renderTabBar)
      return (
        <View key={index}>{renderTabBar({ child, focused, index, onChangeTab: setSelected })}</View>
      );
    const border = focused ? (activeBorderColor ?? colors.primary) : inactiveBorderColor;
    const color = focused ? activeTextColor : inactiveTextColor;
    return (
      <Touchable
        key={index}
        role="tab"
        aria-selected={focused}
        onPress={() => setSelected(index)}
        style={[
          styles.tab,
          scrollable ? styles.scrolled : share,
          { borderColor: border, backgroundColor: colors.surface },
          tabStyle,
        ]}
      >
        <Text {...oneLine} bold={focused} color={color ?? colors.primary} {...textProps}>
          {child.props.title ?? index}
        </Text>
      </Touchable>
    );
  };

  return (
    <View style={[styles.container, containerStyle]}>
      {scrollable ? (
        <ScrollView
          ref={bar}
          horizontal
          role="tablist"
          showsHorizontalScrollIndicator={false}
          style={[styles.bar, { backgroundColor: colors.surface }]}
          contentContainerStyle={[styles.row, styles.gaps, tabGroupStyle]}
          onLayout={({ nativeEvent }) => setFrameWidth(nativeEvent.layout.width)}
          onContentSizeChange={() => setHasContent(true)}
        >
          {tabs.map(renderTab)}
        </ScrollView>
      ) : (
        <View role="tablist" style={[styles.bar, styles.row, tabGroupStyle]}>
          {tabs.map(renderTab)}
        </View>
      )}
      <View style={[styles.route, routeStyle]}>{tabs[selected]}</View>
    </View>
  );
};

const styles = StyleSheet.create({
  container: { flex: 1 },
  bar: { flexGrow: 0, flexShrink: 0 },
  row: { flexDirection: 'row' },
  gaps: { gap: GAP },
  tab: {
    minHeight: height.selectTabBar.default,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: padding.horizontal.sm,
    borderBottomWidth: borderWidth.bold,
  },
  share: { flex: 1 },
  byLength: { flexGrow: 1, flexShrink: 1 },
  scrolled: { width: TAB },
  route: { flex: 1 },
});

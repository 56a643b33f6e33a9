import type { ParamListBase } from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { svgIcons } from '@/assets/icons';
import { t } from '@/translations';

import {
  appbarIconStyle,
  borderWidth,
  getStatusBarHeight,
  hd,
  height,
  hp,
  iconSize,
  padding,
} from '../sizes';
import { useTheme } from '../theme';
import { SvgUri } from './SvgUri';
import { Touchable } from './Touchable';
import { CaptionSmall, oneLine, Title } from './typography';

interface HeaderBarProps {
  title: string;
  left?: ReactNode;
  /** What stands in the right slot. */
  renderRight?: ReactNode;
  /** A button in the right slot when nothing else stands there. */
  rightAction?: IconButtonProps;
  style?: StyleProp<ViewStyle>;
}

/** The bar above a screen. Its title stays in the middle whatever stands beside it. */
const HeaderBar = ({ title, left, renderRight, rightAction, style }: HeaderBarProps) => {
  const { colors } = useTheme();
  const bar = { backgroundColor: colors.surface, borderBottomColor: colors.barShadow };
  return (
    <View style={[styles.bar, bar, style]}>
      <View style={appbarIconStyle}>{left}</View>
      <Title bold center {...oneLine} style={styles.title} role="heading" aria-level={1}>
        {title}
      </Title>
      <View style={appbarIconStyle}>
        {renderRight || (rightAction ? <IconButton {...rightAction} /> : null)}
      </View>
    </View>
  );
};

interface IconButtonProps {
  icon: string;
  /** What a screen reader says. */
  label: string;
  size?: number;
  onPress: () => void;
}

const IconButton = ({ icon, label, size = iconSize.xs, onPress }: IconButtonProps) => {
  const { colors } = useTheme();
  return (
    <Touchable style={appbarIconStyle} onPress={onPress} aria-label={label}>
      <SvgUri svgXmlData={icon} width={size} height={size} fill={colors.primary} />
    </Touchable>
  );
};

export interface StackHeaderProps extends Omit<HeaderBarProps, 'left'> {
  navigation: Pick<StackNavigationProp<ParamListBase>, 'goBack'>;
  /** False leaves the place of the arrow empty. */
  visibleBackPress?: boolean;
  /** Called instead of going back. */
  backPress?: () => void;
  backIcon?: string;
}

/** The header of a screen that was opened from another. */
export const StackHeader = ({
  navigation,
  visibleBackPress = true,
  backPress = () => navigation.goBack(),
  backIcon = svgIcons.arrowLeft,
  ...bar
}: StackHeaderProps) => (
  <HeaderBar
    {...bar}
    left={
      visibleBackPress && (
        <IconButton icon={backIcon} label={t('Back')} size={hd(20)} onPress={backPress} />
      )
    }
  />
);

export interface TabHeaderProps extends Omit<HeaderBarProps, 'left'> {
  onMenuPress: () => void;
  /** Something in the menu waits for the member. */
  badge?: boolean;
}

/** The header of the tabs' first screens, with the way to the menu. */
export const TabHeader = ({ onMenuPress, badge = false, ...bar }: TabHeaderProps) => (
  <HeaderBar
    {...bar}
    left={
      <>
        <IconButton icon={svgIcons.menu} label={t('Menu')} onPress={onMenuPress} />
        {badge ? (
          <View style={styles.badge}>
            <CaptionSmall bold color="white" style={styles.badgeText}>
              !
            </CaptionSmall>
          </View>
        ) : null}
      </>
    }
  />
);

const BADGE = hp(1.6);

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: height.appBar + getStatusBarHeight(),
    paddingTop: getStatusBarHeight(),
    borderBottomWidth: borderWidth.default,
  },
  title: { flex: 1 },
  badge: {
    position: 'absolute',
    top: padding.vertical.md,
    right: padding.horizontal.md,
    width: BADGE,
    height: BADGE,
    borderRadius: BADGE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'red',
  },
  badgeText: { fontSize: BADGE * 0.8, lineHeight: BADGE },
});

import type { ParamListBase } from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { svgIcons } from '@/assets/icons';
import { t } from '@/translations';

import { appbarIconStyle, borderWidth, getStatusBarHeight, height, iconSize } from '../sizes';
import { useTheme } from '../theme';
import { SvgUri } from './SvgUri';
import { Touchable } from './Touchable';
import { Title } from './typography';

interface HeaderBarProps {
  title: string;
  left?: ReactNode;
  right?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** The bar above a screen. Its title stays in the middle whatever stands beside it. */
const HeaderBar = ({ title, left, right, style }: HeaderBarProps) => {
  const { colors } = useTheme();
  const bar = { backgroundColor: colors.surface, borderBottomColor: colors.barShadow };
  return (
    <View style={[styles.bar, bar, style]}>
      <View style={appbarIconStyle}>{left}</View>
      <Title bold center numberOfLines={1} style={styles.title} accessibilityRole="header">
        {title}
      </Title>
      <View style={appbarIconStyle}>{right}</View>
    </View>
  );
};

interface IconButtonProps {
  icon: string;
  label: string;
  onPress: () => void;
}

const IconButton = ({ icon, label, onPress }: IconButtonProps) => {
  const { colors } = useTheme();
  return (
    <Touchable style={appbarIconStyle} onPress={onPress} accessibilityLabel={label}>
      <SvgUri svgXmlData={icon} width={iconSize.xs} height={iconSize.xs} fill={colors.primary} />
    </Touchable>
  );
};

export interface StackHeaderProps {
  navigation: Pick<StackNavigationProp<ParamListBase>, 'goBack'>;
  title: string;
  /** False leaves the place of the arrow empty. */
  visibleBackPress?: boolean;
  backPress?: () => void;
  renderRight?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** The header of a screen that was opened from another. */
export const StackHeader = ({
  navigation,
  title,
  visibleBackPress = true,
  backPress,
  renderRight,
  style,
}: StackHeaderProps) => (
  <HeaderBar
    title={title}
    style={style}
    right={renderRight}
    left={
      visibleBackPress && (
        <IconButton
          icon={svgIcons.arrow}
          label={t('Back')}
          onPress={backPress ?? (() => navigation.goBack())}
        />
      )
    }
  />
);

interface TabHeaderProps {
  title: string;
  onMenuPress: () => void;
  renderRight?: ReactNode;
}

/** The header of the tabs' first screens, with the way to the menu. */
export const TabHeader = ({ title, onMenuPress, renderRight }: TabHeaderProps) => (
  <HeaderBar
    title={title}
    right={renderRight}
    left={<IconButton icon={svgIcons.menu} label={t('Menu')} onPress={onMenuPress} />}
  />
);

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: height.appBar + getStatusBarHeight(),
    paddingTop: getStatusBarHeight(),
    borderBottomWidth: borderWidth.default,
  },
  title: { flex: 1 },
});

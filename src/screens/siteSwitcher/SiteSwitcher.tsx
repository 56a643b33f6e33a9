import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { NavigationService } from '@/platform/navigation';
import { core } from '@/store/core';
import type { AppState } from '@/store/createAppStore';
import { domain } from '@/store/domain';
import { useAppDispatch } from '@/store/hooks';
import { t, type TextKey } from '@/translations';
import { SiteImageIcon } from '@/view/components/SiteImageIcon';
import { Touchable } from '@/view/components/Touchable';
import { Caption2 } from '@/view/components/typography';
import { getBottomSpace, hd, hp } from '@/view/sizes';
import { useTheme } from '@/view/theme';
import { useReducedMotion } from '@/view/useReducedMotion';

import { ENTRY, toPlace, TOGGLE } from './fan';
import { getFanSiteIds } from './selectors';

interface Props {
  /** The home tab is in front. */
  focused: boolean;
  label: TextKey;
}

const DURATION = 250;
const STAGGER = 60;

/** The home in the middle of the tab bar. Over the home tab it fans out the member's other homes. */
export const SiteSwitcher = ({ focused, label }: Props) => {
  const { colors } = useTheme();
  const selectedSiteId = useSelector(core.selectors.site.getSelectedSiteId);
  const siteIds = useSelector(getFanSiteIds);
  const [isOpen, setIsOpen] = useState(false);
  // Who goes to another tab leaves the fan closed.
  const active = isOpen && focused;

  const press = () => {
    if (focused) setIsOpen(!isOpen);
    else {
      setIsOpen(false);
      NavigationService.navigate('Service');
    }
  };

  return (
    <View style={styles.switcher}>
      {siteIds.map((siteId, index) => (
        <FanEntry
          key={siteId}
          siteId={siteId}
          index={index}
          count={siteIds.length}
          active={active}
          onChanged={() => setIsOpen(false)}
        />
      ))}
      <Touchable
        role="tab"
        aria-selected={focused}
        aria-expanded={active}
        accessibilityLabel={t(label)}
        onPress={press}
        style={[styles.toggle, { backgroundColor: colors.surface }]}
      >
        <SiteImageIcon siteId={selectedSiteId ?? undefined} size={TOGGLE} iconSize={hp(6.02)} />
      </Touchable>
      <Caption2 center color={focused ? colors.primary : colors.caption}>
        {t(label)}
      </Caption2>
    </View>
  );
};

interface EntryProps {
  siteId: string;
  index: number;
  count: number;
  active: boolean;
  onChanged: () => void;
}

const FanEntry = ({ siteId, index, count, active, onChanged }: EntryProps) => {
  const dispatch = useAppDispatch();
  const site = useSelector((state: AppState) => core.selectors.site.getSite(state, { siteId }));
  const isReduced = useReducedMotion();
  const [value] = useState(() => new Animated.Value(0));
  const { x, y } = toPlace(index, count);

  useEffect(() => {
    const animation = Animated.timing(value, {
      toValue: active ? 1 : 0,
      duration: isReduced ? 0 : DURATION,
      delay: isReduced ? 0 : STAGGER * (active ? index : count - 1 - index),
      useNativeDriver: false,
    });
    animation.start();
    return () => animation.stop();
  }, [active, count, index, isReduced, value]);

  const change = async () => {
    await dispatch(domain.actions.changeSite.changeSite.request(siteId)).catch(() => {});
    onChanged();
  };

  const to = (end: number) => value.interpolate({ inputRange: [0, 1], outputRange: [0, end] });
  return (
    <Animated.View
      style={[
        styles.entry,
        { opacity: value, transform: [{ translateX: to(x) }, { translateY: to(-y) }] },
        !active && styles.folded,
      ]}
    >
      <Touchable
        testID="other_home"
        drawnHeight={ENTRY}
        disabled={!active}
        accessibilityLabel={site.name}
        onPress={() => void change()}
      >
        <SiteImageIcon siteId={siteId} size={ENTRY} style={styles.shadow} />
      </Touchable>
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  switcher: {
    position: 'absolute',
    alignSelf: 'center',
    alignItems: 'center',
    bottom: getBottomSpace() + hd(8),
    pointerEvents: 'box-none',
  },
  toggle: { borderRadius: TOGGLE / 2, boxShadow: '0 1px 4px rgba(36, 49, 58, 0.25)' },
  entry: { position: 'absolute', top: (TOGGLE - ENTRY) / 2 },
  folded: { pointerEvents: 'none' },
  shadow: { borderRadius: ENTRY / 2, boxShadow: '0 1px 6px rgba(36, 49, 58, 0.35)' },
});

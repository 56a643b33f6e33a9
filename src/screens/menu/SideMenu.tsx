import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';

import { env } from '@/config/env';
import { device } from '@/platform/device';
import { NavigationService } from '@/platform/navigation';
import { useSignOut } from '@/screens/common/useSignOut';
import { core } from '@/store/core';
import type { AppState } from '@/store/createAppStore';
import { domain } from '@/store/domain';
import { useAppDispatch } from '@/store/hooks';
import { t, tName } from '@/translations';
import { SiteImageIcon } from '@/view/components/formComponents';
import { checkSiteAuthorization } from '@/view/components/siteAuthorization';
import {
  Caption,
  H5,
  Icon,
  Title,
  Touchable,
  type TypographyProps,
} from '@/view/components/uiComponents';
import { useDialogs } from '@/view/screen/useDialogs';
import { useSend } from '@/view/screen/useSend';
import { borderWidth, hd, margin, padding } from '@/view/sizes';
import { useTheme } from '@/view/theme';
import { useCappedFontSize } from '@/view/useFontScale';

import { debugMenus, type MenuSection, type SettingMenuItem } from './menuTables';
import { getSettingMenus } from './selectors';
import { useMenuActions } from './useMenuActions';

interface Props {
  closeDrawer: () => void;
}

const toVersion = () => device.version + (env.mode === 'production' ? '' : `(${env.mode})`);

/** The drawer menu: the utility's pages, the settings and the sign-out. */
export const SideMenu = ({ closeDrawer }: Props) => {
  const dispatch = useAppDispatch();
  const { colors } = useTheme();
  const { top, bottom } = useSafeAreaInsets();
  const site = useSelector(core.selectors.site.getSelectedSite);
  const ownerSiteId = useSelector(core.selectors.site.getOwnerSiteId);
  const hasDevice = useSelector(
    (state: AppState) =>
      core.selectors.device.getDeviceList(state, { siteId: ownerSiteId }).length > 0,
  );
  const isDebug = useSelector(domain.selectors.ui.getUiDebug);
  const { user, menu } = useSelector(getSettingMenus);
  const actions = useMenuActions();
  const signOut = useSignOut();
  const { tell, confirm } = useDialogs();
  const canUpdate = checkSiteAuthorization({ site }).update;
  const removal = useSend({
    send: (id: string) => dispatch(core.actions.site.deleteSite.request({ id })),
    done: () => {
      NavigationService.navigate('Service');
      closeDrawer();
    },
    // Shows no error: the home stays in the list of homes.
    failed: closeDrawer,
    overlay: 'atOnce',
  });
  const deleteSite = async () => {
    const isSure = await confirm({
      type: 'alert',
      isDestructive: true,
      title: t('Confirm'),
      content: t('Do you want to delete the site?'),
    });
    if (!isSure) return;
    if (!hasDevice) return removal.send(ownerSiteId ?? '');
    await tell({
      type: 'error',
      title: t('Site deletion error'),
      content: t('You can not delete the site if the device is registered.'),
    });
  };

  const press = ({ id, label, screen, params, actionId }: SettingMenuItem) => {
    if (id === 'signOut') {
      // `signOut` shows a dialog itself. The menu stays open.
      void signOut();
      return;
    }
    if (id === 'deleteSite') {
      void deleteSite();
      return;
    }
    if (screen) NavigationService.navigateByName(screen, { label, siteId: site.id, ...params });
    if (actionId) actions[actionId]();
    closeDrawer();
  };

  return (
    <View style={[styles.menu, { backgroundColor: colors.surface, paddingTop: top }]}>
      <View style={[styles.head, { borderBottomColor: colors.border }]}>
        <Title bold style={styles.grow} accessibilityRole="header">
          {t('Menu')}
        </Title>
        <Touchable style={styles.icon} onPress={closeDrawer} accessibilityLabel={t('Home')}>
          <Icon name="home" color={colors.primary} />
        </Touchable>
      </View>
      <ScrollView contentContainerStyle={styles.list}>
        <Sections sections={menu} ownerSiteId={ownerSiteId} onPress={press} />
        {isDebug ? (
          <Sections sections={debugMenus} ownerSiteId={ownerSiteId} onPress={press} />
        ) : null}
        <Caption color={colors.caption} style={styles.version}>
          {toVersion()}
        </Caption>
      </ScrollView>
      <Touchable
        disabled={!canUpdate}
        onPress={() => press(user)}
        accessibilityLabel={site.name}
        style={[styles.site, { borderTopColor: colors.border, marginBottom: bottom }]}
      >
        <SiteImageIcon siteId={site.id} />
        <View style={styles.siteTexts}>
          <Label bold numberOfLines={2}>
            {site.name}
          </Label>
          {canUpdate && site.customerIdInGroup ? (
            <Caption color={colors.caption}>{site.customerIdInGroup}</Caption>
          ) : null}
        </View>
        {canUpdate ? (
          <View style={styles.forward}>
            <Icon name="arrow" color={colors.caption} />
          </View>
        ) : null}
      </Touchable>
    </View>
  );
};

/** In large print, most labels still fit on one line, so that the last row stays in view. */
const Label = ({ style, ...props }: TypographyProps) => (
  <H5 {...props} style={[{ fontSize: useCappedFontSize(H5.FONT_SIZE) }, style]} />
);

interface SectionsProps {
  sections: readonly MenuSection[];
  ownerSiteId?: string;
  onPress: (item: SettingMenuItem) => void;
}

const Sections = ({ sections, ownerSiteId, onPress }: SectionsProps) => {
  const { colors } = useTheme();
  return sections.map(({ data }, index) => (
    <View
      key={index}
      style={index ? [styles.section, { borderTopColor: colors.border }] : undefined}
    >
      {data.map((item) => (
        <Touchable key={item.id} style={styles.row} onPress={() => onPress(item)}>
          {item.icon ? <Icon name={item.icon} /> : null}
          <Label style={styles.grow}>
            {tName(item.label) + (item.id === 'deleteSite' ? `(${ownerSiteId ?? ''})` : '')}
          </Label>
        </Touchable>
      ))}
    </View>
  ));
};

const styles = StyleSheet.create({
  menu: { flex: 1 },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: hd(56),
    paddingLeft: padding.horizontal.lg,
    borderBottomWidth: borderWidth.default,
  },
  grow: { flex: 1 },
  list: { flexGrow: 1 },
  icon: { width: hd(56), height: hd(56), alignItems: 'center', justifyContent: 'center' },
  section: { borderTopWidth: borderWidth.default },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: margin.horizontal.lg,
    minHeight: hd(52),
    paddingVertical: padding.vertical.md,
    paddingHorizontal: padding.horizontal.lg,
  },
  version: {
    marginTop: 'auto',
    paddingHorizontal: padding.horizontal.lg,
    paddingVertical: padding.vertical.md,
  },
  site: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: margin.horizontal.lg,
    minHeight: hd(72),
    paddingVertical: padding.vertical.md,
    paddingHorizontal: padding.horizontal.lg,
    borderTopWidth: borderWidth.default,
  },
  siteTexts: { flex: 1 },
  forward: { transform: [{ scaleX: -1 }] },
});

import { ScrollView, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { svgIcons } from '@/assets/icons';
import { NavigationService } from '@/platform/navigation';
import { getDeviceCategories, type DeviceCategory } from '@/screens/common/deviceCategories';
import { useLoadDevicesOnFocus } from '@/screens/common/useLoadDevices';
import { core } from '@/store/core';
import { CORE_CONSTANT } from '@/store/core/constant';
import { domain } from '@/store/domain';
import { useAppDispatch } from '@/store/hooks';
import { t } from '@/translations';
import {
  ActiveButton,
  Caption,
  Card,
  Image,
  Paragraph,
  Subheading,
  SvgUri,
  ThemeView,
} from '@/view/components/uiComponents';
import { LoadView } from '@/view/screen/LoadView';
import { useLoad } from '@/view/screen/useLoad';
import { hd, padding, smallestTarget, wd } from '@/view/sizes';
import { useTheme } from '@/view/theme';
import { useFontScale, useIsLargePrint } from '@/view/useFontScale';

/** The devices that this home can still add. */
export const AddDeviceList = () => {
  const dispatch = useAppDispatch();
  const categories = useSelector(getDeviceCategories);
  const siteId = useSelector(core.selectors.site.getSelectedSiteId);
  const isOwn = useSelector(domain.selectors.userInitial.getInstallableSiteId) === siteId;
  // Some devices are only offered to homes that don't have one yet.
  const devices = useLoadDevicesOnFocus();
  // The loader has requested the list only for the first selected home.
  const kits = useLoad(
    () => dispatch(domain.actions.userInitial.fetchInstallable.request(siteId!)),
    {
      dataKey: siteId,
      when: !!siteId,
    },
  );
  // Both requests share one error message.
  const load = {
    isLoading: devices.load.isLoading || kits.isLoading,
    hasFailed: devices.load.hasFailed || kits.hasFailed,
    reload: () => {
      devices.load.reload();
      kits.reload();
    },
  };
  return (
    <ThemeView>
      <LoadView load={load} empty={(devices.isUnknown || !isOwn) && ''}>
        <ScrollView contentContainerStyle={styles.content}>
          <Paragraph center>{t('Please add a device')}</Paragraph>
          {categories.map((category) => (
            <CategoryCard key={category.model} {...category} />
          ))}
        </ScrollView>
      </LoadView>
    </ThemeView>
  );
};

const CategoryCard = ({ model, name, desc, icon, image }: DeviceCategory) => {
  const { colors } = useTheme();
  const isLarge = useIsLargePrint();
  const scale = useFontScale();
  // If the longest word doesn't fit beside the button, the button moves below it.
  const word = scale > 1 && { flexBasis: LONGEST_WORD * Subheading.FONT_SIZE * scale };
  return (
    <Card innerContainerStyle={[styles.card, isLarge && styles.column]}>
      <View style={styles.picture}>
        {icon ? <SvgUri svgXmlData={svgIcons[icon]} {...SIZE} useSvgCss /> : null}
        {image ? <Image source={image} style={SIZE} contentFit="contain" /> : null}
      </View>
      <View style={!isLarge && [styles.texts, word]}>
        <Subheading bold>{t(name)}</Subheading>
        {desc ? <Caption color={colors.caption}>{t(desc)}</Caption> : null}
      </View>
      <ActiveButton
        label={t('Add')}
        accessibilityLabel={`${t(name)} ${t('Add')}`}
        // The remote controller is added with the app of its maker.
        disabled={model === CORE_CONSTANT.DEVICE.MODEL.RATOC}
        height={smallestTarget}
        style={styles.button}
        onPress={() => NavigationService.push('AddDevice', { model })}
      />
    </Card>
  );
};

/** The number of characters in the longest word of a name. */
const LONGEST_WORD = 9;

const SIZE = { width: wd(44), height: hd(56) };

const styles = StyleSheet.create({
  content: { padding: padding.horizontal.lg, gap: hd(10) },
  card: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    alignItems: 'center',
    gap: padding.horizontal.md,
    padding: padding.horizontal.card,
  },
  column: { flexDirection: 'column', flexWrap: 'nowrap', alignItems: 'stretch' },
  picture: { alignItems: 'center' },
  texts: { flex: 1 },
  button: { paddingHorizontal: padding.horizontal.card },
});

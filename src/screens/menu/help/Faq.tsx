import { ScrollView, StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';

import { useHardwareBack } from '@/platform/hardwareBack';
import { openUrl } from '@/platform/linking/openUrl';
import { handleBackPress } from '@/screens/common/backToTabs';
import { toFaqUrl } from '@/screens/common/supportSite';
import { core } from '@/store/core';
import { t, tName } from '@/translations';
import { ActiveButton, Card, H5, oneLine, ThemeView } from '@/view/components/uiComponents';
import { useSend } from '@/view/screen/useSend';
import { margin, padding } from '@/view/sizes';

import { getFaqMenus } from './faqMenus';

/** Links to the answers to frequently asked questions on the support site. */
export const Faq = () => {
  const selectedSite = useSelector(core.selectors.site.getSelectedSite);
  const menus = useSelector(getFaqMenus);
  useHardwareBack(handleBackPress);
  return (
    <ThemeView>
      <ScrollView contentContainerStyle={styles.page}>
        {menus.map(({ label, uri }, index) => (
          <Row
            key={index}
            label={tName(label)}
            address={toFaqUrl({ selectedSite, routeUrl: uri })}
          />
        ))}
      </ScrollView>
    </ThemeView>
  );
};

const Row = ({ label, address }: { label: string; address: string }) => {
  const opening = useSend({ send: () => openUrl(address) });
  return (
    <Card innerContainerStyle={styles.row}>
      <H5 bold {...oneLine} style={styles.label}>
        {label}
      </H5>
      <ActiveButton
        label={t('Confirm')}
        accessibilityLabel={`${label} ${t('Confirm')}`}
        onPress={opening.send}
      />
    </Card>
  );
};

const styles = StyleSheet.create({
  page: { padding: padding.horizontal.lg, gap: margin.vertical.lg },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: margin.horizontal.lg,
    padding: padding.horizontal.lg,
  },
  label: { flex: 1 },
});

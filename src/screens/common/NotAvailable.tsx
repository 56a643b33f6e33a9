import { ScrollView, StyleSheet } from 'react-native';

import mascot from '@/assets/images/appService/corvieApologyPage.svg';
import { NavigationService } from '@/platform/navigation';
import { t } from '@/translations';
import { ActiveButton } from '@/view/components/ActiveButton';
import { Image } from '@/view/components/Image';
import { ThemeView } from '@/view/components/ThemeView';
import { H5, Paragraph, Title } from '@/view/components/typography';
import { hd, margin, padding, wd } from '@/view/sizes';

/** Stands where a screen will stand that isn't built yet, and leads back home. */
export const NotAvailable = () => (
  <ThemeView>
    <ScrollView contentContainerStyle={styles.page}>
      <Image source={mascot} style={styles.picture} contentFit="contain" />
      <Title bold center>
        {t('This screen is not available yet.')}
      </Title>
      <Paragraph center style={styles.text}>
        {t('It will come with one of the next updates.')}
      </Paragraph>
      <ActiveButton
        label={t('Home')}
        textComponent={H5}
        style={styles.button}
        onPress={() => NavigationService.navigate('Service')}
      />
    </ScrollView>
  </ThemeView>
);

const styles = StyleSheet.create({
  page: {
    flexGrow: 1,
    justifyContent: 'center',
    paddingHorizontal: padding.horizontal.xl,
  },
  picture: {
    width: wd(180),
    height: hd(180),
    alignSelf: 'center',
    marginBottom: margin.vertical.xl,
  },
  text: { marginTop: margin.vertical.md, marginBottom: margin.vertical.xl },
  button: { minHeight: hd(48) },
});

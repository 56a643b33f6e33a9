import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { svgIcons } from '@/assets/icons';
import { openUrl } from '@/platform/linking/openUrl';
import { NavigationService } from '@/platform/navigation';
import type { RouteParams, ScreenProps } from '@/platform/navigation/routes';
import { domain } from '@/store/domain';
import {
  opensOutside,
  visibleItem,
  type ActionPage,
  type ContentFile,
} from '@/store/domain/contentAction';
import {
  Caption,
  Card,
  H5,
  Image,
  Paragraph,
  SvgUri,
  ThemeView,
  Touchable,
} from '@/view/components/uiComponents';
import { borderWidth, hd, imageSize, margin, padding, radius, wd } from '@/view/sizes';
import { useTheme } from '@/view/theme';

/** Pages that the server sent with a card. */
export const ContentDetail = ({ route }: ScreenProps<RouteParams['Advertisement_Detail']>) => {
  const pages = route.params?.item?.contents?.actionPage ?? [];
  return (
    <ThemeView>
      <ScrollView tabIndex={0} contentContainerStyle={styles.pages}>
        {pages.filter(visibleItem).map((page, index) => (
          <Page key={index} {...page} />
        ))}
      </ScrollView>
    </ThemeView>
  );
};

const Page = ({ subject, body, files, annotation }: ActionPage) => {
  const { colors } = useTheme();
  return (
    <Card style={[styles.page, { borderColor: colors.border }]}>
      <Card.Content style={styles.content}>
        <H5 bold>{subject}</H5>
        {body ? <Paragraph>{body}</Paragraph> : null}
        {files?.map((file, index) => (
          <File key={index} {...file} />
        ))}
        {annotation ? <Caption>{annotation}</Caption> : null}
      </Card.Content>
    </Card>
  );
};

const File = ({ name = '', uri = '', thumbnail, target }: ContentFile) => {
  const { colors } = useTheme();
  const isDebug = useSelector(domain.selectors.ui.getUiDebug);
  const [hasPicture, setHasPicture] = useState(!!thumbnail);

  const open = () => {
    if (isDebug || opensOutside(uri, target)) return void openUrl(uri);
    NavigationService.navigate('WebView', {
      title: name,
      webViewProps: { cacheEnabled: false, incognito: true, source: { uri } },
    });
  };

  return (
    <Touchable onPress={open} style={[styles.file, { borderColor: colors.primary }]}>
      {hasPicture ? (
        <Image
          source={{ uri: thumbnail }}
          style={styles.thumbnail}
          contentFit="cover"
          onError={() => setHasPicture(false)}
        />
      ) : null}
      <Paragraph bold color={colors.primary} style={styles.name}>
        {name}
      </Paragraph>
      <View style={styles.icon}>
        <SvgUri
          svgXmlData={svgIcons.download}
          width={wd(16)}
          height={wd(16)}
          fill={colors.primary}
        />
      </View>
    </Touchable>
  );
};

const styles = StyleSheet.create({
  pages: { padding: padding.horizontal.lg, gap: margin.vertical.lg },
  page: { borderWidth: borderWidth.default },
  content: { gap: margin.vertical.md },
  file: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: hd(56),
    padding: padding.horizontal.md,
    borderWidth: borderWidth.default,
    borderRadius: radius.default,
  },
  thumbnail: {
    width: imageSize.contentCard.thumbnail,
    height: imageSize.contentCard.thumbnail,
    borderRadius: radius.sm,
    marginRight: margin.horizontal.lg,
  },
  name: { flex: 1 },
  icon: { alignSelf: 'flex-end' },
});

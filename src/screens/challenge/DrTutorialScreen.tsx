import { useEffect, useRef, useState } from 'react';
import {
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';

import type { DrDemand } from '@/api/energyservice/dr';
import { NavigationService } from '@/platform/navigation';
import type { ScreenProps } from '@/platform/navigation/routes';
import { drDemandSelectors } from '@/store/energyservice/dr/selectors';
import { drDemandSlice } from '@/store/energyservice/dr/slices';
import { useAppDispatch } from '@/store/hooks';
import { t } from '@/translations';
import { Body2, H2, H3, Subtitle1 } from '@/view/components/energyservice/typography';
import {
  CardBackground,
  ThemeBackground,
  ThemeButton,
} from '@/view/components/energyServiceComponents';
import { energyServiceColors as colors } from '@/view/energyServiceColors';
import { BORDER, ICON_SIZE, MARGIN, PADDING } from '@/view/energyServiceSizes';
import { useIsLargePrint } from '@/view/useFontScale';

import { NolweIconLabel } from './demand/bands';
import { toTutorialScreens, type TutorialPage } from './tutorialPages';

export interface TutorialParams {
  /** The challenge whose dialog opens when the member leaves. */
  item?: Partial<DrDemand>;
  /** Selects the pages (`toTutorialScreens`). */
  type?: string;
}

const noDemand: Partial<DrDemand> = {};

/** How far a page may be from its place and still count as settled, as a share of its width. */
const SETTLED = 0.02;

/** Explains the challenges, page by page. */
export const DrTutorialScreen = ({ navigation, route }: ScreenProps<TutorialParams>) => {
  const { item: opened = noDemand, type } = route.params ?? {};
  const dispatch = useAppDispatch();
  // The parameter `item` may be older than the member's answer to the challenge.
  const item = useSelector(drDemandSelectors.drDemandMap)[opened.drDemandId ?? ''] ?? opened;
  const { width } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const carousel = useRef<ScrollView>(null);
  const [active, setActive] = useState(0);
  const pages = toTutorialScreens({ type });

  // For each way to leave: the button in the header, the one on the page, and the phone's.
  useEffect(
    () =>
      navigation.addListener('beforeRemove', ({ data }) => {
        if (!['GO_BACK', 'POP'].includes(data.action.type)) return;
        dispatch(drDemandSlice.actions.showDrDialog({ item }));
      }),
    [dispatch, item, navigation],
  );

  // Browsers don't report when a swipe has ended.
  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const place = nativeEvent.contentOffset.x / width;
    const index = Math.round(place);
    if (Math.abs(place - index) < SETTLED) setActive(index);
  };

  const isLast = active + 1 === pages.length;
  return (
    <ThemeBackground>
      <CardBackground style={[styles.card, { paddingBottom: bottom + PADDING.VERTICAL.LG }]}>
        <ScrollView
          ref={carousel}
          horizontal
          pagingEnabled
          showsHorizontalScrollIndicator={false}
          scrollEventThrottle={16}
          onScroll={follow}
          style={styles.carousel}
        >
          {pages.map((page) => (
            <View key={page.id} style={{ width }}>
              <DrTutorialPage {...page} />
            </View>
          ))}
        </ScrollView>
        <View style={styles.dots}>
          {pages.map(({ id }, index) => (
            <View key={id} style={[styles.dot, index === active && styles.activeDot]} />
          ))}
        </View>
        <ThemeButton
          label={t(isLast ? 'dr_Back power saving challenge' : 'Next')}
          textProps={{ bold: true }}
          style={styles.button}
          onPress={() => {
            if (isLast) NavigationService.back(route.key);
            else carousel.current?.scrollTo({ x: (active + 1) * width });
          }}
        />
      </CardBackground>
    </ThemeBackground>
  );
};

const DrTutorialPage = ({ subtitle, contents }: TutorialPage) => {
  // In large print, these texts would be so large that lines break inside words.
  const isLarge = useIsLargePrint();
  const [Heading, Text] = isLarge ? [Subtitle1, Body2] : [H2, H3];
  return (
    <ScrollView tabIndex={0} contentContainerStyle={styles.page}>
      <NolweIconLabel label={t(subtitle)} textComponent={Heading} />
      <View style={[styles.contents, isLarge && styles.wide]}>
        {contents.map((content) => (
          <Text key={content}>{t(content)}</Text>
        ))}
      </View>
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  card: { flex: 1 },
  carousel: { flex: 1 },
  page: { paddingBottom: PADDING.VERTICAL.LG },
  contents: { gap: MARGIN.VERTICAL.LG, padding: PADDING.HORIZONTAL.XL },
  wide: { paddingHorizontal: PADDING.HORIZONTAL.LG },
  dots: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: MARGIN.HORIZONTAL.MD,
    paddingVertical: PADDING.VERTICAL.LG,
  },
  dot: {
    width: ICON_SIZE.TUTORIAL.PAGE_DOT,
    height: ICON_SIZE.TUTORIAL.PAGE_DOT,
    borderRadius: ICON_SIZE.TUTORIAL.PAGE_DOT / 2,
    borderWidth: BORDER.WIDTH.MD,
    borderColor: colors.graphAxis,
    backgroundColor: colors.greyOutline,
  },
  activeDot: { borderColor: colors.darkText, backgroundColor: colors.darkText },
  button: { marginHorizontal: PADDING.HORIZONTAL.LG },
});

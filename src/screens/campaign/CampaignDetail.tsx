import { useDeferredValue, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { afterPaint } from '@/platform/afterPaint';
import type { RouteParams, ScreenProps } from '@/platform/navigation/routes';
import { t } from '@/translations';
import { Body1, Body2 } from '@/view/components/energyservice/typography';
import { Loading } from '@/view/components/energyServiceComponents';
import { ThemeView } from '@/view/components/uiComponents';
import { MARGIN, PADDING, WIDTH } from '@/view/energyServiceSizes';
import { energyServiceTheme } from '@/view/energyServiceTheme';
import { ScrollingFields } from '@/view/screen/Form';
import { Delayed } from '@/view/screen/LoadingOverlay';
import { useScreenFocus } from '@/view/screen/useScreenFocus';

import { AnswerConfirmDialog } from './AnswerConfirmDialog';
import { AnswerButton, Header, ImageView, Link } from './blocks';
import { MarkdownMessage } from './MarkdownMessage';
import { SurveyList } from './survey/SurveyList';
import { useCampaign } from './useCampaign';

/** The page of a campaign: its text, its questions, and a button to take part. */
export const CampaignDetail = ({
  navigation,
  route,
}: ScreenProps<RouteParams['Campaign_Detail']>) => {
  const { item = {} } = route.params ?? {};
  const { waitForFocus } = useScreenFocus(false);
  const { detail, questions, buttonName, isAnswered, ...campaign } = useCampaign(item);
  const { header, message, topImage, bottomImage, link } = detail?.contents ?? {};
  // Content below the first screen is rendered afterwards.
  const isWhole = useDeferredValue(!!detail, false);

  // A notification can open the same campaign again without the parameter `header`.
  const isNamed = route.params?.header === header;
  useEffect(() => {
    if (!header || isNamed) return;
    let isCurrent = true;
    const setHeader = () => {
      // A screen that was rendered in advance gets another `navigation` when it opens.
      if (isCurrent) navigation.setParams({ header });
    };
    // `setParams` re-renders every navigator, so the page is painted first.
    void waitForFocus().then(() => afterPaint(setHeader));
    return () => {
      isCurrent = false;
    };
  }, [navigation, waitForFocus, header, isNamed]);

  return (
    <ThemeView backgroundColor={energyServiceTheme.colors.background}>
      {detail ? (
        <ScrollingFields contentStyle={styles.page}>
          <Header message={item.title} />
          <ImageView images={[topImage]} width={WIDTH.NOTICE.IMAGE} />
          {message ? (
            <MarkdownMessage
              message={message}
              paragraphComponent={Body2}
              containerStyle={styles.message}
            />
          ) : null}
          {isWhole ? (
            <>
              <ImageView images={[bottomImage]} width={WIDTH.NOTICE.IMAGE} />
              {questions.length ? (
                <SurveyList
                  surveys={questions}
                  isAnswered={isAnswered}
                  isSending={campaign.isApplying}
                  onChangeValue={campaign.onChangeValue}
                />
              ) : null}
              <Link links={[link]} />
              <View style={styles.foot}>
                <AnswerButton
                  isAnswered={isAnswered}
                  isWorking={campaign.isApplying}
                  answerButtonLabel={
                    isAnswered ? buttonName.replace(t('do it'), t('done it')) : buttonName
                  }
                  onAnswerPress={campaign.onAnswerPress}
                />
                <Body2 center>{t('Campaign expiredAt is')}</Body2>
                <Body1 center>{campaign.expiredInHuman}</Body1>
              </View>
              <AnswerConfirmDialog
                {...campaign}
                questions={questions}
                buttonName={buttonName}
                title={detail.title}
              />
            </>
          ) : null}
        </ScrollingFields>
      ) : campaign.hasFailed ? null : (
        <Delayed>
          <Loading noModal />
        </Delayed>
      )}
    </ThemeView>
  );
};

const styles = StyleSheet.create({
  page: { flexGrow: 1, paddingBottom: PADDING.VERTICAL.XL },
  message: { paddingVertical: PADDING.VERTICAL.MD, paddingHorizontal: PADDING.HORIZONTAL.LG },
  foot: {
    flexGrow: 1,
    justifyContent: 'flex-end',
    marginTop: MARGIN.VERTICAL.LG,
    paddingHorizontal: PADDING.HORIZONTAL.LG,
    gap: MARGIN.VERTICAL.SM,
  },
});

import type { TextStyle, ViewStyle } from 'react-native';

import { energyServiceColors, type EnergyServicePalette } from './energyServiceColors';
import { BORDER, HEIGHT, PADDING } from './energyServiceSizes';
import { hp, wd, wp } from './sizes';

const colors = energyServiceColors;
type Styles = Record<string, ViewStyle & TextStyle>;
const checked = <Own extends Styles>(styles: Own) =>
  styles as { [Name in keyof Own]: Styles[string] };

const { NONE, HORIZONTAL, VERTICAL } = PADDING;
// Also set for each axis, to replace the paddings of styles that this one is combined with.
const noPadding = { padding: NONE, paddingVertical: NONE, paddingHorizontal: NONE };
const { CONTAINER } = BORDER.RADIUS.DIALOG;

const toPill = (height: number) => ({ height, borderRadius: height / 2 });
const dateTitleStyle = {
  borderTopLeftRadius: CONTAINER,
  borderTopRightRadius: CONTAINER,
  height: HEIGHT.TITLE.DATE.DIALOG,
};
const besideDialogParts = { paddingVertical: VERTICAL.MD, paddingHorizontal: HORIZONTAL.LG };

/** The styles of dialogs about a challenge, in the colours of its kind or in the common ones. */
const toDrDialog = (of?: EnergyServicePalette) => {
  const title = of && { backgroundColor: of.primary, color: of.onPrimary };
  const button = {
    paddingHorizontal: NONE,
    ...(of && { backgroundColor: of.primaryVariant, color: of.onPrimaryVariant }),
  };
  return checked({
    titleStyle: { ...noPadding },
    dateTitleStyle: { ...dateTitleStyle, ...title },
    contentStyle: { ...noPadding, paddingBottom: VERTICAL.XL },
    buttonStyle: { ...toPill(HEIGHT.BUTTON.MD), ...button },
    smallButtonStyle: { ...toPill(HEIGHT.BUTTON.SM), ...button },
    buttonGroupStyle: { paddingHorizontal: wd(52) },
    smallButtonGroupStyle: { paddingHorizontal: wd(100) },
  });
};

const campaignBottom = { alignItems: 'center', ...noPadding, paddingBottom: VERTICAL.MD } as const;

/** Created once: it doesn't change when the phone is turned, or in the dark theme. */
export const energyServiceTheme = {
  dark: false,
  colors,
  Dialog: checked({
    containerStyle: {
      width: wp(90),
      ...noPadding,
      borderRadius: CONTAINER,
      justifyContent: 'space-between',
      backgroundColor: colors.background,
    },
    titleStyle: { paddingTop: VERTICAL.LG, paddingHorizontal: HORIZONTAL.LG },
    titleTextStyle: {},
    contentTextStyle: {},
    dateTitleStyle,
    contentStyle: {
      justifyContent: 'center',
      minHeight: HEIGHT.DIALOG.CONTENT.MIN_HEIGHT,
      maxHeight: hp(100),
      paddingVertical: VERTICAL.XL,
      paddingHorizontal: HORIZONTAL.LG,
    },
    buttonGroupStyle: {
      justifyContent: 'space-between',
      alignItems: 'center',
      paddingBottom: VERTICAL.LG,
      paddingHorizontal: HORIZONTAL.MD,
    },
    buttonStyle: { ...toPill(HEIGHT.BUTTON.DIALOG), backgroundColor: colors.primaryVariant },
    buttonTextStyle: { color: colors.onPrimaryVariant },
    topStyle: besideDialogParts,
    bottomStyle: besideDialogParts,
  }),
  DrDialog: toDrDialog(),
  DrDialogPosi: toDrDialog(colors.dr[2]),
  DrDialogNega: toDrDialog(colors.dr[1]),
  ActiveButton: checked({
    containerStyle: {
      ...toPill(HEIGHT.BUTTON.DEFAULT),
      backgroundColor: colors.primary,
      paddingHorizontal: HORIZONTAL.LG,
      justifyContent: 'center',
    },
    subContainerStyle: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
    textStyle: { color: colors.onPrimaryVariant, lineHeight: HEIGHT.BUTTON.DEFAULT },
  }),
  Notice: checked({
    noticeCardContainer: {
      paddingHorizontal: HORIZONTAL.MD + HORIZONTAL.SM,
      paddingVertical: VERTICAL.MD + VERTICAL.XS,
    },
    noticeCard: {
      paddingVertical: VERTICAL.LG,
      borderRadius: BORDER.RADIUS.MD,
      backgroundColor: colors.notice,
    },
    noticeCardActions: { paddingHorizontal: HORIZONTAL.LG },
    noticeContent: {},
    noticeButtonSection: {
      flexDirection: 'row',
      justifyContent: 'space-between',
      alignItems: 'center',
    },
    noticeButton: { flex: 1 },
  }),
  Campaign: checked({
    containerStyle: {
      width: wp(90),
      ...noPadding,
      borderRadius: CONTAINER,
      backgroundColor: colors.background,
      alignItems: 'center',
      overflow: 'hidden',
    },
    contentStyle: {
      width: wp(90),
      height: wp(90) * 0.75,
      minHeight: HEIGHT.DIALOG.CONTENT.MIN_HEIGHT,
      maxHeight: hp(100),
      ...noPadding,
      overflow: 'hidden',
    },
    buttonGroupStyle: { paddingTop: 2 * VERTICAL.MD },
    bottomStyle: campaignBottom,
  }),
  CampaignResult: checked({
    containerStyle: {
      height: HEIGHT.CAMPAIGN_RESULT.DIALOG,
      borderRadius: CONTAINER,
      ...noPadding,
    },
    contentStyle: { flex: 1, width: '100%', ...noPadding },
    buttonGroupStyle: { paddingTop: VERTICAL.MD },
    bottomStyle: campaignBottom,
  }),
};

export const getTheme = () => energyServiceTheme;

import { StyleSheet } from 'react-native';

import { Paragraph } from './components/typography';
import { palette } from './palette';
import { hp, imageSize, margin, padding, radius, wp } from './sizes';

const picture = {
  width: imageSize.siteImage,
  height: imageSize.siteImage,
  borderRadius: imageSize.siteImage / 2,
  borderWidth: hp(0.27),
  borderColor: palette.accent,
} as const;
const centred = { alignItems: 'center', justifyContent: 'center' } as const;

/** The default styles for the fields of profiles and addresses. */
export const DefaultTheme = StyleSheet.create({
  avatarSection: { ...centred, paddingVertical: hp(2.67) },
  avatarButton: {
    alignItems: 'center',
    width: imageSize.siteImage,
    borderRadius: imageSize.siteImage / 2,
  },
  avatar: picture,
  avatarIcon: { ...picture, ...centred },
  cameraIcon: {
    ...centred,
    position: 'absolute',
    bottom: padding.vertical.sm,
    width: hp(3.34),
    height: hp(3.34),
  },
  formField: { marginBottom: hp(2.67) },
  formFieldLabel: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: hp(3.48),
    marginLeft: wp(5.33),
  },
  input: {},
  textInput: { fontSize: Paragraph.FONT_SIZE },
  addressSection: {
    flexDirection: 'row',
    alignItems: 'center',
    marginBottom: margin.vertical.md,
  },
  addressButton: { borderRadius: radius.default, marginRight: wp(5.33) },
  addressButtonText: { marginHorizontal: wp(3.2) },
  addressDesc: { ...centred, minHeight: hp(5.35) },
  addressContent: { height: hp(21.39) },
  listItem: { padding: padding.none },
  prefixZipcodeInput: {
    width: '27%',
    marginRight: margin.horizontal.lg,
    marginBottom: margin.none,
  },
  postfixZipcodeInput: {
    flex: 1,
    marginHorizontal: margin.horizontal.lg,
    marginBottom: margin.none,
  },
  address: { marginHorizontal: wp(5.33), marginBottom: hp(2.41) },
});

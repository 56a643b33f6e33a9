import { isValidElement, type ReactNode } from 'react';
import {
  ScrollView,
  StyleSheet,
  View,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';

import { svgIcons } from '@/assets/icons';

import { height, hp, margin, padding, radius, wd } from '../sizes';
import { lightTheme } from '../theme';
import { getDialogMaxHeight } from './layoutHeights';
import { Overlay } from './Overlay';
import { SvgUri } from './SvgUri';
import { Paragraph, Title, type TypographyProps } from './typography';

const TYPE_ICONS = {
  ok: svgIcons.ok,
  error: svgIcons.error,
  info: svgIcons.info,
  alert: svgIcons.alert,
};

const toTypeIcon = (type: string) =>
  TYPE_ICONS[type.toLowerCase() as keyof typeof TYPE_ICONS] ?? TYPE_ICONS.ok;

interface Props {
  visible: boolean;
  onDismiss?: () => void;
  /** The kind of message, which chooses the picture above the title. */
  type?: string;
  title?: ReactNode;
  titleStyle?: StyleProp<TextStyle>;
  content?: ReactNode;
  contentStyle?: StyleProp<ViewStyle>;
  contentTextStyle?: StyleProp<TextStyle>;
  top?: ReactNode;
  buttons?: ReactNode;
  buttonsStyle?: StyleProp<ViewStyle>;
  footer?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

// The box is white in both themes, and so are its texts dark.
const { text } = lightTheme.colors;

/** The words of a dialog. */
export const DialogText = ({ style, ...props }: TypographyProps) => (
  <Paragraph center color={text} {...props} style={style} />
);

const drawn = (part: ReactNode, draw: (text: ReactNode) => ReactNode) =>
  part === undefined || part === null || part === '' || isValidElement(part) ? part : draw(part);

/** The one look of every dialog: picture, title, content and buttons under each other. */
export const DialogBox = ({
  visible,
  onDismiss,
  type,
  title,
  titleStyle,
  content,
  contentStyle,
  contentTextStyle,
  top,
  buttons,
  buttonsStyle,
  footer,
  style,
}: Props) => (
  <Overlay
    visible={visible}
    onDismiss={onDismiss}
    style={[styles.box, style]}
    accessibilityLabel={typeof title === 'string' ? title : undefined}
  >
    {top}
    {type ? (
      <View style={styles.icon}>
        <SvgUri svgXmlData={toTypeIcon(type)} width={hp(6.68)} height={hp(6.68)} />
      </View>
    ) : null}
    {drawn(title, (words) => (
      <Title bold center color={text} style={[styles.title, titleStyle]}>
        {words}
      </Title>
    ))}
    {content ? (
      <ScrollView
        style={[styles.content, contentStyle]}
        contentContainerStyle={styles.contentInner}
        alwaysBounceVertical={false}
      >
        {drawn(content, (words) => (
          <DialogText style={contentTextStyle}>{words}</DialogText>
        ))}
      </ScrollView>
    ) : null}
    {buttons ? <View style={[styles.buttons, buttonsStyle]}>{buttons}</View> : null}
    {footer}
  </Overlay>
);

const styles = StyleSheet.create({
  box: {
    width: wd(296),
    borderRadius: radius.dialog.default,
    backgroundColor: lightTheme.colors.surface,
    paddingVertical: padding.vertical.xl,
    paddingHorizontal: padding.horizontal.lg,
  },
  icon: { alignItems: 'center', marginBottom: margin.vertical.lg },
  title: { fontSize: Title.FONT_SIZE * 1.06, marginBottom: margin.vertical.sm },
  content: { flexGrow: 0, maxHeight: getDialogMaxHeight() },
  contentInner: { paddingVertical: padding.vertical.sm },
  buttons: {
    flexDirection: 'row',
    gap: wd(10),
    minHeight: height.dialog.actions,
    marginTop: margin.vertical.lg,
  },
});

import { isValidElement, useState, type ReactNode, type RefObject } from 'react';
import {
  ScrollView,
  StyleSheet,
  View,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { common } from '@/assets/energyservice/common';

import { palette, withAlpha } from '../palette';
import { appbarIconStyle, hd, hp, margin, padding, wp } from '../sizes';
import { lightTheme, ThemeContext } from '../theme';
import { useCappedFontSize, useIsLargePrint } from '../useFontScale';
import { Gradient } from './Gradient';
import { getDialogMaxHeight } from './layoutHeights';
import { Overlay } from './Overlay';
import { Paragraph, Title, type TypographyProps } from './typography';
import { ErrorBoundary } from './withErrorBoundary';

const { Ok, Error, Info, Alert } = common.dialog;
const SIGNS = { ok: Ok, error: Error, info: Info, alert: Alert };

const TypeIcon = ({ type }: { type: string }) => {
  const Sign = SIGNS[type.toLowerCase() as keyof typeof SIGNS] ?? Ok;
  return <Sign width={hp(6.68)} height={hp(6.68)} />;
};

interface Props {
  visible: boolean;
  onDismiss?: () => void;
  /** Called when rendering fails, to close the dialog. */
  onFailure: () => void;
  boxRef?: RefObject<View | null>;
  /** The kind of message, which chooses the picture above the title. */
  type?: string;
  top?: ReactNode;
  title?: ReactNode;
  /** The dialog's name for screen readers, if the title isn't a text. */
  label?: string;
  titleStyle?: StyleProp<ViewStyle>;
  titleTextStyle?: StyleProp<TextStyle>;
  /** In the upper right corner. */
  corner?: ReactNode;
  content?: ReactNode;
  contentStyle?: StyleProp<ViewStyle>;
  contentTextStyle?: StyleProp<TextStyle>;
  /** Stays in view when the content scrolls. */
  aboveButtons?: ReactNode;
  buttons?: ReactNode;
  buttonsHorizontal?: boolean;
  buttonsStyle?: StyleProp<ViewStyle>;
  hasWayOnInContent?: boolean;
  footer?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

const { Dialog } = lightTheme;

export const DialogText = (props: TypographyProps) => <Paragraph center {...props} />;

const drawn = (part: ReactNode, draw: (text: string) => ReactNode) => {
  if (typeof part === 'string') return part && draw(part);
  return isValidElement(part) ? part : null;
};

/**
 * The common layout of all dialogs: icon, title, content and buttons below each other. The box is
 * white in the dark theme too, so its content always uses the light theme.
 */
export const DialogBox = ({
  visible,
  onDismiss,
  onFailure,
  boxRef,
  type,
  top,
  title,
  label = typeof title === 'string' ? title : undefined,
  titleStyle,
  titleTextStyle,
  corner,
  content,
  contentStyle,
  contentTextStyle,
  aboveButtons,
  buttons,
  buttonsHorizontal,
  buttonsStyle,
  hasWayOnInContent = false,
  footer,
  style,
}: Props) => {
  const isRow = useButtonRow(buttonsHorizontal);
  const isLarge = useIsLargePrint();
  const titleSize = { fontSize: useCappedFontSize(hd(18)) };
  // In large print, the content's own button can be out of view. The dialog's buttons then scroll
  // with the content, so that cancelling doesn't look like the only choice.
  const areButtonsInContent = hasWayOnInContent && isLarge;
  const buttonGroup = buttons ? (
    <View
      style={[
        Dialog.buttonGroupStyle,
        isRow ? styles.row : styles.column,
        areButtonsInContent && styles.belowWayOn,
        buttonsStyle,
      ]}
    >
      {buttons}
    </View>
  ) : null;
  return (
    <Overlay
      visible={visible}
      onDismiss={onDismiss}
      boxRef={boxRef}
      style={[Dialog.overlayStyle, isLarge && styles.wide, style]}
      accessibilityLabel={label}
    >
      <ThemeContext.Provider value={lightTheme}>
        <ErrorBoundary errorHandler={onFailure}>
          {top}
          {type || title ? (
            <View
              style={[
                Dialog.titleStyle,
                isLarge && styles.narrowEdge,
                !!corner && styles.besideCorner,
                !content && styles.aboveButtons,
                titleStyle,
              ]}
            >
              {type ? (
                <View style={[styles.icon, !!title && styles.aboveTitle]}>
                  <TypeIcon type={type} />
                </View>
              ) : null}
              {drawn(title, (words) => (
                <Title
                  bold
                  center
                  role="heading"
                  style={[titleSize, Dialog.titleTextStyle, titleTextStyle]}
                >
                  {words}
                </Title>
              ))}
            </View>
          ) : null}
          {corner ? <View style={styles.corner}>{corner}</View> : null}
          {content ? (
            <LongContent
              style={[
                styles.contentBox,
                isLarge && styles.narrowEdge,
                !!title && styles.belowTitle,
                contentStyle,
              ]}
              // Content with its own button may also take the height of the header and the tab bar.
              takesAll={hasWayOnInContent}
            >
              {drawn(content, (words) => (
                <DialogText style={[Dialog.contentTextStyle, contentTextStyle]}>{words}</DialogText>
              ))}
              {areButtonsInContent && buttonGroup}
            </LongContent>
          ) : null}
          {aboveButtons}
          {!areButtonsInContent && buttonGroup}
          {footer}
        </ErrorBoundary>
      </ThemeContext.Provider>
    </Overlay>
  );
};

interface LongContentProps {
  style: StyleProp<ViewStyle>;
  /** Lets the content take all the height that the title and the buttons leave. */
  takesAll: boolean;
  children: ReactNode;
}

/** Content that is too high scrolls, and fades out at the bottom until the end is reached. */
const LongContent = ({ style, takesAll, children }: LongContentProps) => {
  const [room, setRoom] = useState(0);
  const [length, setLength] = useState(0);
  const [isAtEnd, setIsAtEnd] = useState(false);
  const greatest = Math.min(Number(maxHeight), getDialogMaxHeight(useSafeAreaInsets()));
  const isLong = room > 0 && length > room + 1;
  // Without `maxHeight`, which would put the beginning of long content out of reach.
  const { maxHeight: _, ...whole } = StyleSheet.flatten(style) ?? {};
  return (
    <View style={[styles.content, !takesAll && { maxHeight: greatest }, isLong && styles.long]}>
      <ScrollView
        tabIndex={isLong ? 0 : undefined}
        contentContainerStyle={whole}
        alwaysBounceVertical={false}
        scrollEventThrottle={100}
        onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.height)}
        onContentSizeChange={(_, height) => setLength(height)}
        onScroll={({ nativeEvent }) => setIsAtEnd(nativeEvent.contentOffset.y + room > length - 1)}
      >
        {children}
      </ScrollView>
      {isLong && !isAtEnd ? (
        <View style={styles.fade}>
          <Gradient colors={FADE} />
        </View>
      ) : null}
    </View>
  );
};

const FADE = [withAlpha(palette.white, 0), palette.white] as const;

/** Whether the buttons share a row. Large print has no room for two words side by side. */
export const useButtonRow = (isWanted = true) => !useIsLargePrint() && isWanted;

/** Buttons share a row evenly, and lie under each other in a column. */
export const toButtonLayout = (isHorizontal: boolean, isLast: boolean) => {
  if (isHorizontal) return styles.inRow;
  return isLast ? styles.lastInColumn : styles.inColumn;
};

const { maxHeight, ...contentBox } = Dialog.contentStyle;

const styles = StyleSheet.create({
  wide: { width: wp(92) },
  narrowEdge: { paddingHorizontal: padding.horizontal.md },
  icon: { alignItems: 'center' },
  aboveTitle: { marginBottom: margin.vertical.md },
  corner: { position: 'absolute', top: 0, right: 0 },
  besideCorner: { paddingHorizontal: appbarIconStyle.width },
  aboveButtons: { paddingBottom: padding.vertical.xl },
  content: { flexShrink: 1 },
  long: { marginBottom: margin.vertical.md },
  fade: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: hd(32),
    pointerEvents: 'none',
  },
  contentBox,
  belowTitle: { paddingTop: padding.vertical.md },
  belowWayOn: { marginTop: margin.vertical.lg },
  row: { flexDirection: 'row' },
  column: { flexDirection: 'column' },
  inRow: { flex: 1, marginHorizontal: margin.horizontal.md },
  inColumn: {
    alignSelf: 'stretch',
    marginHorizontal: margin.horizontal.md,
    marginBottom: margin.vertical.md,
  },
  lastInColumn: { alignSelf: 'stretch', marginHorizontal: margin.horizontal.md },
});

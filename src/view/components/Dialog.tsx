import type { ReactNode } from 'react';
import { StyleSheet, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { useSelector } from 'react-redux';

import type { ScreenDialogType } from '@/config/constants';
import { uiSelectors } from '@/store/domain/ui/selectors';
import { t } from '@/translations';

import { height } from '../sizes';
import { ActiveButton } from './ActiveButton';
import { DialogBox, DialogText } from './DialogBox';

/**
 * A dialog that a screen keeps in its own state. It never closes by itself: a screen hides it with
 * a description that is only { visible: false }.
 */
export interface ModalOptions {
  visible?: boolean;
  type?: ScreenDialogType;
  title?: string;
  content?: string;
  onClose?: () => void;
  closeLabel?: string;
  onConfirm?: () => void;
  confirmLabel?: string;
  closeButton?: () => ReactNode;
  renderTitle?: () => ReactNode;
  renderContent?: () => ReactNode;
  renderBottom?: () => ReactNode;
  renderFooter?: () => ReactNode;
  onDismiss?: () => void;
  dismissable?: boolean;
  /** The screens over which the dialog may lie; none named: all. */
  showAllowedScreens?: readonly string[];
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  contentStyle?: StyleProp<ViewStyle>;
  actionsStyle?: StyleProp<ViewStyle>;
  actionButtonStyle?: StyleProp<ViewStyle>;
}

const everywhere: readonly string[] = [];

export const Dialog = ({
  visible = false,
  type,
  title,
  content,
  onClose,
  closeLabel,
  onConfirm,
  confirmLabel,
  closeButton,
  renderTitle,
  renderContent,
  renderBottom,
  renderFooter,
  onDismiss,
  dismissable = false,
  showAllowedScreens = everywhere,
  style,
  titleStyle,
  contentStyle,
  actionsStyle,
  actionButtonStyle,
}: ModalOptions) => {
  const screen = useSelector(uiSelectors.getCurrentScreen);
  const isAllowed = !showAllowedScreens.length || showAllowedScreens.includes(screen ?? '');
  const buttonStyle = [styles.button, actionButtonStyle];
  return (
    <DialogBox
      visible={visible && isAllowed}
      onDismiss={dismissable ? (onDismiss ?? onClose) : undefined}
      type={type}
      title={renderTitle?.() ?? title}
      titleStyle={titleStyle}
      content={
        renderContent || renderBottom ? (
          <>
            {content ? <DialogText>{content}</DialogText> : null}
            {renderContent?.()}
            {renderBottom?.()}
          </>
        ) : (
          content
        )
      }
      contentStyle={contentStyle}
      buttonsStyle={actionsStyle}
      buttons={
        <>
          {closeButton?.() ?? (
            <ActiveButton
              testID="dialog_close_button"
              outlined={!!onConfirm}
              label={closeLabel ?? t(onConfirm ? 'Cancel' : 'Confirm')}
              height={height.dialog.actions}
              style={buttonStyle}
              onPress={onClose}
            />
          )}
          {onConfirm ? (
            <ActiveButton
              testID="dialog_confirm_button"
              label={confirmLabel ?? t('Confirm')}
              height={height.dialog.actions}
              style={buttonStyle}
              onPress={onConfirm}
            />
          ) : null}
        </>
      }
      footer={renderFooter?.()}
      style={style}
    />
  );
};

const styles = StyleSheet.create({ button: { flex: 1 } });

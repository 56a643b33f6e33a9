import { isValidElement, type ReactNode } from 'react';
import { View } from 'react-native';

import type { DialogButton, DialogProps } from '@/store/runtime/dialog';

import { lightTheme } from '../theme';
import { ActiveButton } from './ActiveButton';
import { DialogBox, toButtonLayout } from './DialogBox';
import { Subheading, type TypographyComponent } from './typography';

interface Props {
  dialog: DialogProps;
  onButton: (button: DialogButton) => void;
  /** Draws a content that the description only names. */
  renderNamed?: (component: string, props?: Record<string, unknown>) => ReactNode;
  buttonTextComponent?: TypographyComponent;
}

/** A dialog that lies above every screen, drawn from its description in the state. */
export const OverlayDialog = ({ dialog, onButton, renderNamed, buttonTextComponent }: Props) => {
  const { content, buttons = [], buttonsHorizontal = true } = dialog;
  const isNamed = typeof content === 'object' && content !== null && !isValidElement(content);
  const named = isNamed
    ? (content as { component: string; props?: Record<string, unknown> })
    : null;
  return (
    <DialogBox
      visible={dialog.visible === true}
      type={dialog.type}
      top={dialog.top}
      title={dialog.title}
      titleStyle={dialog.titleStyle}
      titleTextStyle={dialog.titleTextStyle}
      content={named ? renderNamed?.(named.component, named.props) : (content as ReactNode)}
      contentStyle={dialog.contentStyle}
      contentTextStyle={dialog.contentTextStyle}
      footer={dialog.bottom}
      style={dialog.containerStyle}
      buttonsHorizontal={buttonsHorizontal}
      buttonsStyle={dialog.buttonGroupStyle}
      buttons={
        buttons.length > 0 &&
        buttons.map((button, index) => (
          <View
            key={button.label ?? index}
            style={toButtonLayout(buttonsHorizontal, index === buttons.length - 1)}
          >
            {button.buttonComponent ?? (
              <ActiveButton
                label={button.label}
                outlined={button.reverseStyle || (buttons.length > 1 && isWayBack(button))}
                textComponent={buttonTextComponent ?? Subheading}
                style={[lightTheme.Dialog.buttonStyle, dialog.buttonStyle]}
                textStyle={[
                  lightTheme.Dialog.buttonTextStyle,
                  dialog.buttonTextStyle,
                  button.labelStyle,
                ]}
                onPress={() => onButton(button)}
                {...button.buttonProps}
              />
            )}
          </View>
        ))
      }
    />
  );
};

/** A button that asks for nothing answers "no". */
const isWayBack = ({ buttonAction, onPress }: DialogButton) => !buttonAction && !onPress;

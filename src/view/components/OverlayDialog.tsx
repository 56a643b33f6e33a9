import { isValidElement } from 'react';
import { StyleSheet, View } from 'react-native';

import type { DialogButton, DialogProps } from '@/store/runtime/dialog';

import { height, margin } from '../sizes';
import { ActiveButton } from './ActiveButton';
import { DialogBox } from './DialogBox';

interface Props {
  dialog: DialogProps;
  onButton: (button: DialogButton) => void;
  /** Draws a content that the description only names. */
  renderNamed: (component: string, props?: Record<string, unknown>) => React.ReactNode;
}

/** A dialog that lies above every screen, drawn from its description in the state. */
export const OverlayDialog = ({ dialog, onButton, renderNamed }: Props) => {
  const { content, buttons = [], buttonsHorizontal = true } = dialog;
  const isNamed = typeof content === 'object' && content !== null && !isValidElement(content);
  const named = isNamed
    ? (content as { component: string; props?: Record<string, unknown> })
    : null;
  return (
    <DialogBox
      visible={dialog.visible === true}
      type={dialog.type}
      title={dialog.title}
      titleStyle={dialog.titleTextStyle}
      content={named ? renderNamed(named.component, named.props) : (content as React.ReactNode)}
      contentStyle={dialog.contentStyle}
      contentTextStyle={dialog.contentTextStyle}
      top={dialog.top}
      footer={dialog.bottom}
      style={dialog.containerStyle}
      buttonsStyle={[!buttonsHorizontal && styles.column, dialog.buttonGroupStyle]}
      buttons={buttons.map((button, index) => (
        <View key={index} style={buttonsHorizontal ? styles.inRow : styles.inColumn}>
          {button.buttonComponent ?? (
            <ActiveButton
              label={button.label}
              // The way on is last, where the thumb is; what stands before it leads back.
              outlined={buttons.length > 1 && index < buttons.length - 1}
              height={height.dialog.actions}
              style={dialog.buttonStyle}
              textStyle={[dialog.buttonTextStyle, button.labelStyle]}
              onPress={() => onButton(button)}
              {...button.buttonProps}
            />
          )}
        </View>
      ))}
    />
  );
};

const styles = StyleSheet.create({
  column: { flexDirection: 'column' },
  inRow: { flex: 1 },
  inColumn: { marginBottom: margin.vertical.sm },
});

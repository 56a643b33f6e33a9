import type { Action } from '@reduxjs/toolkit';
import type { ReactElement } from 'react';

export type DialogType = 'OK' | 'ERROR' | 'INFO' | 'ALERT';

/**
 * Content that is more than text. A flow names it, and the dialog host finds the drawing: the
 * state holds nothing drawn.
 */
export interface NamedContent {
  component: string;
  props?: Record<string, unknown>;
}

export interface DialogButton {
  label?: string;
  /** What a press dispatches; without it the answer is no. */
  buttonAction?: (params: never) => Action;
  buttonActionParams?: object;
  onPress?: (context: { dispatch: (action: Action) => unknown }) => unknown;
  buttonComponent?: ReactElement;
  reverseStyle?: boolean;
  buttonProps?: Record<string, unknown>;
  labelStyle?: object;
}

/** The description of a dialog that lies above every screen. */
export interface DialogProps {
  visible?: boolean;
  name?: string;
  /** The id of what it is about. */
  about?: string;
  type?: DialogType | '';
  title?: string | ReactElement;
  /** Names a dialog without a title for those who don't see it. */
  label?: string;
  content?: string | ReactElement | NamedContent;
  buttons?: DialogButton[];
  buttonsHorizontal?: boolean;
  /** The content has a button of its own, which comes before those of the dialog. */
  hasWayOnInContent?: boolean;
  top?: ReactElement;
  bottom?: ReactElement;
  /** When not empty, the dialog shows only while one of these screens is on top. */
  showAllowedScreens?: string[];
  containerStyle?: object;
  titleStyle?: object;
  titleTextStyle?: object;
  contentStyle?: object;
  contentTextStyle?: object;
  buttonGroupStyle?: object;
  buttonStyle?: object;
  buttonTextStyle?: object;
  bottomStyle?: object;
}

import { Children, useState, type ReactNode } from 'react';

import { Touchable, type TouchableProps } from './Touchable';

interface Props extends Omit<TouchableProps, 'children' | 'onPress' | 'disabled'> {
  /** The view to begin with. It is read once. */
  initialIndex?: number;
  onChangeGroup?: (index: number) => void;
  children?: ReactNode;
}

/** Shows one of its children; a tap shows the next, and after the last the first again. */
export const ChangeGroup = ({ initialIndex = 0, onChangeGroup, children, ...props }: Props) => {
  const [modeIndex, setModeIndex] = useState(initialIndex);
  const views = Children.toArray(children);
  const shown = modeIndex in views ? modeIndex : 0;
  const changeMode = () => {
    const next = (shown + 1) % views.length;
    onChangeGroup?.(next);
    setModeIndex(next);
  };
  return (
    <Touchable {...props} disabled={views.length < 2} onPress={changeMode}>
      {views[shown]}
    </Touchable>
  );
};

import { toFlag } from '../reportedValues';

/** What of a bath is on or off. Of the last two one runs at a time. */
export type BathControl = 'power' | 'autoPouring' | 'reHeating';

/** Whether each is on. Nothing for what nobody knows. */
export type BathSwitches = Partial<Record<BathControl, boolean>>;

/** What is known after an order. Without `isOn` nobody knows whether it was followed. */
export const afterOrder = (control: BathControl, isOn?: boolean): BathSwitches => {
  // Without power nothing runs, and nothing of it goes on by itself when the power is back.
  if (control === 'power')
    return isOn ? { power: isOn } : { power: isOn, autoPouring: isOn, reHeating: isOn };
  if (isOn === false) return { [control]: isOn };
  const other = isOn && false;
  return { autoPouring: other, reHeating: other, [control]: isOn };
};

/** The same as a machine tells it, in its own fields. */
export const toHeaterFields = <Field extends string>(
  switches: BathSwitches,
  fields: Record<BathControl, Field>,
  { ON, OFF }: { ON: string; OFF: string },
) =>
  Object.fromEntries(
    Object.entries(switches).map(([control, isOn]) => [
      fields[control as BathControl],
      toFlag(isOn, ON, OFF),
    ]),
  ) as Partial<Record<Field, string>>;

import { useEffect, useMemo, useRef, useState, type ReactNode } from 'react';

import type { IconKey } from '@/assets/icons';
import { t } from '@/translations';

import { Dialog, type ModalOptions } from '../components/Dialog';
import { Icon } from '../components/Icon';
import { useLayer } from '../components/Portal';
import { Touchable } from '../components/Touchable';
import { UnderlineLinkedText } from '../components/UnderlineLinkedText';
import { appbarIconStyle } from '../sizes';
import { useScreenFocus } from './useScreenFocus';
import { useIsLong } from './LoadingOverlay';

/** What a dialog says. Its buttons give the answer; nobody opens or closes it by hand. */
export type Notice = Omit<
  ModalOptions,
  | 'visible'
  | 'isWorking'
  | 'failure'
  | 'onClose'
  | 'onConfirm'
  | 'closeButton'
  | 'onDismiss'
  | 'dismissable'
>;

export interface Choice<Value> extends Notice {
  /** What is chosen before the member touches anything. */
  start: Value;
  renderChoice: (value: Value, change: (value: Value) => void) => ReactNode;
}

export interface Question extends Notice {
  /** What the answer sets off. The dialog stays until it has ended; after a failure too, and says so. */
  runOnConfirm?: () => unknown;
  /** Nothing leads back: the one button confirms. */
  hasNoCancel?: boolean;
  /** In the place of a second button a link below leads away. */
  cancelLinkLabel?: string;
  /** In the place of a second button a picture in the corner confirms; its name is `confirmLabel`. */
  cornerIcon?: IconKey;
}

/** For `work` that has come half way: what the member reads in place of the common words. */
export class UserFacingError extends Error {}

const toFailure = (error: unknown) =>
  error instanceof UserFacingError
    ? error.message
    : t('An error has occurred. Please try again after a while.');

export interface Ask {
  /** One button. Settles when the member has read it. */
  tell: (notice: Notice) => Promise<void>;
  /** Two buttons. True only for the one that confirms this very question. */
  confirm: (question: Question) => Promise<boolean>;
  /** Something to choose, and two buttons. Nothing when the member cancels. */
  choose: <Value>(choice: Choice<Value>) => Promise<Value | undefined>;
  /** What the dialog says is out of date: it goes, and counts as answered with "no". */
  withdraw: () => void;
}

/**
 * The dialogs of a screen, one at a time; the next one answers the former with "no". They show only
 * over their own screen. Once it is gone no answer comes, so what follows an `await` never reaches a
 * member who has left.
 */
export const useDialogs = (): Ask => {
  const [dialog, setDialog] = useState<ReactNode>(null);
  const { isScreenFocused } = useScreenFocus(!!dialog);
  useLayer(isScreenFocused ? dialog : null);

  /** Answers the open question with "no". */
  const refuse = useRef<() => void>(undefined);
  useEffect(
    () => () => {
      refuse.current = undefined;
    },
    [],
  );

  /** The question that stands. One whose work ends late mustn't close another. */
  const standing = useRef<object>(undefined);

  return useMemo(() => {
    let count = 0;
    const ask = <Value,>({ runOnConfirm, start, ...question }: Asked<Value>) =>
      new Promise<Value | undefined>((resolve) => {
        refuse.current?.();
        refuse.current = () => resolve(undefined);
        standing.current = question;
        // It goes on while the member reads something else and the dialog is away.
        let isWorking = false;
        let failure: string | undefined;
        let value = start;
        const key = ++count;
        const show = () => {
          if (standing.current !== question) return;
          const state = { value, isWorking, failure };
          setDialog(
            <OpenDialog key={key} {...{ ...question, ...state, change, accept, decline }} />,
          );
        };
        const change = (next: Value) => {
          value = next;
          show();
        };
        const answer = (given?: Value) => {
          if (standing.current === question) {
            standing.current = undefined;
            refuse.current = undefined;
            setDialog(null);
          }
          resolve(given);
        };
        const accept = async () => {
          if (isWorking) return;
          if (!runOnConfirm) return answer(value);
          isWorking = true;
          failure = undefined;
          show();
          try {
            await runOnConfirm();
            answer(value);
          } catch (error) {
            // The question stands, and can be answered again.
            failure = toFailure(error);
          }
          isWorking = false;
          show();
        };
        const decline = () => {
          if (!isWorking) answer();
        };
        show();
      });
    return {
      tell: async (notice) => void (await ask({ notice, start: undefined, isQuestion: false })),
      confirm: async ({ runOnConfirm, hasNoCancel, cancelLinkLabel, cornerIcon, ...notice }) =>
        !!(await ask({
          notice,
          start: true,
          isQuestion: true,
          runOnConfirm,
          hasNoCancel,
          cancelLinkLabel,
          cornerIcon,
        })),
      choose: ({ start, renderChoice, ...notice }) =>
        ask({ notice, start, renderChoice, isQuestion: true }),
      withdraw: () => {
        refuse.current?.();
        refuse.current = undefined;
        standing.current = undefined;
        setDialog(null);
      },
    };
  }, []);
};

interface Asked<Value> extends Pick<
  Question,
  'runOnConfirm' | 'hasNoCancel' | 'cancelLinkLabel' | 'cornerIcon'
> {
  notice: Notice;
  start: Value;
  renderChoice?: Choice<Value>['renderChoice'];
  isQuestion: boolean;
}

interface OpenProps<Value> extends Omit<Asked<Value>, 'work' | 'start'> {
  value: Value;
  change: (value: Value) => void;
  /** What the answer has set off still runs. */
  isWorking: boolean;
  failure?: string;
  accept: () => Promise<void>;
  decline: () => void;
}

const OpenDialog = <Value,>({
  notice,
  value,
  change,
  renderChoice,
  isQuestion,
  hasNoCancel = false,
  cancelLinkLabel,
  cornerIcon,
  isWorking,
  failure,
  accept,
  decline,
}: OpenProps<Value>) => {
  const isLong = useIsLong(isWorking);
  const onConfirm = isQuestion ? () => void accept() : undefined;
  return (
    <Dialog
      {...notice}
      {...(hasNoCancel || cancelLinkLabel
        ? { closeLabel: notice.confirmLabel, onClose: onConfirm }
        : { onClose: decline, onConfirm: cornerIcon ? undefined : onConfirm })}
      {...(cornerIcon && {
        renderRight: () => (
          <Touchable
            style={appbarIconStyle}
            accessibilityLabel={notice.confirmLabel}
            onPress={onConfirm}
          >
            <Icon name={cornerIcon} />
          </Touchable>
        ),
      })}
      {...(cancelLinkLabel && {
        renderFooter: () => (
          <UnderlineLinkedText onPress={decline}>{cancelLinkLabel}</UnderlineLinkedText>
        ),
      })}
      visible
      isWorking={isLong}
      failure={failure}
      renderContent={renderChoice ? () => renderChoice(value, change) : notice.renderContent}
    />
  );
};

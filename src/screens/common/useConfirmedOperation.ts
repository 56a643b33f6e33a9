import type { OperationHandler } from '@/store/domain/contentAction';
import { t, type TextKey } from '@/translations';
import { useDialogs } from '@/view/screen/useDialogs';
import { useSend } from '@/view/screen/useSend';

interface ActionTexts {
  title?: TextKey;
  content?: TextKey;
  confirmLabel?: TextKey;
}

/** The texts of the dialogs before and after an operation in the home. */
export interface OperationTexts {
  request: ActionTexts;
  success: ActionTexts;
  failure: ActionTexts;
}

export const noTexts: OperationTexts = { request: {}, success: {}, failure: {} };

const toText = (key?: TextKey) => key && t(key);

/**
 * For buttons that the server defines: asks before something happens in the home, and shows the
 * result. Without a title of its own, the dialog shows the label of the button.
 */
export const useConfirmedOperation = ({ request, success, failure } = noTexts) => {
  const { tell, confirm } = useDialogs();
  const { send } = useSend({
    send: async (operate: () => unknown) => operate(),
    done: () =>
      tell({
        type: 'ok',
        title: t(success.title ?? 'Success transmission'),
        content: toText(success.content),
      }),
    failed: () =>
      tell({
        type: 'error',
        title: t(failure.title ?? 'Failure transmission'),
        content: toText(failure.content),
      }),
    overlay: 'atOnce',
  });

  return (label = ''): OperationHandler =>
    async (operation: (...values: never[]) => unknown, ...values: unknown[]) => {
      const isSure = await confirm({
        type: 'info',
        title: toText(request.title) ?? label,
        content: toText(request.content),
        confirmLabel: toText(request.confirmLabel),
      });
      if (isSure) send(() => operation(...(values as never[])));
    };
};

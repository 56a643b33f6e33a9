import { createContext, useContext, useMemo, useRef, useState } from 'react';
import { useSelector, useStore } from 'react-redux';

import { core } from '@/store/core';
import type { AppState } from '@/store/createAppStore';
import { domain } from '@/store/domain';
import { t } from '@/translations';
import { useAsk, type Question } from '@/view/screen/useAsk';
import { useSend } from '@/view/screen/useSend';
import { useStay } from '@/view/screen/useStay';
import { useToast } from '@/view/screen/useToast';

const { getSelectedSiteId, getSite } = core.selectors.site;

export interface Command {
  /** The control that shows that it works. */
  control: string;
  /** Without one it goes out at once. */
  question?: Question;
  /**
   * The request, for the home in which it was asked for. What it says is settled with the question:
   * the machine may have changed since then.
   */
  send: (siteId: string) => Promise<unknown>;
  /** What follows a success before the member hears of it: mostly to keep what is expected now. */
  sent?: (siteId: string) => unknown;
  failed?: () => unknown;
  /** Covers the screen in the place of the control's own sign. */
  isCovering?: boolean;
}

interface Commands {
  /** Asks, sends and tells how it went. One at a time: what comes meanwhile isn't heard. */
  give: (command: Command) => void;
  /** The control whose command is on its way. */
  running?: string;
}

const CommandContext = createContext<Commands>({ give: () => {} });
export const CommandProvider = CommandContext.Provider;

/** What the controls inside an `ApplianceFrame` make their machine do. */
export const useCommands = () => useContext(CommandContext);

/** One machine's commands. After a failure nobody knows what it does: it is asked. */
export const useCommanding = (readAgain: () => void) => {
  const { dispatch, getState } = useStore<AppState>();
  const siteId = useSelector(getSelectedSiteId) ?? '';
  const { confirm } = useAsk();
  const { show, toast } = useToast();
  const [current, setCurrent] = useState<Command>();

  const isHere = useRef(false);
  useStay(
    () => (isHere.current = true),
    () => (isHere.current = false),
  );

  const { isSending, send } = useSend({
    send: async (command: Command, home: string) => {
      try {
        await command.send(home);
        // A sign-out ends the wait, and nothing may follow it.
        if (getSelectedSiteId(getState())) await command.sent?.(home);
      } catch (error) {
        // A machine may take a minute. Whoever has gone on, or put the phone away, counts on it.
        if (!isHere.current) dispatch(toFarFailure(command, getSite(getState(), { siteId: home })));
        throw error;
      }
    },
    done: () => show('comfort', t('Success transmission')),
    failed: (_, command) => {
      command.failed?.();
      readAgain();
      show('alarm', t('Failure transmission'));
    },
    overlay: current?.isCovering ? 'late' : 'none',
  });

  const commands = useMemo<Commands>(() => {
    const give = async (command: Command) => {
      if (isSending || (command.question && !(await confirm(command.question)))) return;
      setCurrent(command);
      send(command, siteId);
    };
    return {
      give: (command) => void give(command),
      running: isSending ? current?.control : undefined,
    };
  }, [confirm, current, isSending, send, siteId]);
  return { commands, isSending, toast };
};

/** Lies above whatever the member looks at by now, maybe another home. */
const toFarFailure = ({ question }: Command, { name }: { name?: string }) =>
  domain.actions.uiScreen.dialog.showDialog({
    dialog: {
      visible: true,
      type: 'ERROR',
      title: question?.title ?? t('Error'),
      content: [name, t('Failure transmission')].filter(Boolean).join('\n'),
      buttons: [{ label: t('Confirm') }],
    },
  });

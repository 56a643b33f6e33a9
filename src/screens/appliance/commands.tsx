import { createContext, useContext, useMemo, useState } from 'react';
import { useSelector, useStore } from 'react-redux';

import { DeadlineError } from '@/platform/deadline';
import { useErrorDialogAfterLeaving } from '@/screens/common/useErrorDialogAfterLeaving';
import { core } from '@/store/core';
import type { AppState } from '@/store/createAppStore';
import { t } from '@/translations';
import { useDialogs, type Question } from '@/view/screen/useDialogs';
import { useSend } from '@/view/screen/useSend';
import { useToast } from '@/view/screen/useToast';

const { getSelectedSiteId } = core.selectors.site;

export interface Command {
  /** The control that shows that it works. */
  control: string;
  /** Without one it goes out at once, and `title` says what it is. */
  question?: Question;
  title?: string;
  /**
   * The request, for the home in which it was asked for. What it says is settled with the question:
   * the machine may have changed since then.
   */
  send: (siteId: string) => Promise<unknown>;
  /** What follows a success before the member hears of it: mostly to keep what is expected now. */
  sent?: (siteId: string) => unknown;
  /** What the machine is asked after that. A failure shows as that of any reading. */
  readAfterSuccess?: () => Promise<unknown>;
  /** What follows a failure that leaves open whether the machine does it: mostly to forget what it did. */
  unconfirmed?: (siteId: string) => unknown;
  failed?: () => unknown;
  /** Covers the screen in the place of the control's own sign. */
  hasOverlay?: boolean;
}

interface Commands {
  /** Asks, sends and tells how it went. One at a time: what comes meanwhile isn't heard. */
  runCommand: (command: Command) => void;
  /** The control whose command is on its way. */
  running?: string;
}

const CommandContext = createContext<Commands>({ runCommand: () => {} });
export const CommandProvider = CommandContext.Provider;

/** What the controls inside an `ApplianceFrame` make their machine do. */
export const useCommands = () => useContext(CommandContext);

interface Machine {
  /** How the home calls it. */
  name?: string;
  readAgain: () => void;
  /** Tells when a reading fails. */
  trackFailure: (reading: Promise<unknown>) => void;
}

/** One machine's commands. After a failure nobody knows what it does: it is asked. */
export const useCommanding = ({ name, readAgain, trackFailure }: Machine) => {
  const { getState } = useStore<AppState>();
  const siteId = useSelector(getSelectedSiteId) ?? '';
  const { confirm } = useDialogs();
  const { show, toast } = useToast();
  const [current, setCurrent] = useState<Command>();

  // A machine may take a minute.
  const tellIfAway = useErrorDialogAfterLeaving();

  const { isSending, send } = useSend({
    send: async (command: Command, home: string) => {
      try {
        await command.send(home);
        // A sign-out ends the wait, and nothing may follow it.
        if (!getSelectedSiteId(getState())) return;
        await command.sent?.(home);
        if (command.readAfterSuccess) trackFailure(command.readAfterSuccess());
      } catch (error) {
        // What never left has changed nothing.
        if (!(error instanceof DeadlineError)) command.unconfirmed?.(home);
        const title = command.question?.title ?? command.title ?? t('Error');
        tellIfAway({ title, name, siteId: home, text: t('Failure transmission') });
        throw error;
      }
    },
    done: () => show('comfort', t('Success transmission')),
    failed: (_, command) => {
      command.failed?.();
      readAgain();
      show('alarm', t('Failure transmission'));
    },
    overlay: current?.hasOverlay ? 'late' : 'none',
  });

  const commands = useMemo<Commands>(() => {
    const give = async (command: Command) => {
      if (isSending || (command.question && !(await confirm(command.question)))) return;
      setCurrent(command);
      send(command, siteId);
    };
    return {
      runCommand: (command) => void give(command),
      running: isSending ? current?.control : undefined,
    };
  }, [confirm, current, isSending, send, siteId]);
  return { commands, isSending, toast };
};

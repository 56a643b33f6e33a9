import { useState } from 'react';

import type { SonyMflCustomState } from '@/api/sonyMfl';
import { domain } from '@/store/domain';
import { useAppDispatch } from '@/store/hooks';
import { t } from '@/translations';
import { useSiteAuthorization } from '@/view/components/hocComponents';
import type { Question } from '@/view/screen/useDialogs';

import { useCommands } from '../commands';

const { execDeviceCapability, saveCustomState } = domain.actions.externalService.sony_mfl;

interface Capability {
  id: string;
  argument?: { name: string };
}

export interface LightCommand {
  /** The control that gives it. */
  control: string;
  capability: Capability;
  /** What the capability's argument says. */
  value?: string | number | boolean;
  question?: Question;
  /** What it is, for one without a question. */
  title?: string;
  /** What counts after a success until the light tells itself. */
  expected?: SonyMflCustomState;
  /** Follows a success in the place of that. */
  sent?: (siteId: string) => Promise<unknown>;
  /** Follows a failure that leaves open what became of it. */
  unconfirmed?: () => unknown;
}

/** Gives a light, and whatever it steers, its commands. */
export const useLight = (deviceId: string) => {
  const dispatch = useAppDispatch();
  const { runCommand, running } = useCommands();
  const { siteAuthorization } = useSiteAuthorization();
  const [refusals, setRefusals] = useState(0);
  const countRefusal = () => setRefusals((count) => count + 1);

  const keep = ({ light, audio }: SonyMflCustomState) => {
    const change = (known: SonyMflCustomState) => ({
      ...(light && { light: { ...known.light, ...light } }),
      ...(audio && { audio: { ...known.audio, ...audio } }),
    });
    dispatch(saveCustomState({ parentId: deviceId, change }));
  };

  const run = ({ capability, value, expected, sent, ...command }: LightCommand) => {
    const { id: capabilityId, argument } = capability;
    const data = { arguments: argument && value !== undefined ? { [argument.name]: value } : {} };
    // A slider that is moved by keys or by a screen reader doesn't notice that the screen is blocked.
    if (running) return countRefusal();
    runCommand({
      ...command,
      send: (siteId) =>
        dispatch(execDeviceCapability.request({ siteId, deviceId, capabilityId, data })),
      sent: sent ?? (() => expected && keep(expected)),
      failed: countRefusal,
      hasOverlay: true,
    });
  };

  return {
    run,
    running,
    disabled: !siteAuthorization.update,
    /** For the `key` of a slider: whatever it shows after a refusal, the light doesn't do it. */
    refusals,
  };
};

/** What is asked before anything that the wall switch could prevent. */
export const toWallSwitchDialog = (title: string, confirmLabel = title): Question => ({
  type: 'info',
  title,
  content: t('Make sure that the wall switch of the lighting is turned on.'),
  confirmLabel,
});

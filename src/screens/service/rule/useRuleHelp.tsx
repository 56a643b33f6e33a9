import type { ComponentType } from 'react';
import { useSelector } from 'react-redux';

import type { ScreenProps } from '@/platform/navigation/routes';
import { core } from '@/store/core';
import type { AppState } from '@/store/createAppStore';
import { domain } from '@/store/domain';
import { useDialogs } from '@/view/screen/useDialogs';
import { useHeaderHandler } from '@/view/screen/useHeaderHandler';

import type { ServiceParams } from '../routes';
import type { TutorialProps } from './tutorials';
import { toTutorialTitle } from './tutorialTitle';

/** What a screen of a sensor service gets: the kind of the service, and what introduces it. */
export interface RuleScreenProps extends ScreenProps<ServiceParams> {
  templateKey: string;
  Tutorial: ComponentType<TutorialProps>;
}

/** The header's help: the tutorial of the service, with the pictures of the hub that runs it. */
export const useRuleHelp = (
  { templateKey, Tutorial, ...screen }: RuleScreenProps,
  hubId?: string | null,
) => {
  const { type = '', item } = screen.route.params ?? {};
  const hub = useSelector(
    (state: AppState) => core.selectors.device.getDeviceMap(state)[hubId ?? ''],
  );
  const initialModel = useSelector(domain.selectors.userInitial.getInitialModel);
  const { tell } = useDialogs();
  useHeaderHandler(
    screen,
    'onHelpPress',
    () =>
      void tell({
        title: toTutorialTitle(type, item),
        renderContent: () => (
          <Tutorial templateId={templateKey} parentDevice={hub} initialModel={initialModel} />
        ),
      }),
  );
};

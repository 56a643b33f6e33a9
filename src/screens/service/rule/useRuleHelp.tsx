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

/** The props of a service's screen, with the id and the tutorial of the service's template. */
export interface RuleScreenProps extends ScreenProps<ServiceParams> {
  templateKey: string;
  Tutorial: ComponentType<TutorialProps>;
}

/** Lets the header's help button open the service's tutorial, with the pictures of its hub. */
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

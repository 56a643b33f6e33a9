import type { ComponentType } from 'react';

import { MODE } from '@/config/constants';
import { DOMAIN_CONSTANT } from '@/store/domain/constant';

import RuleCard, { Ventilation as VentilationCard } from '../cards/RuleCard';
import { VentilationDetail } from '../ventilation/VentilationDetail';
import { RuleDetail } from './RuleDetail';
import { DefaultRuleSetting } from './setting/DefaultRuleSetting';
import { VentilationSetting } from './setting/VentilationSetting';
import {
  GoOut,
  HeatStroke,
  Life,
  Security,
  VentilationTutorial,
  type TutorialProps,
} from './tutorials';
import type { RuleScreenProps } from './useRuleHelp';

/**
 * The components for one template of sensor services. The screens are functions, so that they are
 * loaded only when they open.
 */
interface RuleScreens {
  card: ComponentType<{ item: never }>;
  detail: () => ComponentType<RuleScreenProps>;
  setting: () => ComponentType<RuleScreenProps>;
  tutorial: ComponentType<TutorialProps>;
}

const defaultScreens: RuleScreens = {
  card: RuleCard,
  detail: () => RuleDetail,
  setting: () => DefaultRuleSetting,
  tutorial: Security,
};

/** By template id. Components that an entry lacks come from `defaultScreens`. */
export const RULE_SCREENS: Record<string, Partial<RuleScreens>> = {
  kanni001: { tutorial: Security },
  zaita003: { tutorial: GoOut },
  seika004: { tutorial: Life },
  nechu005: { tutorial: HeatStroke },
  kanki006: {
    card: VentilationCard,
    detail: () => VentilationDetail,
    setting: () => VentilationSetting,
    tutorial: VentilationTutorial,
  },
  default: defaultScreens,
};

const { RULE } = DOMAIN_CONSTANT.SERVICE.TYPE;

interface ServiceItem {
  id?: string;
  templateId?: string;
}

/** The template's id: `templateId` of a home card, or `id` of an entry of the template list. */
export const toKey = (type?: string | null, item: ServiceItem = {}, mode?: string): string => {
  if (type !== RULE) return '';
  return (mode === MODE.TYPE.UPDATE ? item.templateId : item.id) ?? '';
};

export const toRuleScreens = (key: string): RuleScreens => ({
  ...defaultScreens,
  ...(Object.hasOwn(RULE_SCREENS, key) && RULE_SCREENS[key]),
});

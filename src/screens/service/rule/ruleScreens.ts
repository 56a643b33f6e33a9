import type { ComponentType } from 'react';

import { MODE } from '@/config/constants';
import { DOMAIN_CONSTANT } from '@/store/domain/constant';

import RuleCard, { Ventilation as VentilationCard } from '../cards/RuleCard';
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
import { VentilationDetail } from '../ventilation/VentilationDetail';

/**
 * What shows a kind of sensor service: on the home tab, opened, being set up, and introduced. Its
 * screens are named by functions, so that they load when they open.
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

/** By the template's id. What an entry lacks is that of the default. */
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

/** A home card names its template beside its own id; an entry of the template list is one. */
export const toKey = (type?: string | null, item: ServiceItem = {}, mode?: string): string => {
  if (type !== RULE) return '';
  return (mode === MODE.TYPE.UPDATE ? item.templateId : item.id) ?? '';
};

export const toRuleScreens = (key: string): RuleScreens => ({
  ...defaultScreens,
  ...(Object.hasOwn(RULE_SCREENS, key) && RULE_SCREENS[key]),
});

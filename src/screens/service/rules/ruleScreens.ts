import type { ComponentType } from 'react';

import { MODE } from '@/config/constants';
import { domain } from '@/store/domain';

import RuleCard, { Ventilation as VentilationCard } from '../cards/RuleCard';
import { RuleDetail } from '../rule/RuleDetail';
import { DefaultRuleSetting } from '../rule/setting/DefaultRuleSetting';
import { VentilationSetting } from '../rule/setting/VentilationSetting';
import {
  GoOut,
  HeatStroke,
  Life,
  Security,
  VentilationTutorial,
  type TutorialProps,
} from '../rule/tutorials';
import type { RuleScreenProps } from '../rule/useRuleHelp';
import { VentilationDetail } from '../ventilation/VentilationDetail';

/** What shows a kind of sensor service: on the home tab, opened, being set up, and introduced. */
export interface RuleScreens {
  card: ComponentType<{ item: never }>;
  detail: ComponentType<RuleScreenProps>;
  setting: ComponentType<RuleScreenProps>;
  tutorial: ComponentType<TutorialProps>;
}

/** The home's cards are drawn early, and screens load when they are opened. */
const defaultScreens: RuleScreens = {
  card: RuleCard,
  get detail() {
    return RuleDetail;
  },
  get setting() {
    return DefaultRuleSetting;
  },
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
    get detail() {
      return VentilationDetail;
    },
    get setting() {
      return VentilationSetting;
    },
    tutorial: VentilationTutorial,
  },
  default: defaultScreens,
};

const { RULE } = domain.constant.SERVICE.TYPE;

interface ServiceItem {
  id?: string;
  templateId?: string;
}

/** A home card names its template beside its own id; an entry of the template list is one. */
export const toKey = (type?: string | null, item: ServiceItem = {}, mode?: string): string => {
  if (type !== RULE) return '';
  return (mode === MODE.TYPE.UPDATE ? item.templateId : item.id) ?? '';
};

export const toRuleScreens = (key: string): RuleScreens =>
  Object.create(
    defaultScreens,
    Object.getOwnPropertyDescriptors(Object.hasOwn(RULE_SCREENS, key) ? RULE_SCREENS[key]! : {}),
  ) as RuleScreens;

import { svgIcons } from '@/assets/icons';
import { batteryRuleIcon, expireRuleIcon } from '@/assets/icons/ruleIcons';
import heatstrokePicture from '@/assets/images/service/iot/image_iot_heatstroke.svg';
import returnPicture from '@/assets/images/service/iot/image_iot_inout.svg';
import lifePicture from '@/assets/images/service/iot/image_iot_lifecare.svg';
import securityPicture from '@/assets/images/service/iot/image_iot_security.svg';
import ventilationPicture from '@/assets/images/service/iot/image_iot_ventilation.svg';
import type { TextKey } from '@/translations';

/** The icon and the texts of a sensor service's template. Texts are translation keys. */
export interface RuleData {
  /** The template's id. Absent for a template that this app doesn't know. */
  id?: string;
  image?: number;
  icon?: string;
  title: TextKey | '';
  description?: TextKey;
}

export const rule: Record<string, RuleData> = {
  kanni001: {
    id: 'kanni001',
    image: securityPicture,
    icon: svgIcons.security,
    title: 'Simple Security',
    description:
      'We will inform you of the open / close status of the ORVEL Sensor installed in the door or window.',
  },
  kitaku002: { id: 'kitaku002', icon: svgIcons.homing, title: '' },
  zaita003: {
    id: 'zaita003',
    image: returnPicture,
    icon: svgIcons.goout,
    title: 'Return Home',
    description:
      'Attach a ORVEL Sensor to a bag or key to inform you of the status of going home or going out.',
  },
  seika004: {
    id: 'seika004',
    image: lifePicture,
    icon: svgIcons.life,
    title: 'Mimmori Life',
    description:
      'A ORVEL Sensor installed in the bathroom or washroom will notify you of the status of your reaction.',
  },
  nechu005: {
    id: 'nechu005',
    image: heatstrokePicture,
    icon: svgIcons.heatstroke,
    title: 'Heatstroke',
    description:
      'A ORVEL Sensor is installed in the living room or bedroom to notify you when there is a risk of heat stroke at home.',
  },
  kanki006: {
    id: 'kanki006',
    image: ventilationPicture,
    title: 'Ventilation',
    description:
      'We will inform you of the guideline for ventilation in a room without windows or a closed room.',
  },
  heats006: { id: 'heats006', icon: svgIcons.heatshock, title: '' },
  kicho007: { id: 'kicho007', icon: svgIcons.valuables, title: '' },
  batt008: { id: 'batt008', icon: batteryRuleIcon, title: '' },
  expire009: { id: 'expire009', icon: expireRuleIcon, title: '' },
};

const unknownRule: RuleData = {
  icon: svgIcons.ruleDefault,
  title: 'Service name undecided',
  description: 'You can use services that use Orvel Sensor.',
};

export const findRuleData = (templateId?: string): RuleData =>
  Object.hasOwn(rule, templateId ?? '') ? rule[templateId!]! : unknownRule;

/** The templates that can be chosen, in the order in which they are offered. */
export const ruleList = ['kanni001', 'zaita003', 'seika004', 'nechu005', 'kanki006'].map(
  findRuleData,
);

export const RULE_SERVICES_BY_SENSOR: Record<string, readonly string[]> = {
  touch: ['kanni001', 'zaita003', 'seika004', 'nechu005'],
  co2: ['kanki006'],
};

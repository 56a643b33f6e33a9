import { svgIcons } from '@/assets/icons';
import { noTexts, type OperationTexts } from '@/screens/common/useConfirmedOperation';
import { DOMAIN_CONSTANT } from '@/store/domain/constant';
import { findRuleData } from '@/store/domain/service/rule/ruleData';

const { TYPE, MESSAGE } = DOMAIN_CONSTANT.TIMELINE;

interface Template {
  id?: string;
  icon?: string;
}

const unknown: Template = {};
const find = (list: Record<string, Template>, id?: string) =>
  id !== undefined && Object.hasOwn(list, id) ? list[id]! : unknown;

export const gasAlarmList: Record<string, Template> = {
  gasAlarm: { id: 'gasAlarm' },
  coAlarm: { id: 'coAlarm' },
  life: { id: 'life' },
  threat: { id: 'threat' },
};
export const findGasAlarmData = (templateId?: string) => find(gasAlarmList, templateId);

export const elecAlarmList: Record<string, Template> = {
  mimamori01: { id: 'mimamori01', icon: svgIcons.mimamori_icon },
};
export const findElecAlarmData = (templateId?: string) => find(elecAlarmList, templateId);

export const existsMessageType = (type: string) => (Object.values(TYPE) as string[]).includes(type);
export const existsRuleMessageType = (templateId?: string) => !!findRuleData(templateId ?? '').id;
export const existsGasAlarmMessageType = (templateId?: string) => !!findGasAlarmData(templateId).id;
export const existsElecAlarmMessageType = (templateId?: string) =>
  !!findElecAlarmData(templateId).id;

/** Whether a message offers points. 0 points count as an offer too. */
export const hasPointMessage = (point?: number | null) => point !== null && point !== undefined;

/** The picture before a message's title. */
export const toTitleIcon = (type: string, content: { templateId?: string } = {}) => {
  const { templateId = '' } = content;
  switch (type) {
    case TYPE.PLAIN:
      return svgIcons.plain;
    case TYPE.SURVEY:
      return svgIcons.survey;
    case TYPE.RULE:
      return findRuleData(templateId).icon;
    case TYPE.GAS_ALARM:
      return templateId === gasAlarmList.threat!.id
        ? findRuleData('kanni001').icon
        : svgIcons.gasAlarmFront;
    case TYPE.ELEC_ALARM:
      return findElecAlarmData(templateId).icon;
    case TYPE.ECO_TIMER:
      return svgIcons.eco;
    case TYPE.POINT:
      return svgIcons.paypay;
    default:
      return undefined;
  }
};

/** The texts of the dialogs before and after the operation of a message's button, by message id. */
export const DIALOG_BY_ACTION: Record<string, OperationTexts> = {
  [MESSAGE.ID.ID_l4gn35zm]: {
    request: {
      title: 'Sound an alarm sound?',
      content:
        'The alarm stops in the following ways. After 5 minutes from the start of ringing, Up on the and press Stop',
      confirmLabel: 'Sound alarm',
    },
    success: {
      title: 'Alarm sound request',
      content: 'I made a request to sound an alarm.',
    },
    failure: {
      title: 'Warning sound request failed',
      content: 'Request to sound alarm failed. Please try again.',
    },
  },
  [MESSAGE.ID.ID_a5r48y6x]: {
    request: {
      title: 'Stop audible alarm?',
      content: 'Make a request to stop the alarm sound.',
      confirmLabel: 'Stop alarm',
    },
    success: {
      title: 'Stop request',
      content: 'You have requested to turn off the alarm sound.',
    },
    failure: {
      title: 'Stop request failed',
      content: 'Request to stop audible alarm failed. Please try again.',
    },
  },
};

export const toDialogContent = (messageId = '') =>
  Object.hasOwn(DIALOG_BY_ACTION, messageId) ? DIALOG_BY_ACTION[messageId]! : noTexts;

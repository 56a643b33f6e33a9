/** The fields in the form of a sensor service. */
export { ActiveSetting } from './ActiveSetting';
export { AlertTimeSelector, type ChangeValue } from './AlertTimeSelector';
export { HubSetting } from './HubSetting';
export { SendMailSetting } from './SendMailSetting';
export { SensorSetting } from './SensorSetting';
export { TermSetting } from './TermSetting';

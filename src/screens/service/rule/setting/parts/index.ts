/** What the setting of a sensor service is made of. Each shows a value, and reports another one. */
export { ActiveSetting } from './ActiveSetting';
export { AlertTimeSelector, type ChangeValue } from './AlertTimeSelector';
export { HubSetting } from './HubSetting';
export { SendMailSetting } from './SendMailSetting';
export { SensorSetting } from './SensorSetting';
export { TermSetting } from './TermSetting';

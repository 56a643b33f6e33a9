// All that needs the tables of codes. It loads as one, with the first pad or form.
export { RemoconPad } from './RemoconPad';
export { RemoconSetting } from './RemoconSetting';

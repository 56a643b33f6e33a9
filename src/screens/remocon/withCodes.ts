// Everything that needs the tables of codes. It is loaded with the first pad or form.
export { RemoconPad } from './RemoconPad';
export { RemoconSetting } from './RemoconSetting';

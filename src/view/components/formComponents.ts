/** Components for screens with settings and registrations. */
export { CheckboxText } from './form/CheckboxText';
export { CheckboxList, RadioList, SwichList } from './form/choiceLists';
export { DefaultErrorPage } from './form/DefaultErrorPage';
export { ProgressBar, type ProgressBarHandle } from './form/ProgressBar';
export { Status } from './form/Status';
export { StepFlow } from './form/StepFlow';
export { SiteImageIcon } from './SiteImageIcon';

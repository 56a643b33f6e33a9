/** Wrappers for screens, and larger components that many screens share. */
export { Button, type ButtonProps } from './Button';
export { Slider } from './form/Slider';
export { SymbolText } from './SymbolText';
export { Timer } from './timer/Timer';
export { Toast, type ToastHandle } from './Toast';
export { withCustomScreen } from './withCustomScreen';
export { withErrorBoundary } from './withErrorBoundary';
export { withParams } from './withParams';
export {
  useSiteAuthorization,
  withSiteAuthorization,
  type SiteAuthorizationProps,
} from './withSiteAuthorization';

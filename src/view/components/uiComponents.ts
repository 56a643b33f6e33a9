/** The door of the kit: what screens are drawn with. */
export {
  Animated,
  FlatList,
  Keyboard,
  KeyboardAvoidingView,
  PanResponder,
  RefreshControl,
  ScrollView,
  Text,
  TextInput,
  View,
} from 'react-native';

export * from './typography';
export { ActionButton, type ActionButtonRecord } from './ActionButton';
export { ActiveButton } from './ActiveButton';
export { BackDrop } from './BackDrop';
export { BottomButton } from './BottomButton';
export { Card, defaultStyle } from './Card';
export { Dialog, type ModalOptions } from './Dialog';
export { Divider } from './Divider';
export { CustomCheckbox } from './form/CustomCheckbox';
export { Input } from './form/Input';
export { SelectTab } from './form/SelectTab';
export { GuideModal } from './GuideModal';
export { HelpButton, RefreshButton, SettingButton } from './HeaderButton';
export { StackHeader, TabHeader } from './headers';
export { Highlighter } from './Highlighter';
export { Image } from './Image';
export { Loading } from './Loading';
export { SvgUri } from './SvgUri';
export { ThemeView } from './ThemeView';
export { Touchable } from './Touchable';
export { UnderlineLinkedText } from './UnderlineLinkedText';
export { WebView } from './WebView';

/** The components that screens are built with. */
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
export { SafeAreaView } from 'react-native-safe-area-context';

export * from './typography';
export { ActionButton, type ActionButtonRecord } from './ActionButton';
export { ActiveButton } from './ActiveButton';
export { Appbar } from './Appbar';
export { BackDrop } from './BackDrop';
export { Badge } from './Badge';
export { BottomButton } from './BottomButton';
export { Card, defaultStyle } from './Card';
export { Dialog, type ModalOptions } from './Dialog';
export { Divider } from './Divider';
export { CustomCheckbox } from './form/CustomCheckbox';
export { Input } from './form/Input';
export { RadioButton } from './form/RadioButton';
export { SelectTab } from './form/SelectTab';
export { Switch } from './form/Switch';
export { GuideModal } from './GuideModal';
export { HelpButton, RefreshButton, SettingButton } from './HeaderButton';
export { StackHeader, TabHeader } from './headers';
export { Highlighter } from './Highlighter';
export { Icon } from './Icon';
export { Image } from './Image';
export { List } from './List';
export { Loading } from './Loading';
export { Portal } from './Portal';
export { getTouchTime, Pressable } from './Pressable';
export { ScaledImage } from './ScaledImage';
export { SvgUri } from './SvgUri';
export { ThemeView } from './ThemeView';
export { Touchable } from './Touchable';
export { UnderlineLinkedText } from './UnderlineLinkedText';
export { WebView } from './WebView';
export { withCacheBust, type CacheBustProps } from './withCacheBust';

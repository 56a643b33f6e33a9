import type { StyleProp, ViewStyle } from 'react-native';

import type { InputTextFieldProps } from '@/view/components/form/InputTextField';
import { Input } from '@/view/components/uiComponents';

interface Props extends InputTextFieldProps {
  containerStyle?: StyleProp<ViewStyle>;
  label?: string;
  isShown: boolean;
  /** One that the member is just making up. */
  isNew?: boolean;
}

/** A password that the phone may fill in or remember. */
export const PasswordInput = ({ isShown, isNew = false, ...props }: Props) => (
  <Input
    secureTextEntry={!isShown}
    autoCapitalize="none"
    autoCorrect={false}
    autoComplete={isNew ? 'new-password' : 'current-password'}
    textContentType={isNew ? 'newPassword' : 'password'}
    {...props}
  />
);

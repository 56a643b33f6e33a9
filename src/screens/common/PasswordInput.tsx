import type { StyleProp, ViewStyle } from 'react-native';

import type { InputTextFieldProps } from '@/view/components/form/InputTextField';
import { Input } from '@/view/components/uiComponents';

interface Props extends InputTextFieldProps {
  containerStyle?: StyleProp<ViewStyle>;
  label?: string;
  isShown: boolean;
  /** Whether the member is choosing a new password. */
  isNew?: boolean;
}

/** A password field that the phone's password manager can fill in, or save. */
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

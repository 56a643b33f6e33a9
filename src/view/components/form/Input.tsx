import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { margin } from '../../sizes';
import { InputLabel, type InputLabelProps } from './InputLabel';
import { InputTextField, type InputTextFieldProps } from './InputTextField';
import { PulldownPicker, type PulldownPickerProps } from './PulldownPicker';

interface CommonProps extends Partial<InputLabelProps> {
  containerStyle?: StyleProp<ViewStyle>;
}

type Props<Category> = CommonProps &
  (
    | (InputTextFieldProps & { pulldown?: false })
    | (PulldownPickerProps<Category> & { pulldown: true })
  );

/** A field of a form: text to type, or a value to choose. */
export const Input = <Category = undefined,>({
  label,
  required,
  caption,
  labelStyle,
  labelTextStyle,
  labelTextComponent,
  captionTextStyle,
  containerStyle,
  ...props
}: Props<Category>) => (
  <View style={[styles.block, containerStyle]}>
    {label ? (
      <InputLabel
        label={label}
        required={required}
        caption={caption}
        labelStyle={labelStyle}
        labelTextStyle={labelTextStyle}
        labelTextComponent={labelTextComponent}
        captionTextStyle={captionTextStyle}
      />
    ) : null}
    {props.pulldown ? (
      <PulldownPicker pickerTitle={label} {...props} />
    ) : (
      <InputTextField accessibilityLabel={label} {...props} />
    )}
  </View>
);

const styles = StyleSheet.create({ block: { marginBottom: margin.vertical.lg } });

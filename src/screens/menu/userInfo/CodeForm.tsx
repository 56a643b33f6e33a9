import { useRef, useState } from 'react';
import { Pressable, StyleSheet, TextInput, View } from 'react-native';

import { t, tAuth } from '@/translations';
import { H3 } from '@/view/components/uiComponents';
import { borderWidth, hd, height, margin, radius, wd } from '@/view/sizes';
import { useTheme } from '@/view/theme';

interface Props {
  codeLength?: number;
  /** The complete code that was typed before the dialog was hidden. */
  start?: string;
  /** Called only with complete codes. */
  onChangeCode: (code: string) => void;
}

/**
 * One cell for each digit of a code. The member types into an invisible input behind the cells,
 * where the phone's keyboard offers the code of a new text message.
 */
export const CodeForm = ({ codeLength = 6, start = '', onChangeCode }: Props) => {
  const { colors } = useTheme();
  const field = useRef<TextInput>(null);
  const [text, setText] = useState(start);
  const [isFocused, setIsFocused] = useState(false);

  const change = (typed: string) => {
    const next = typed.normalize('NFKC').replace(/\D/g, '').slice(0, codeLength);
    setText(next);
    if (next.length < codeLength) return;
    onChangeCode(next);
    field.current?.blur();
  };

  const goTo = (place: number) => {
    setText(text.slice(0, place));
    field.current?.focus();
  };

  return (
    <View style={styles.row}>
      <TextInput
        ref={field}
        autoFocus
        caretHidden
        accessibilityLabel={tAuth('Confirmation Code')}
        value={text}
        onChangeText={change}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
        keyboardType="number-pad"
        returnKeyType="done"
        returnKeyLabel={t('Confirm')}
        autoComplete="one-time-code"
        textContentType="oneTimeCode"
        style={styles.field}
      />
      {Array.from({ length: codeLength }, (_, place) => {
        const isNext = isFocused && place === text.length;
        return (
          <Pressable
            key={place}
            accessible={false}
            aria-hidden
            onPress={() => goTo(place)}
            style={[styles.cell, { borderColor: isNext ? colors.primary : colors.placeholder }]}
          >
            {isNext ? (
              <View style={[styles.cursor, { backgroundColor: colors.primary }]} />
            ) : (
              <H3 bold>{text[place]}</H3>
            )}
          </Pressable>
        );
      })}
    </View>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: margin.horizontal.sm,
    marginTop: margin.vertical.lg,
  },
  field: { ...StyleSheet.absoluteFill, opacity: 0 },
  cell: {
    flex: 1,
    maxWidth: wd(44),
    minHeight: height.input,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: borderWidth.default,
    borderRadius: radius.sm,
  },
  cursor: { width: 2, height: hd(24) },
});

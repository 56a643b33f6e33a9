import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { margin } from '@/view/sizes';
import { useTheme } from '@/view/theme';

import { DetailButton } from './DetailButton';
import { CardName, HomeCardFrame } from './HomeCardFrame';

interface Props {
  name: string;
  picture: ReactNode;
  onPress: () => unknown;
  isBusy?: boolean;
}

/** A card with a picture, and a button that opens its details. */
export const PictureCard = ({ name, picture, onPress, isBusy }: Props) => {
  const { colors } = useTheme();
  return (
    <HomeCardFrame color={colors.primary} isBusy={isBusy}>
      <CardName>{name}</CardName>
      <View style={styles.picture}>{picture}</View>
      <DetailButton name={name} onPress={onPress} />
    </HomeCardFrame>
  );
};

const styles = StyleSheet.create({
  picture: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    marginVertical: margin.vertical.sm,
  },
});

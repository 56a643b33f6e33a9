import { useEffect, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { t } from '@/translations';
import { SymbolText } from '@/view/components/hocComponents';
import { Caption, Card, Divider } from '@/view/components/uiComponents';
import { margin, padding } from '@/view/sizes';
import { useTheme } from '@/view/theme';

import { TotalRealtimeCard } from './TotalRealtimeCard';

/** The props of each tab on a light's screen. */
export interface LightTabProps {
  /** The label of the tab. */
  title: string;
  deviceId: string;
  /** Loads the state of the light. */
  onOpen: () => void;
}

interface Props extends Pick<LightTabProps, 'onOpen'> {
  children: ReactNode;
}

/** The frame of each tab: the home's current power consumption at the top, notes at the bottom. */
export const LightPage = ({ onOpen, children }: Props) => {
  const { colors } = useTheme();
  useEffect(onOpen, [onOpen]);
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <Card innerContainerStyle={styles.card}>
        <TotalRealtimeCard />
        <Divider />
        {children}
      </Card>
      <View style={styles.notes}>
        <Caption bold color={colors.caption}>
          {t('Note')}
        </Caption>
        <SymbolText textComponent={Caption} color={colors.caption}>
          {t(
            'Even if successful transmission is displayed, operation may not be performed depending on the communication environment and device status.',
          )}
        </SymbolText>
        <SymbolText textComponent={Caption} color={colors.caption}>
          {t('Be sure to use it with the wall switch turned on.')}
        </SymbolText>
      </View>
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  page: { paddingHorizontal: margin.horizontal.md, paddingVertical: padding.vertical.card },
  card: {
    paddingHorizontal: padding.horizontal.card,
    paddingVertical: padding.vertical.lg,
    gap: margin.vertical.lg,
  },
  notes: { padding: padding.horizontal.card, gap: margin.vertical.sm },
});

import { StyleSheet, View } from 'react-native';

import { t } from '@/translations';
import { SymbolText } from '@/view/components/hocComponents';
import { Caption, Paragraph, Title } from '@/view/components/uiComponents';
import { margin, padding } from '@/view/sizes';
import { useTheme } from '@/view/theme';

/** Notes that apply to every command to a heater. */
export const HeaterNotes = () => {
  const { colors } = useTheme();
  return (
    <View style={styles.notes}>
      <Caption bold color={colors.caption}>
        {t('Note')}
      </Caption>
      {[
        t(
          'Even if successful transmission is displayed, operation may not be performed depending on the communication environment and device status.',
        ),
        t(
          'Please do not do this as resetting from the remote control unit will break the linking of the application.',
        ),
        t(
          'Due to its nature, it may take about 1 minute after the operation to operate the remote control.',
        ),
      ].map((note) => (
        <SymbolText key={note} textComponent={Caption} color={colors.caption}>
          {note}
        </SymbolText>
      ))}
    </View>
  );
};

interface HelpProps {
  target: 'Bath' | 'Floor heating';
  sections: { title: string; text?: string; points?: string[] }[];
}

/** The help text about the bath or the floor heating. */
export const HeaterHelp = ({ target, sections }: HelpProps) => (
  <View style={styles.help}>
    <Paragraph center>
      {t('You can operate the target from inside the house or on the go.', { target })}
    </Paragraph>
    {sections.map(({ title, text, points = [] }) => (
      <View key={title}>
        <Title bold role="heading">
          {title}
        </Title>
        {text ? <Paragraph>{text}</Paragraph> : null}
        {points.map((point) => (
          <SymbolText key={point} textComponent={Paragraph}>
            {point}
          </SymbolText>
        ))}
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  notes: { padding: padding.horizontal.lg, gap: margin.vertical.sm },
  help: { gap: margin.vertical.lg },
});

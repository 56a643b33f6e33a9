import { ScrollView, StyleSheet, View } from 'react-native';

import { svgIcons } from '@/assets/icons';
import { t } from '@/translations';
import { useSiteAuthorization } from '@/view/components/hocComponents';
import {
  Caption,
  Card,
  H4,
  Loading,
  Subheading,
  SvgUri,
  Switch,
} from '@/view/components/uiComponents';
import type { Question } from '@/view/screen/useAsk';
import { hd, margin, padding, smallestTarget } from '@/view/sizes';
import { useTheme } from '@/view/theme';
import { useIsLargePrint } from '@/view/useFontScale';

import { useCommands, type Command } from '../commands';
import { HeaterNotes } from '../heaterTexts';
import { RemoteButtonGroup } from '../RemoteButton';
import { toWhetherOn, UNKNOWN } from '../told';
import { BathFigures } from './BathFigures';
import { toAutoPouringQuestion, toPowerQuestion, toReHeatingQuestion } from './questions';
import { isRunning, toLabel, toStatusColor } from './status';

/** How one maker's heater is switched on or off. */
type Switching = (isOn: boolean) => Pick<Command, 'send' | 'sent' | 'follow'>;

/** What the heater hasn't told yet is missing. */
interface Props {
  isPowerOn?: boolean;
  isAutoPouring?: boolean;
  isReHeating?: boolean;
  /** Some heaters tell that they go on once the bath is full. */
  isKeptWarm?: boolean;
  temperatures?: string | number;
  amount?: string | number;
  /** Some can be told to leave their power alone. */
  canSwitchPower?: boolean;
  switching: Record<'power' | 'autoPouring' | 'reHeating', Switching>;
  /** Ends every question. */
  notice?: string;
}

/** The bath of a water heater, whoever has made it. */
export const BathView = ({
  isPowerOn,
  isAutoPouring,
  isReHeating,
  isKeptWarm = false,
  temperatures,
  amount,
  canSwitchPower = true,
  switching,
  notice = '',
}: Props) => {
  const { siteAuthorization } = useSiteAuthorization();
  const { give, running } = useCommands();
  // In large print they stand below each other.
  const place = useIsLargePrint() ? null : styles.half;
  const canUpdate = siteAuthorization.update;

  /** What is asked is what is sent, whatever the heater does until the answer. */
  const ask = (control: keyof Props['switching'], isOn: boolean, question: Question) =>
    give({
      control,
      question: { ...question, content: question.content + notice },
      isCovering: control !== 'power',
      ...switching[control](isOn),
    });

  return (
    <ScrollView contentContainerStyle={styles.content}>
      <Card innerContainerStyle={styles.card}>
        <PowerSwitch
          isPowerOn={isPowerOn}
          isWorking={running === 'power'}
          disabled={!canUpdate || !canSwitchPower}
          onPress={() => ask('power', !isPowerOn, toPowerQuestion(!isPowerOn))}
        />
        <View style={[styles.bath, place && styles.row]}>
          <View style={place}>
            <BathStatus flags={[isPowerOn, isAutoPouring, isReHeating, isKeptWarm]} />
          </View>
          <View style={place}>
            <BathFigures temperatures={temperatures} amount={amount} isPowerOn={isPowerOn} />
          </View>
        </View>
        <RemoteButtonGroup
          leftButtonProps={{
            title: t('Addition heating'),
            disabled: !canUpdate || !isPowerOn || isAutoPouring,
            onPress: () => ask('reHeating', !isReHeating, toReHeatingQuestion(!isReHeating)),
          }}
          leftButtonLoading={running === 'reHeating'}
          rightButtonProps={{
            title: t('Auto pouring'),
            disabled: !canUpdate || !isPowerOn,
            onPress: () =>
              ask(
                'autoPouring',
                !isAutoPouring,
                toAutoPouringQuestion(!isAutoPouring, !!isReHeating),
              ),
          }}
          rightButtonLoading={running === 'autoPouring'}
        />
      </Card>
      <HeaterNotes />
    </ScrollView>
  );
};

interface PowerProps extends Pick<Props, 'isPowerOn'> {
  isWorking: boolean;
  disabled: boolean;
  onPress: () => void;
}

/** It turns only when the heater does. */
const PowerSwitch = ({ isPowerOn, isWorking, disabled, onPress }: PowerProps) => {
  const { colors } = useTheme();
  const label = t('Operation of Target', { target: 'Water heater' });
  return (
    <View style={[styles.power, { borderColor: colors.border }]}>
      <Subheading bold style={styles.label}>
        {label}
      </Subheading>
      <View style={styles.working}>
        <Loading visible={isWorking} noModal size="small" />
      </View>
      <Subheading bold color={isPowerOn ? colors.primary : colors.caption}>
        {toWhetherOn(isPowerOn)}
      </Subheading>
      <Switch
        value={!!isPowerOn}
        disabled={disabled}
        accessibilityLabel={label}
        onValueChange={onPress}
      />
    </View>
  );
};

/** What the bath does, as a picture and a word. */
const BathStatus = ({ flags }: { flags: Parameters<typeof toLabel> }) => {
  const { colors } = useTheme();
  const [, , isReHeating] = flags;
  const label = toLabel(...flags);
  return (
    <View style={styles.status}>
      <Caption color={colors.caption}>{t('Target status', { target: 'Bath' })}</Caption>
      <SvgUri
        svgXmlData={svgIcons[isReHeating ? 'reheating' : 'autoPouring']}
        height={PICTURE}
        fill={toStatusColor(colors, ...flags)}
      />
      <H4 bold center color={isRunning(...flags) ? colors.primary : colors.caption}>
        {label ? t(label) : UNKNOWN}
      </H4>
    </View>
  );
};

const PICTURE = hd(56);

const styles = StyleSheet.create({
  content: { padding: padding.horizontal.card },
  card: { paddingHorizontal: padding.horizontal.lg, paddingVertical: padding.vertical.md },
  power: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: margin.horizontal.md,
    minHeight: smallestTarget,
    paddingBottom: padding.vertical.md,
    borderBottomWidth: 1,
  },
  label: { flexShrink: 1 },
  working: { flex: 1, minWidth: hd(24), alignSelf: 'stretch' },
  bath: {
    gap: margin.horizontal.lg,
    paddingVertical: padding.vertical.lg,
  },
  row: { flexDirection: 'row' },
  half: { flex: 1 },
  status: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: margin.vertical.md,
  },
});

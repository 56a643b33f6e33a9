import { NavigationService } from '@/platform/navigation';
import { DetailButton } from '@/screens/common/DetailButton';
import {
  CardFigure,
  CardName,
  CardNote,
  CardState,
  HomeCardFrame,
} from '@/screens/common/HomeCardFrame';
import { t } from '@/translations';
import { useTheme } from '@/view/theme';

export interface FigureCardProps {
  name: string;
  value: string;
  unit?: string;
  /** The small print, line by line. */
  note: string;
  isBusy?: boolean;
}

/** A figure of the member service with what belongs to it. */
export const FigureCard = ({ name, value, unit, note, isBusy }: FigureCardProps) => {
  const { colors } = useTheme();
  return (
    <HomeCardFrame color={colors.primary} isBusy={isBusy}>
      <CardName>{name}</CardName>
      <CardFigure value={value} unit={unit} color={colors.primary} />
      <CardNote>{note}</CardNote>
    </HomeCardFrame>
  );
};

/** Stands for the figure while the utility's systems rest. */
export const MaintenanceCard = ({ name }: Pick<FigureCardProps, 'name'>) => (
  <HomeCardFrame>
    <CardName>{name}</CardName>
    <CardState>{t('under_maintenance')}</CardState>
    <DetailButton name={name} onPress={() => NavigationService.navigate('Maintenance')} />
  </HomeCardFrame>
);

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
  /** Small text below the figure. May have several lines. */
  note: string;
  isBusy?: boolean;
}

/** A home card with one figure of the member service and a note. */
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

/** Replaces the `FigureCard` while the utility's systems are under maintenance. */
export const MaintenanceCard = ({ name }: Pick<FigureCardProps, 'name'>) => (
  <HomeCardFrame>
    <CardName>{name}</CardName>
    <CardState>{t('under_maintenance')}</CardState>
    <DetailButton name={name} onPress={() => NavigationService.navigate('Maintenance')} />
  </HomeCardFrame>
);

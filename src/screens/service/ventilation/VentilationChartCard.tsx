import { Fragment, memo } from 'react';
import { useSelector } from 'react-redux';

import type { AppState } from '@/store/createAppStore';
import { t } from '@/translations';
import { CaptionSmall, Card } from '@/view/components/uiComponents';

import { isKnown } from '../dayData/chartDay';
import { ChartDateHeader } from '../dayData/ChartDateHeader';
import { dayScreen } from '../dayData/ServicePicture';
import type { ShownDay } from '../dayData/useDayData';
import { useShownSensors } from '../dayData/useShownSensors';
import { ComfortChart } from './ComfortChart';
import { getSensorDataMap } from './selectors';
import { VentilationChart } from './VentilationChart';

interface Props extends ShownDay {
  sensorIds?: readonly string[];
}

const none: never[] = [];

/** One day of a room's air. */
export const VentilationChartCard = memo(
  ({ sensorIds = none, selectedDate, isAnswered, hasFailed, onDateChange, onRefresh }: Props) => {
    const day = { sensorIds, selectedDate };
    const { sensors, isAllHidden } = useShownSensors(day);
    const dataMap = useSelector((state: AppState) => getSensorDataMap(state, day));
    return (
      <Card style={dayScreen.card} innerContainerStyle={dayScreen.chartCard}>
        <ChartDateHeader
          selectedDate={selectedDate}
          hasFailed={hasFailed}
          onDateChange={onDateChange}
          onRefresh={onRefresh}
        />
        {isAllHidden ? (
          <CaptionSmall center numberOfLines={1}>
            {t('The orvel sensor is set to hide.')}
          </CaptionSmall>
        ) : null}
        {sensors.map(({ id }) => {
          const dayDataByType = dataMap[id];
          const { co2 = [], temperature = [], humidity = [] } = dayDataByType ?? {};
          const chart = { dayDataByType, selectedDate };
          // An answer with values says enough: nothing is drawn anew to note that it came.
          return (
            <Fragment key={id}>
              <VentilationChart {...chart} isAnswered={isAnswered && !co2.some(isKnown)} />
              <ComfortChart
                {...chart}
                isAnswered={isAnswered && ![...temperature, ...humidity].some(isKnown)}
              />
            </Fragment>
          );
        })}
      </Card>
    );
  },
);
VentilationChartCard.displayName = 'VentilationChartCard';

import { memo } from 'react';
import { useSelector } from 'react-redux';

import { core } from '@/store/core';
import type { AppState } from '@/store/createAppStore';
import { Card } from '@/view/components/uiComponents';

import { ChartDateHeader } from '../dayData/ChartDateHeader';
import { dayScreen } from '../dayData/ServicePicture';
import type { ShownDay } from '../dayData/useDayData';
import { CongestionChart } from './CongestionChart';
import { getSelectedDayDataByType } from './selectors';

interface Props extends ShownDay {
  deviceId?: string;
}

/** One day of the people around a hub. */
export const CongestionDayCard = memo(
  ({ deviceId, selectedDate, isAnswered, hasFailed, onDateChange, onRefresh }: Props) => {
    const device = useSelector((state: AppState) =>
      core.selectors.device.getDevice(state, { deviceId }),
    );
    const dayDataByType = useSelector((state: AppState) =>
      getSelectedDayDataByType(state, { deviceId, selectedDate }),
    );
    return (
      <Card style={dayScreen.card} innerContainerStyle={dayScreen.chartCard}>
        <ChartDateHeader
          selectedDate={selectedDate}
          hasFailed={hasFailed}
          onDateChange={onDateChange}
          onRefresh={onRefresh}
        />
        <CongestionChart
          device={device}
          dayDataByType={dayDataByType}
          selectedDate={selectedDate}
          isAnswered={isAnswered}
        />
      </Card>
    );
  },
);
CongestionDayCard.displayName = 'CongestionDayCard';

import { useState } from 'react';

import { ActiveButton } from '@/view/components/uiComponents';

import { DayChart } from './DayChart';
import { toSampleDay } from './sampleDay';
import { Specimen } from './Specimen';

const yesterday = toSampleDay();
const untilThree = toSampleDay((hour) => hour <= 15);
const withGap = toSampleDay((hour) => hour <= 19 && (hour < 7 || hour > 10));
const hot = untilThree.map((slot) => ({
  ...slot,
  temperature: slot.temperature && slot.temperature + 15,
}));
const afterMidnight = toSampleDay((hour) => hour < 1);
const unknown = toSampleDay(() => false);

export const DayCharts = () => {
  const [isHumidityVisible, setIsHumidityVisible] = useState(true);
  return (
    <>
      <Specimen name="TwoLineChart, PointChart, LineNames">
        <DayChart
          slots={yesterday}
          openings={[7.5, 8, 12, 18.2]}
          isHumidityVisible={isHumidityVisible}
        />
        <ActiveButton
          outlined
          label={isHumidityVisible ? '湿度をかくす' : '湿度を見る'}
          onPress={() => setIsHumidityVisible(!isHumidityVisible)}
        />
      </Specimen>
      <Specimen name="IndicatorBar">
        <DayChart slots={untilThree} openings={[7.5, 12]} marker="time" />
      </Specimen>
      <Specimen name="IndicatorBarV2">
        <DayChart slots={withGap} openings={[7.5, 12]} marker="value" />
        <DayChart slots={hot} marker="value" />
      </Specimen>
      <Specimen name="0:30">
        <DayChart slots={afterMidnight} marker="time" />
      </Specimen>
      <Specimen name="記録のない日">
        <DayChart slots={unknown} />
      </Specimen>
    </>
  );
};

import { useState } from 'react';

import { Button, Timer } from '@/view/components/hocComponents';

import { Specimen } from './Specimen';

export const Timers = () => (
  <>
    <Specimen name="Timer">
      <StartedTimer />
    </Specimen>
    <Specimen name="Timer isStarted">
      <Timer isStarted />
    </Specimen>
  </>
);

/** A timer that a separate button starts and stops. */
const StartedTimer = () => {
  const [timerValue, setTimerValue] = useState<string | number>('none');
  const [targetTime, setTargetTime] = useState<number>();
  const stop = () => setTargetTime(undefined);
  return (
    <>
      <Timer
        targetTime={targetTime}
        timerValue={timerValue}
        onChangeTimerValue={(_, value) => setTimerValue(value)}
        onStoppedTimer={stop}
        onStopPress={stop}
      />
      <Button
        title={targetTime ? '停止' : '開始'}
        disabled={!targetTime && timerValue === 'none'}
        onPress={() => setTargetTime(targetTime ? undefined : Date.now() + Number(timerValue))}
      />
    </>
  );
};

import { dr } from '@/assets/energyservice/dr';
import { Entry } from '@/screens/challenge/demand/Entry';
import { MissionCard } from '@/screens/challenge/demand/missionCards';
import { ResultGraph } from '@/screens/challenge/demand/ResultGraph';
import type { DecoratedDrDemand, DrStatus } from '@/store/energyservice/dr/demand';
import { energyServiceColors } from '@/view/energyServiceColors';

import { Specimen } from './Specimen';

const doNothing = () => {};
const START = Date.UTC(2026, 11, 22, 4) / 1000;

const states: [state: DrStatus, status: number][] = [
  ['recruiting', 0],
  ['participated', 0],
  ['aggregating', 0],
  ['success', 1],
  ['failure', 2],
  ['failure_aggregate', 3],
  ['finished', 0],
];

const toDemand = (
  drType: string,
  [drStatus, status]: (typeof states)[number],
): DecoratedDrDemand => ({
  drDemandId: drStatus,
  drType,
  drStatus,
  start: START,
  end: START + 3600,
  accepted: 1,
  status,
  savingUsage: 0.8,
  overUsage: 0.3,
  point: status === 1 ? 8 : 0,
  pointMax: 20,
  pointPerKwh: 10,
  displayMode: 0,
  display: { baseline: '1.24', usage: '0.44', savingUsage: '0.80', overUsage: '0.31' },
});

/** The card and the result graph of both types of challenges, in each state. */
export const Demands = () =>
  [
    { drType: '2', name: 'シフト' },
    { drType: '1', name: '節電' },
  ].flatMap(({ drType, name }) => [
    <Specimen key={name} name={`MissionCard ${name}`} ground={energyServiceColors.background}>
      {states.map((state) => (
        <MissionCard key={state[0]} item={toDemand(drType, state)} onPress={doNothing} />
      ))}
    </Specimen>,
    <Specimen key={`${name}の結果`} name={`ResultGraph ${name}`}>
      {states.map((state) => {
        const [status] = state;
        if (status === 'aggregating' || status === 'finished') return null;
        return <ResultGraph key={status} item={toDemand(drType, state)} status={status} />;
      })}
    </Specimen>,
    <Specimen key={`${name}の報酬`} name="Entry" ground={energyServiceColors.background}>
      <Entry
        title="12/22"
        subTitle="(火)"
        coinIcon={dr.coinsYellow}
        amount={1500}
        pointType={drType === '1' ? 'max' : 'perUnit'}
      />
    </Specimen>,
  ]);

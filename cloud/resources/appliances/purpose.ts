import { bodyOf, Refusal, type CloudContext } from '../../context';
import type { Heaters } from '.';
import { runBath, switchPower, type Heater } from './heater';

const MOST_FLOORS = 6;

const toState = (isOn: boolean) => (isOn ? '01' : '00');

const BATH_AUTO = { still: '00', filling: '01', keeping: '02', reheating: '00' };

const toFloors = ({ floors }: Heater) =>
  Object.fromEntries(
    Array.from({ length: MOST_FLOORS }, (_, index) => {
      const floor = floors[index];
      const number = `0${index + 1}`;
      return [
        [`f_heat_sw${number}`, floor?.isOn ? '1' : '0'],
        [`f_heat_temp${number}`, String(floor?.level ?? 0)],
        [`floor_flag${number}`, floor ? '1' : '0'],
      ];
    }).flat(),
  );

export const routes = ({ app }: CloudContext, heaters: Heaters) => {
  const root = '/:mode/external/proxy/purpose_2020';

  app.post(`${root}/v1/get_function_info`, async (request) => {
    const heater = heaters.getHeater(request);
    return {
      operating_sw: toState(heater.isOn),
      bath_temp: String(heater.temperature),
      bath_level: String(heater.level),
      bath_auto_state: BATH_AUTO[heater.bath],
      bath_add_firing: toState(heater.bath === 'reheating'),
      ...toFloors(heater),
    };
  });

  app.post(`${root}/v1/put_function_operation`, async (request) => {
    const heater = heaters.getOwnHeater(request);
    const { funcid, operation } = bodyOf(request);
    if (operation !== '0' && operation !== '1') throw new Refusal(400, 'operation');
    const isOn = operation === '1';
    if (funcid === '01') switchPower(heater, isOn);
    else if (funcid === '02') runBath(heater, 'filling', isOn);
    else if (funcid === '03') runBath(heater, 'reheating', isOn);
    else {
      // 10 is the first floor, 60 the sixth.
      const floor = heater.floors[Number(funcid) / 10 - 1];
      if (!floor) throw new Refusal(400, 'funcid');
      floor.isOn = isOn;
    }
    return {};
  });

  app.post(`${root}/account_cancel`, async (request) => {
    heaters.getOwnHeater(request);
    return {};
  });
};

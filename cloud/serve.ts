import { networks } from '../src/platform/bluetooth/simulated/household';
import { startCloud } from '.';

const network = networks[0]!;

const start = async () => {
  const cloud = await startCloud({ port: Number(process.env.PORT ?? 4100) });
  const lines = [
    `The local cloud runs at ${cloud.url}`,
    'Members who can sign in (the password is the id):',
    ...cloud.members.map(({ login, description }) => `  ${login.padEnd(8)} ${description}`),
    `New devices join the Wi-Fi "${network.ssid}" with the password ${network.password}`,
    'After a change in cloud/, the cloud restarts with its initial data, and members sign in again.',
  ];
  console.log(`\n${lines.join('\n')}\n`);
};

void start();

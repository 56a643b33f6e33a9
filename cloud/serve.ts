import { startCloud } from '.';

const start = async () => {
  const cloud = await startCloud({ port: Number(process.env.PORT ?? 4100) });
  const lines = [
    `The local cloud runs at ${cloud.url}`,
    ...(process.env.LUMADEX_PAGE ? [`The app opens at ${process.env.LUMADEX_PAGE}`] : []),
    'Members who can sign in (the password is the id):',
    ...cloud.members.map(({ login, description }) => `  ${login.padEnd(8)} ${description}`),
  ];
  console.log(`\n${lines.join('\n')}\n`);
};

void start();

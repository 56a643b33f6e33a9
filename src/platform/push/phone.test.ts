import '../appState';

type Body = { data: object };

const mockTasks = new Map<string, (body: Body) => Promise<void>>();
let mockIconNumber = 0;

jest.mock('expo-task-manager', () => ({
  defineTask: (name: string, task: (body: Body) => Promise<void>) => mockTasks.set(name, task),
}));

jest.mock('expo-notifications', () => ({
  setBadgeCountAsync: async (count: number) => {
    mockIconNumber = count;
  },
}));

/** The phone hands a message over while no screen shows. */
const receive = async () => {
  lumadexBench.appState.set('background');
  for (const task of mockTasks.values()) await task({ data: { notification: null, data: {} } });
};

test('a message to the closed app marks the icon, before anything of the app runs', async () => {
  jest.requireActual('./background.ts');
  await receive();
  expect(mockIconNumber).toBe(1);
});

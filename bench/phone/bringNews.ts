import { once } from 'node:events';

/** Asks the parent process, which runs the cloud, to change the text of all cards. */
export const bringNews = async () => {
  process.send!('news');
  await once(process, 'message');
};

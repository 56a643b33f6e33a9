import { once } from 'node:events';

/** Asks whoever runs the cloud to say something new on each card. */
export const bringNews = async () => {
  process.send!('news');
  await once(process, 'message');
};

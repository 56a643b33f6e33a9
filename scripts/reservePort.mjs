import { createSocket } from 'node:dgram';
import { once } from 'node:events';
import { createServer } from 'node:net';

/** The addresses at which servers listen. On a Mac, one may be free while another is in use. */
const HOSTS = ['::', '0.0.0.0', '::1', '127.0.0.1'];

/** Returns false if the port is in use. The server itself will report any other error. */
const canListen = (socket) =>
  once(socket, 'listening').then(
    () => true,
    ({ code }) => code !== 'EADDRINUSE',
  );

const isFree = async (port) => {
  for (const host of HOSTS) {
    const server = createServer().listen(port, host);
    if (!(await canListen(server))) return false;
    await new Promise((resolve) => server.close(resolve));
  }
  return true;
};

/**
 * Returns the port, or the next free one, for a server that will use it in a few seconds. Until
 * this process ends, its UDP socket reserves the port, so that other starts choose another one.
 */
export const reservePort = async (port) => {
  const reservation = createSocket('udp4').bind(port, '127.0.0.1');
  const isReserved = await canListen(reservation);
  reservation.unref();
  return isReserved && (await isFree(port)) ? port : reservePort(port + 1);
};

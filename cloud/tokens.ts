import { createHmac, randomUUID } from 'node:crypto';

import type { Clock } from './clock';

const SECRET = randomUUID();
const HOUR = 3600;

export interface Claims {
  sub: string;
  token_use: 'id' | 'access' | 'refresh';
  iss: string;
  iat: number;
  exp: number;
  'cognito:username'?: string;
  username?: string;
  origin_jti: string;
}

const encode = (value: object) => Buffer.from(JSON.stringify(value)).toString('base64url');
const sign = (text: string) => createHmac('sha256', SECRET).update(text).digest('base64url');

/** Tokens of the identity service. Only those that this cloud has made itself are good. */
export const createTokens = (clock: Clock, revoked: () => Set<string>) => {
  const make = (claims: Omit<Claims, 'iat' | 'exp'>, life: number) => {
    const iat = clock.seconds();
    const text = `${encode({ alg: 'HS256', kid: 'local' })}.${encode({ ...claims, iat, exp: iat + life })}`;
    return `${text}.${sign(text)}`;
  };
  return {
    makeSet: (sub: string, username: string, issuer: string, session: string = randomUUID()) => {
      const common = { sub, iss: issuer, origin_jti: session };
      return {
        IdToken: make({ ...common, token_use: 'id', 'cognito:username': username }, HOUR),
        AccessToken: make({ ...common, token_use: 'access', username }, HOUR),
        RefreshToken: make({ ...common, token_use: 'refresh' }, 3650 * 24 * HOUR),
        ExpiresIn: HOUR,
        TokenType: 'Bearer',
      };
    },
    /** The claims of a token that is good for its use now, or nothing. */
    read: (token: string | undefined, use: Claims['token_use']): Claims | null => {
      const [head, body, signature] = (token ?? '').split('.');
      if (!body || signature !== sign(`${head}.${body}`)) return null;
      const claims = JSON.parse(Buffer.from(body, 'base64url').toString()) as Claims;
      const isGood =
        claims.token_use === use &&
        claims.exp > clock.seconds() &&
        !revoked().has(claims.origin_jti);
      return isGood ? claims : null;
    },
  };
};

export type Tokens = ReturnType<typeof createTokens>;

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
  /** The member's homes when the token was created, and the right to each. */
  homes?: Record<string, string>;
  origin_jti: string;
}

export interface Holder {
  sub: string;
  username: string;
  homes?: Record<string, string>;
}

const encode = (value: object) => Buffer.from(JSON.stringify(value)).toString('base64url');
const sign = (text: string) => createHmac('sha256', SECRET).update(text).digest('base64url');

/** Creates the tokens of the identity service, and accepts only these. */
export const createTokens = (clock: Clock, revoked: () => Set<string>) => {
  const make = (claims: Omit<Claims, 'iat' | 'exp'>, life: number) => {
    const iat = clock.seconds();
    // `jti` makes tokens different that are created in the same second.
    const body = encode({ ...claims, jti: randomUUID(), iat, exp: iat + life });
    const text = `${encode({ alg: 'HS256', kid: 'local' })}.${body}`;
    return `${text}.${sign(text)}`;
  };
  return {
    makeSet: ({ sub, username, homes }: Holder, issuer: string, session: string = randomUUID()) => {
      const common = { sub, iss: issuer, origin_jti: session };
      return {
        IdToken: make({ ...common, token_use: 'id', 'cognito:username': username, homes }, HOUR),
        AccessToken: make({ ...common, token_use: 'access', username }, HOUR),
        RefreshToken: make({ ...common, token_use: 'refresh' }, 3650 * 24 * HOUR),
        ExpiresIn: HOUR,
        TokenType: 'Bearer',
      };
    },
    /** Returns the claims of a token, or null if it isn't valid for this use. */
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

import { createHash, randomUUID } from 'node:crypto';

import settings from '../../settings.local.json';
import { bodyOf, paramsOf, Refusal, type CloudContext } from '../context';

const PREFIX = settings.identityPasswordPrefix;

type Fields = Record<string, string>;

/** The identity service: accounts are those of the members, the password is set at the exchange. */
export const identity = ({ app, tokens, getStore, clock }: CloudContext) => {
  const issuerOf = (mode: string) => `local/${mode}/${settings.$environment.identity.userPoolId}`;
  const findByName = (name: string) =>
    Object.values(getStore().accounts).find(({ user }) => user.email === name);
  const refuse = (name: string) => new Refusal(400, name);
  const accountOf = (token: string | undefined) => {
    const claims = tokens.read(token, 'access');
    const account = claims && getStore().accounts[claims.sub];
    if (!account) throw refuse('NotAuthorizedException');
    return { account, claims };
  };

  const operations: Record<
    string,
    (body: Fields & { AuthParameters: Fields }, mode: string) => object
  > = {
    InitiateAuth: ({ AuthFlow, AuthParameters: given }, mode) => {
      if (AuthFlow === 'USER_PASSWORD_AUTH') {
        const account = findByName(given.USERNAME ?? '');
        if (!account || given.PASSWORD !== PREFIX + account.webViewId) {
          throw refuse('NotAuthorizedException');
        }
        const set = tokens.makeSet(account.sub, account.user.email, issuerOf(mode));
        return { AuthenticationResult: set, ChallengeParameters: {} };
      }
      const claims = tokens.read(given.REFRESH_TOKEN, 'refresh');
      const account = claims && getStore().accounts[claims.sub];
      if (!account) throw refuse('NotAuthorizedException');
      const { RefreshToken: _, ...set } = tokens.makeSet(
        account.sub,
        account.user.email,
        issuerOf(mode),
        claims.origin_jti,
      );
      return { AuthenticationResult: set, ChallengeParameters: {} };
    },
    GetUser: ({ AccessToken }) => {
      const { account } = accountOf(AccessToken);
      return {
        Username: account.user.email,
        UserAttributes: [{ Name: 'sub', Value: account.sub }],
      };
    },
    ChangePassword: ({ AccessToken, PreviousPassword = '', ProposedPassword = '' }) => {
      const { account } = accountOf(AccessToken);
      if (PreviousPassword !== PREFIX + account.webViewId) throw refuse('NotAuthorizedException');
      if (ProposedPassword.length < 8 && ProposedPassword !== PreviousPassword) {
        throw refuse('InvalidPasswordException');
      }
      account.webViewId = ProposedPassword.slice(PREFIX.length);
      return {};
    },
    GlobalSignOut: ({ AccessToken }) => {
      getStore().revokedTokens.add(accountOf(AccessToken).claims.origin_jti);
      return {};
    },
    RevokeToken: ({ Token }) => {
      const claims = tokens.read(Token, 'refresh');
      if (claims) getStore().revokedTokens.add(claims.origin_jti);
      return {};
    },
  };

  app.post('/:mode/identity', async (request, reply) => {
    const name = String(request.headers['x-amz-target']).split('.').pop() ?? '';
    const operation = operations[name];
    if (!operation) throw new Refusal(400, 'UnknownOperationException');
    try {
      return operation(bodyOf(request) as never, paramsOf(request).mode ?? '');
    } catch (error) {
      if (!(error instanceof Refusal)) throw error;
      return reply.code(400).send({ __type: error.code, message: String(error.code) });
    }
  });

  app.post('/:mode/identity-pool', async (request) => {
    const { Logins = {}, IdentityId } = bodyOf(request) as {
      Logins?: Fields;
      IdentityId?: string;
    };
    const claims = tokens.read(Object.values(Logins)[0], 'id');
    if (!claims) throw new Refusal(400, 'NotAuthorizedException');
    if (String(request.headers['x-amz-target']).endsWith('GetId')) {
      return { IdentityId: `ap-northeast-1:${claims.sub}` };
    }
    return {
      IdentityId,
      Credentials: {
        AccessKeyId: `LOCAL${createHash('sha1').update(claims.sub).digest('hex').slice(0, 12)}`,
        SecretKey: randomUUID(),
        SessionToken: Object.values(Logins)[0],
        Expiration: clock.seconds() + 3600,
      },
    };
  });
};

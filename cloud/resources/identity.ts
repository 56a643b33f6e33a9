import settings from '../../settings.local.json';
import { bodyOf, paramsOf, Refusal, type CloudContext } from '../context';

type Fields = Record<string, string>;

interface Person {
  sub: string;
  username: string;
  /** Nobody without one signs in. */
  password?: string;
  attributes: Fields;
}

interface Pool {
  path: string;
  userPoolId: string;
  clientId: string;
  getPeople: () => Person[];
  savePassword: (sub: string, password: string) => void;
}

export const seeds = () => ({ revokedTokens: new Set<string>() });

/** The platform's identity service, and the one of the remote controls' maker. */
export const routes = (context: CloudContext) => {
  const { getStore } = context;
  const { identity: platform } = settings.$environment;
  mountPool(context, {
    path: '/:mode/identity',
    userPoolId: platform.userPoolId,
    clientId: platform.userPoolWebClientId,
    getPeople: () =>
      Object.values(getStore().accounts).map(({ sub, user, identityPassword }) => ({
        sub,
        username: user.email,
        password: identityPassword,
        attributes: { sub, email: user.email },
      })),
    savePassword: (sub, password) => {
      getStore().accounts[sub]!.identityPassword = password;
    },
  });
  mountPool(context, {
    path: '/remote/identity',
    userPoolId: settings.remoteControl.userPoolId,
    clientId: settings.remoteControl.userPoolWebClientId,
    getPeople: () => getStore().makerAccounts,
    savePassword: (sub, password) => {
      getStore().makerAccounts.find((person) => person.sub === sub)!.password = password;
    },
  });
};

const mountPool = (
  { app, tokens, credentials, getStore }: CloudContext,
  { path, userPoolId, clientId, getPeople, savePassword }: Pool,
) => {
  const refuse = (name: string) => new Refusal(400, name);
  const identify = (token: string | undefined, use: 'access' | 'refresh') => {
    const claims = tokens.read(token, use);
    const person = claims && getPeople().find(({ sub }) => sub === claims.sub);
    if (!person) throw refuse('NotAuthorizedException');
    return { person, claims };
  };

  const authenticate = (flow: string | undefined, given: Fields, issuer: string) => {
    if (flow === 'USER_PASSWORD_AUTH') {
      const person = getPeople().find(({ username }) => username === given.USERNAME);
      if (!person?.password || person.password !== given.PASSWORD) {
        throw refuse('NotAuthorizedException');
      }
      return tokens.makeSet(person.sub, person.username, issuer);
    }
    if (flow !== 'REFRESH_TOKEN_AUTH' && flow !== 'REFRESH_TOKEN') {
      throw refuse('InvalidParameterException');
    }
    const { person, claims } = identify(given.REFRESH_TOKEN, 'refresh');
    // The refresh token stays the one that the phone has.
    const { RefreshToken: _, ...set } = tokens.makeSet(
      person.sub,
      person.username,
      issuer,
      claims.origin_jti,
    );
    return set;
  };

  type Body = Fields & { AuthParameters?: Fields };
  const operations: Record<string, (body: Body, issuer: string) => object> = {
    InitiateAuth: ({ AuthFlow, AuthParameters = {}, ClientId }, issuer) => {
      if (ClientId !== clientId) throw refuse('ResourceNotFoundException');
      return {
        AuthenticationResult: authenticate(AuthFlow, AuthParameters, issuer),
        ChallengeParameters: {},
      };
    },
    GetUser: ({ AccessToken }) => {
      const { username, attributes } = identify(AccessToken, 'access').person;
      return {
        Username: username,
        UserAttributes: Object.entries(attributes).map(([Name, Value]) => ({ Name, Value })),
      };
    },
    ChangePassword: ({ AccessToken, PreviousPassword = '', ProposedPassword = '' }) => {
      const { sub, password } = identify(AccessToken, 'access').person;
      if (!PreviousPassword || !ProposedPassword) throw refuse('InvalidParameterException');
      if (PreviousPassword !== password) throw refuse('NotAuthorizedException');
      // Whoever proves a password sends it as the new one too.
      if (ProposedPassword.length < 8 && ProposedPassword !== password) {
        throw refuse('InvalidPasswordException');
      }
      savePassword(sub, ProposedPassword);
      return {};
    },
    GlobalSignOut: ({ AccessToken }) => {
      getStore().revokedTokens.add(identify(AccessToken, 'access').claims.origin_jti);
      return {};
    },
    RevokeToken: ({ Token }) => {
      const claims = tokens.read(Token, 'refresh');
      if (claims) getStore().revokedTokens.add(claims.origin_jti);
      return {};
    },
  };

  app.post(path, async (request, reply) => {
    const name = String(request.headers['x-amz-target']).split('.').pop() ?? '';
    const issuer = `local/${paramsOf(request).mode ?? 'remote'}/${userPoolId}`;
    try {
      const operation = operations[name];
      if (!operation) throw refuse('UnknownOperationException');
      return operation(bodyOf(request) as Body, issuer);
    } catch (error) {
      if (!(error instanceof Refusal)) throw error;
      return reply.code(400).send({ __type: error.code, message: String(error.code) });
    }
  });

  app.post(`${path}-pool`, async (request) => {
    const { Logins = {}, IdentityId } = bodyOf(request) as { Logins?: Fields; IdentityId?: string };
    const idToken = Object.values(Logins)[0];
    const claims = tokens.read(idToken, 'id');
    if (!claims || !getPeople().some(({ sub }) => sub === claims.sub)) {
      throw refuse('NotAuthorizedException');
    }
    if (String(request.headers['x-amz-target']).endsWith('GetId')) {
      return { IdentityId: `ap-northeast-1:${claims.sub}` };
    }
    return {
      IdentityId,
      Credentials: credentials.give(claims.sub),
    };
  });
};

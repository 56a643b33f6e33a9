import { initialUserState } from './core/user/module';
import type { AppState } from './createAppStore';
import { toContractParams } from './domain/appService/contract/customerNo';
import { withPhoneAsEmail } from './domain/user/module';

/** The parts of the state that a sign-out keeps on the phone. Three keep only some fields. */
export const KEPT_AT_SIGN_OUT = [
  // The id of the state's owner, and the email for the sign-in form.
  keep('core.user', ({ user }) => ({
    user: { ...initialUserState.user, sub: user.sub, email: withPhoneAsEmail(user).email },
  })),
  keep('domain.ui.env'),
  keep('domain.ui.option.deviceModel'),
  keep('domain.ui.Service.serviceOrder'),
  keep('domain.auth.ratoc'),
  keep('domain.appService.user'),
  keep('domain.appService.coupon.records.byId'),
  keep('domain.appService.visualize.displaySetting', ({ electricity }) => ({
    electricity: { bySiteId: mapValues(electricity.bySiteId, toContractParams) },
  })),
  keep('domain.service.point.lastPoint'),
  keep('domain.notification.type.timeline.lastMessage', ({ byUserId }) => ({
    byUserId: mapValues(byUserId, ({ id, displayedAt }) => ({ id, displayedAt })),
  })),
  keep('domain.tutorial'),
  keep('domain.sharedSite.shared'),
  keep('energyservice.ui.order'),
  keep('energyservice.dr.ui.reviewRequestedAt'),
];

/** Returns the initial state with the kept parts of the current one. */
export const appPersistState = <State extends object>(initial: State, current: State): State =>
  KEPT_AT_SIGN_OUT.reduce(
    (tree, { path, shrink }) => replaceAt(tree, current as Tree, path.split('.'), shrink),
    initial as Tree,
  ) as State;

type Tree = Record<string, unknown>;

const replaceAt = (
  target: Tree,
  source: Tree,
  [key = '', ...rest]: string[],
  shrink: (value: never) => unknown,
): Tree => {
  // An unchanged slice keeps its object, so that it isn't written again.
  if (!(key in source) || source[key] === target[key]) return target;
  const value = rest.length
    ? replaceAt((target[key] ?? {}) as Tree, (source[key] ?? {}) as Tree, rest, shrink)
    : shrink(source[key] as never);
  return { ...target, [key]: value };
};

type At<State, Path extends string> = Path extends `${infer Key}.${infer Rest}`
  ? Key extends keyof State
    ? At<State[Key], Rest>
    : never
  : Path extends keyof State
    ? State[Path]
    : never;

/** A path that isn't in the state doesn't compile. */
function keep<const Path extends string>(
  path: [At<AppState, Path>] extends [never] ? never : Path,
  shrink: (value: At<AppState, Path>) => At<AppState, Path> = (value) => value,
): { path: string; shrink: (value: never) => unknown } {
  return { path, shrink };
}

function mapValues<Value, Result>(
  record: Record<string, Value>,
  toResult: (value: Value) => Result,
): Record<string, Result> {
  return Object.fromEntries(Object.entries(record).map(([key, value]) => [key, toResult(value)]));
}

import { core } from '@/store/core';
import { createAppStore } from '@/store/createAppStore';
import { domain } from '@/store/domain';
import { SIGN_OUT } from '@/store/runtime/signedOut';

const { saveTutorialRule } = domain.actions.tutorial.service.rule;
const { getRuleTutorialMap } = domain.selectors.tutorial.service.rule;

test('remembers the introductions that each member has read, even after a sign-out', () => {
  const { store } = createAppStore();
  const enter = (sub: string) =>
    store.dispatch(
      core.actions.user.fetchUser.success({ sub, email: `${sub}@a.example` } as never),
    );
  const read = (parentId: string, id: string, checkedAt: number) =>
    store.dispatch(saveTutorialRule({ parentId, item: { id, checkedAt } }));
  const marks = () => getRuleTutorialMap(store.getState());

  enter('anna');
  expect(marks()).toEqual({});
  read('anna', 'kanni001', 1);
  read('anna', 'zaita003', 2);
  read('anna', 'kanni001', 3);
  read('bert', 'seika004', 4);
  const annas = {
    kanni001: { id: 'kanni001', checkedAt: 3 },
    zaita003: { id: 'zaita003', checkedAt: 2 },
  };
  expect(marks()).toEqual(annas);

  store.dispatch({ type: SIGN_OUT.SUCCESS, payload: {} });
  enter('bert');
  expect(Object.keys(marks())).toEqual(['seika004']);
  enter('anna');
  expect(marks()).toEqual(annas);
});

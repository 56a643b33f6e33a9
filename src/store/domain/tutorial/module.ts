import { createReducer } from '@reduxjs/toolkit';

import { toActionType } from '@/store/runtime/actionTypes';
import { toObjectByParam } from '@/store/runtime/collections';
import { mergeByParentId } from '@/store/runtime/merges';
import { combineModules } from '@/store/runtime/modules';
import { toSaveAction } from '@/store/runtime/requestActions';

import type { CoreRoot } from '../../core/state';
import { selector as userSelectors } from '../../core/user/module';

/** The template of a service whose introduction the member has read, and when (Unix seconds). */
export interface TutorialMark {
  id: string;
  checkedAt: number;
}

type Marks = Record<string, TutorialMark>;

export interface RuleTutorialState {
  byUserId: Record<string, { byRuleTemplateId?: Marks }>;
}

interface Root extends CoreRoot {
  domain: { tutorial: { service: { rule: RuleTutorialState } } };
}

const actionType = toActionType('rule', 'domain.service.tutorial');
const saveTutorialRule = toSaveAction<{ parentId: string; item: TutorialMark }>(actionType.SAVE);

const marks = mergeByParentId<'byRuleTemplateId', TutorialMark>('byRuleTemplateId');
const initialState: RuleTutorialState = { byUserId: {} };

const ruleTutorialModule = {
  reducer: createReducer(initialState, (builder) =>
    builder.addCase(saveTutorialRule, (state, save) => {
      state.byUserId = marks.mergeStateByParentIdWithId(state.byUserId, save);
    }),
  ),
  action: { actionType, saveTutorialRule },
  selector: {
    getRuleTutorialMap: (state: Root): Marks => {
      const { sub, email } = userSelectors.getUser(state);
      const { byUserId } = state.domain.tutorial.service.rule;
      return toObjectByParam(byUserId, sub, email).byRuleTemplateId ?? noMarks;
    },
  },
};

const noMarks: Marks = {};

/** The introductions that each member of this phone has read. They are kept after a sign-out. */
export const tutorialModule = combineModules({
  service: combineModules({ rule: ruleTutorialModule }),
});

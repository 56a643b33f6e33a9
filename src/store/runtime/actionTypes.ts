export interface RequestTypes {
  REQUEST: string;
  SUCCESS: string;
  FAILURE: string;
}

export interface ActionTypeSet extends Record<
  'FETCH' | 'FETCH_LIST' | 'CREATE' | 'UPDATE' | 'DELETE',
  RequestTypes
> {
  /** The prefix of all types in the set, and of further types of the slice. */
  typePrefix: string;
  typeSuffix: RequestTypes;
  SAVE: string;
  REMOVE: string;
}

const typeSuffix: RequestTypes = { REQUEST: 'REQUEST', SUCCESS: 'SUCCESS', FAILURE: 'FAILURE' };

/** Returns the types of an operation that isn't in `ActionTypeSet`, such as SIGN_OUT. */
export const toRequestTypes = (typePrefix: string, group: string): RequestTypes => ({
  REQUEST: `${typePrefix}${group}_${typeSuffix.REQUEST}`,
  SUCCESS: `${typePrefix}${group}_${typeSuffix.SUCCESS}`,
  FAILURE: `${typePrefix}${group}_${typeSuffix.FAILURE}`,
});

/** Returns the action types of a slice: those of ('main', 'domain') begin with 'domain/main/'. */
export const toActionType = (name: string, path: string): ActionTypeSet => {
  const typePrefix = `${path}/${name}/`;
  return {
    typePrefix,
    typeSuffix,
    FETCH: toRequestTypes(typePrefix, 'FETCH'),
    FETCH_LIST: toRequestTypes(typePrefix, 'FETCH_LIST'),
    CREATE: toRequestTypes(typePrefix, 'CREATE'),
    UPDATE: toRequestTypes(typePrefix, 'UPDATE'),
    DELETE: toRequestTypes(typePrefix, 'DELETE'),
    SAVE: `${typePrefix}SAVE`,
    REMOVE: `${typePrefix}REMOVE`,
  };
};

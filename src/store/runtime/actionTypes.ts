export interface RequestTypes {
  REQUEST: string;
  SUCCESS: string;
  FAILURE: string;
}

export interface ActionTypeSet extends Record<
  'FETCH' | 'FETCH_LIST' | 'CREATE' | 'UPDATE' | 'DELETE',
  RequestTypes
> {
  /** Begins every type of the set; further single types are this followed by their name. */
  typePrefix: string;
  typeSuffix: RequestTypes;
  SAVE: string;
  REMOVE: string;
}

const typeSuffix: RequestTypes = { REQUEST: 'REQUEST', SUCCESS: 'SUCCESS', FAILURE: 'FAILURE' };

/** The three types of one more operation, beside those that every set has. */
export const toRequestTypes = (typePrefix: string, group: string): RequestTypes => ({
  REQUEST: `${typePrefix}${group}_${typeSuffix.REQUEST}`,
  SUCCESS: `${typePrefix}${group}_${typeSuffix.SUCCESS}`,
  FAILURE: `${typePrefix}${group}_${typeSuffix.FAILURE}`,
});

/** The action types of one name below a path of the state tree, such as 'domain.ui.env'. */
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

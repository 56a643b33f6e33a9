/** Fields of the state that open somebody's door. They never stand in a file. */
const SECRET_FIELDS = ['authKey', 'web_view_id', 'userId'];

type Secrets = Record<string, unknown>;
type Fields = Record<string, unknown>;

/** Some texts are records themselves: the buttons of a message may bring a key along. */
const isSecret = (key: string, text: string) =>
  SECRET_FIELDS.some((name) => name === key || text.includes(`"${name}"`));

/** The slice's text without its secrets, and the secrets by the path where they stood. */
export const takeOutSecrets = (value: unknown): { text: string; secrets: string } => {
  const secrets: Secrets = {};
  const visit = (node: unknown, path: string[]): unknown => {
    if (Array.isArray(node))
      return node.map((item, index) => visit(item, [...path, String(index)]));
    if (typeof node !== 'object' || node === null) return node;
    return Object.fromEntries(
      Object.entries(node).flatMap(([key, field]) => {
        if (typeof field === 'string' && field && isSecret(key, field)) {
          secrets[JSON.stringify([...path, key])] = field;
          return [];
        }
        return [[key, visit(field, [...path, key])]];
      }),
    );
  };
  const text = JSON.stringify(visit(value, []));
  return { text, secrets: Object.keys(secrets).length ? JSON.stringify(secrets) : '' };
};

export const putBackSecrets = (value: unknown, secrets: string | null | undefined): unknown => {
  if (!secrets) return value;
  for (const [path, secret] of Object.entries(JSON.parse(secrets) as Secrets)) {
    const keys = JSON.parse(path) as string[];
    const last = keys.pop()!;
    const place = keys.reduce<unknown>((node, key) => (node as Fields | undefined)?.[key], value);
    if (typeof place === 'object' && place !== null) (place as Fields)[last] = secret;
  }
  return value;
};

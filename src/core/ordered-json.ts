const memberNames = new WeakMap<object, string[]>();

/** The names of a row's members in the order in which the server sent them. */
export const columnsOf = (row: object): string[] => memberNames.get(row) ?? Object.keys(row);

/**
 * Parses JSON and remembers the order of members where the language would lose it: it moves names such
 * as "12" to the front of every object.
 */
export function parseJson(text: string): unknown {
  const value: unknown = JSON.parse(text);
  if (/"\d+"\s*:/.test(text)) rememberOrder(text, value);
  return value;
}

function rememberOrder(text: string, root: unknown) {
  const tokens = text.match(/"(?:[^"\\]|\\.)*"|[{}[\]:,]|[^\s{}[\]:,"]+/g) ?? [];
  let at = 0;

  const walk = (value: unknown) => {
    const opening = tokens[at++];
    if (opening === '{') {
      const names = new Set<string>();
      while (tokens[at] !== '}') {
        const name = JSON.parse(tokens[at]) as string;
        at += 2;
        names.add(name);
        walk((value as Record<string, unknown> | undefined)?.[name]);
        if (tokens[at] === ',') at++;
      }
      at++;
      if (value && typeof value === 'object') memberNames.set(value, [...names]);
    } else if (opening === '[') {
      for (let i = 0; tokens[at] !== ']'; i++) {
        walk((value as unknown[] | undefined)?.[i]);
        if (tokens[at] === ',') at++;
      }
      at++;
    }
  };
  walk(root);
}

/** The part of a request's address behind the server's base address. Only `path` makes one. */
export class Path {
  constructor(readonly text: string) {}
}

type Value = string | number | boolean | null | undefined;

/**
 * Builds a path from a template; every value in it is encoded, so none can change the address:
 * path`User/GetPermissionByUserID/${userId}`.
 */
export function path(fixed: TemplateStringsArray, ...values: Value[]): Path {
  let text = fixed[0];
  values.forEach((value, i) => {
    const encoded = encode(String(value ?? null));
    text += (text.includes('?') ? encoded : keepSegment(encoded)) + fixed[i + 1];
  });
  return new Path(text);
}

/** Remarks that are missing or empty travel in a path as the text "null". */
export const remarksInPath = (remarks: string | null | undefined) => remarks || null;

/** A lone half of a surrogate pair, which no address can hold. */
const LONE_SURROGATE = /[\uD800-\uDBFF](?![\uDC00-\uDFFF])|(?<![\uD800-\uDBFF])[\uDC00-\uDFFF]/g;

const encode = (text: string) =>
  encodeURIComponent(text.replace(LONE_SURROGATE, '\uFFFD')).replace(
    /[!'()*]/g,
    (c) => '%' + c.charCodeAt(0).toString(16).toUpperCase(),
  );

/**
 * A browser resolves the segments "." and "..", encoded or not, which would change the address. A blank stops that.
 */
const keepSegment = (segment: string) => (/^\.\.?$/.test(segment) ? segment + '%20' : segment);

/**
 * The remarks with which a decision was tried, by its row in the list. After a failure the screen has to be left;
 * opened again, it begins with them. After a success the list has other rows.
 */
export const triedRemarks = new WeakMap<object, string | undefined>();

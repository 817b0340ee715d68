import { ValidatorFn } from '@angular/forms';

const RUN = String.raw`[^<>()[\]\\.,;:\s@"]+`;
const LOCAL_PART = String.raw`${RUN}(\.${RUN})*|".+"`;
const DOMAIN = String.raw`\[\d{1,3}(\.\d{1,3}){3}\]|([a-zA-Z\d-]+\.)+[a-zA-Z]{2,}`;
const ADDRESS = new RegExp(`^(${LOCAL_PART})@(${DOMAIN})$`);

/** What stands between the commas, untrimmed and also where it is empty. */
export const piecesOf = (text: string | null | undefined) => (text == null ? [] : String(text).split(','));

/** The same without those that hold nothing. */
export const filledPiecesOf = (text: string | null) => piecesOf(text).filter((piece) => piece.trim());

/** The well-formed e-mail addresses of a text. */
export const addressesOf = (text: string | null) =>
  piecesOf(text?.replace(/\s/g, '')).filter((piece) => ADDRESS.test(piece));

/** Why a text can't be taken as addresses. */
export const NO_ADDRESSES = 'Addresses such as name@company.com, with commas between them';

/** For a text of e-mail addresses. What is stored, such as a mere name, may stay until the user changes the text. */
export const onlyAddresses: ValidatorFn = ({ dirty, value }) =>
  dirty && addressesOf(value).length < filledPiecesOf(value).length ? { words: NO_ADDRESSES } : null;

/**
 * The values of a field that shows several stored ones, joined. Left as it was, it gives them as they came: a name may
 * hold a comma, and an address a name.
 */
export const storedOr = (
  cut: (text: string | null) => string[],
  text: string | null,
  stored: (string | null)[] | undefined,
): (string | null)[] => (stored && text === stored.join() ? stored : cut(text));

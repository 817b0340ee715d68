import { DATA_NOT_FOUND, ERROR_MESSAGE } from '../../constants/texts/common';
import { ErrorReply, isNothing } from '../../core/reply';

/** What a dashboard says in place of its figures; nothing where the reply may hold some. */
export function noData(reply: unknown): string | undefined {
  if (reply instanceof ErrorReply) return ERROR_MESSAGE;
  return isNothing(reply) || reply === DATA_NOT_FOUND ? DATA_NOT_FOUND : undefined;
}

import { DATA_NOT_FOUND } from '../../constants/texts/common';

/** The dashboards' server says "nothing" with a text, with 0, or with an empty answer. */
export const isNoData = (reply: unknown) =>
  reply == null ||
  reply === 0 ||
  reply === '' ||
  reply === DATA_NOT_FOUND ||
  (Array.isArray(reply) && !reply.length);

import { ERROR_MESSAGE } from '../../constants/texts/common';
import { list, table } from '../../core/reply';
import { ScreenScope } from '../../core/screen-scope';

/** Loads the items of a transaction under a text. The user is told when there are none. */
export async function itemRows<Row>(
  { overlays, toast }: ScreenScope,
  text: string,
  request: Promise<unknown>,
  read: typeof list = table,
): Promise<Row[]> {
  const reply = await overlays.withOverlay(text, request).catch(() => undefined);
  const rows = read<Row>(reply) ?? [];
  if (!rows.length) toast(ERROR_MESSAGE);
  return rows;
}

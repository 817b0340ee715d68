export type Row = { ID: number } & Record<string, unknown>;

export const nextId = (rows: { ID: number }[]) => Math.max(0, ...rows.map(({ ID }) => ID)) + 1;

/** A look-up list whose rows are numbered from 1. */
export const named = (field: string, ...names: string[]): Row[] =>
  names.map((name, index) => ({ ID: index + 1, [field]: name }));

export const states = named('StateName', 'Maharashtra', 'Gujarat', 'Karnataka', 'Goa');

export const picture = (folder: string, FileName: string): Row => ({
  ID: 1,
  DocumentName: FileName,
  FileName,
  FileContentType: 'image/png',
  FilePath: `~/UploadedFiles/${folder}/${FileName}`,
});

/** The stored rows that stay, and behind them the new ones with identifiers of their own. */
export function revised(stored: Row[], stays: (row: Row) => boolean, added: Row[]): Row[] {
  const first = nextId(stored);
  return [...stored.filter(stays), ...added.map((row, index) => ({ ...row, ID: first + index }))];
}

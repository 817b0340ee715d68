/** Answers with an error status. */
export const refuse = (status: number, body?: unknown) => json(body, status);

/** Answers with a text that is no JSON. */
export const plain = (text: string) => new Response(text, { headers: { 'content-type': 'text/plain' } });

export const json = (value: unknown, status = 200) =>
  value === undefined ? new Response(null, { status }) : Response.json(value, { status });

/** A data set with these rows; without any, the text that the server sends in its place. */
export const table = (rows: unknown[], none?: string) => (rows.length || !none ? { Table: rows } : none);

/** A bare list of these rows; without any, the text that the server sends in its place. */
export const list = (rows: unknown[], none: string) => (rows.length ? rows : none);

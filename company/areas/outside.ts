import { books, calls } from '../model/calls';
import { serverDay } from '../model/clock';
import { refuse } from '../server/replies';

/** The phones that the push service knows: their identifiers by their push tokens. */
export const phones = books(() => new Map<string, string>());

/** What the app asks beside the company's server: the quote of the day, and the push service of docs/pushes.md. */
export const outside = calls({
  'GET /outside/quotes/qod.json': () => ({
    contents: {
      quotes: [
        {
          quote: 'Well begun is half done.',
          author: 'Aristotle',
          date: serverDay(),
        },
      ],
    },
  }),
  'POST /outside/push/devices': ({ company, body }) => {
    if (!body.applicationId || !body.pushToken) return refuse(400);
    const known = phones(company);
    if (!known.has(body.pushToken)) known.set(body.pushToken, `phone-${known.size + 1}`);
    return { userId: known.get(body.pushToken) };
  },
  'POST /outside/push/pushes': ({ body }) =>
    body.applicationId && body.include_player_ids?.some(Boolean) ? {} : refuse(400),
});

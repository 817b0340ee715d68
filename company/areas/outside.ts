import { calls } from '../model/calls';
import { serverTime } from '../model/clock';

/** The service outside the company that the app asks. */
export const outside = calls({
  'GET /outside/quotes/qod.json': () => ({
    contents: {
      quotes: [
        {
          quote: 'Well begun is half done.',
          author: 'Aristotle',
          date: serverTime().slice(0, 10),
        },
      ],
    },
  }),
});

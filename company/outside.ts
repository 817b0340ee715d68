import { calls, plain } from './calls';
import { serverTime } from './clock';

/** The two services outside the company that the app asks. */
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
  'GET /outside/numbers/{month}/{day}/date': ({ args }) =>
    plain(`Day ${args.day} of month ${args.month} is a day on which something was built.`),
});

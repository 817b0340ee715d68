import { SecondTaps } from './second-taps';

let lying: Element;
const draw = (html: string) => {
  document.body.innerHTML = html;
  return (lying = document.body.querySelector('.under')!);
};
const card = () => draw('<div class="tappable under"></div>');

beforeEach(() => void (document.elementsFromPoint = () => [lying]));

/** Touches the same place at these milliseconds, and tells which of the touches were meant for what lay there before. */
function touches(taps: SecondTaps, ...times: number[]) {
  return times.map((timeStamp) =>
    taps.has({ clientX: 50, clientY: 50, timeStamp, pointerType: 'touch', detail: 1 } as PointerEvent),
  );
}

it.each([
  ['a button', '<button class="under"></button>', 1000],
  ['what sends', '<p data-sends><button class="under"></button></p>', 2000],
  ['a field', '<p data-picks><input class="under" /></p>', 500],
  [
    '"Back" of a form',
    '<p class="ion-page"><a class="under" data-goes-back></a><i data-takes-entries></i></p>',
    1000,
  ],
])('for a while, %s takes no touch that was meant for a card', (_, html, ms) => {
  const taps = new SecondTaps();
  for (const [after, isSecond] of [
    [ms - 1, true],
    [ms, false],
  ] as const) {
    card();
    taps.forget();
    touches(taps, 0);
    draw(html);
    expect(touches(taps, after)).toEqual([isSecond]);
  }
});

it('counts a series as one touch, and keeps nobody from it who taps on', () => {
  const taps = new SecondTaps();
  card();
  touches(taps, 0);
  draw('<p data-sends><button class="under"></button></p>');
  expect(touches(taps, 600, 1200, 1900, 3000)).toEqual([true, true, true, false]);
});

it.each(['<ion-nav class="under"></ion-nav>', '<p class="under" aria-hidden="true"></p>'])(
  'takes a touch for nothing on %s',
  (html) => {
    const taps = new SecondTaps();
    draw(html);
    touches(taps, 0);
    card();
    expect(touches(taps, 300)).toEqual([false]);
  },
);

/*
 * Feeds `SecondTaps` made-up touches and checks at which millisecond one stops being held back. No
 * clock runs: `draw` sets the page, `lies` picks what the finger hits, and the numbers given to
 * `touches` are the times of the taps.
 */
import { SecondTaps } from './second-taps';

let lying: Element;
/** From now on the first element of this class lies under the finger. */
const lies = (name: string) => (lying = document.querySelector(`.${name}`)!);
const draw = (html: string) => (document.body.innerHTML = `${html}<div class="card tappable"></div>`);

beforeEach(() => void (document.elementFromPoint = () => lying));

function touch(taps: SecondTaps, timeStamp: number, clientX = 50) {
  const event = { clientX, clientY: 50, timeStamp, pointerType: 'touch', detail: 1, target: lying };
  return taps.has(event as unknown as PointerEvent, false);
}

/** Touches the same place at these milliseconds, and tells which of the touches were meant for what lay there before. */
const touches = (taps: SecondTaps, ...times: number[]) => times.map((time) => touch(taps, time));

const BACK = '<a class="back under"></a>';
const FORM = '<i data-takes-entries></i>';

it.each([
  ['a button', '<button class="under"></button>', 500],
  ['what decides', '<p data-final><button class="under"></button></p>', 2000],
  ["an alert's button", '<ion-alert><button class="alert-button under"></button></ion-alert>', 1000],
  ['the ground behind an alert', '<ion-alert><ion-backdrop class="under"></ion-backdrop></ion-alert>', 1000],
  ["an alert's choice", '<ion-alert><button class="under"></button></ion-alert>', 500],
  ['"Back"', `<ion-nav><p>${FORM}</p><p>${BACK}</p></ion-nav>`, 500],
  ['"Back" of a form', `<ion-nav><p>${BACK}${FORM}</p></ion-nav>`, 2000],
])('for a while, %s takes no touch that was meant for the card that has opened it', (_, html, ms) => {
  for (const [after, isSecond] of [
    [ms - 1, true],
    [ms, false],
  ] as const) {
    // A fresh instance for each time: a held touch still moves `latest`, from which an alert's
    // second without touches is counted.
    const taps = new SecondTaps();
    draw('');
    lies('card');
    touches(taps, 0);
    draw(html);
    lies('under');
    expect(touches(taps, after)).toEqual([isSecond]);
  }
});

// The button was there at the first tap and so is in `known`: a second's pause is enough. Held
// touches don't move `meant`, so at 2000 two seconds have passed since the tap at 0, even without
// a pause.
it.each([
  ['a second without a touch', [1000], [false]],
  ['two seconds of touching', [999, 1500, 1999, 2000], [true, true, true, false]],
])('what a touch has only uncovered decides again after %s', (_, times, areSecond) => {
  const taps = new SecondTaps();
  draw('<button class="under" data-final></button>');
  lies('card');
  touches(taps, 0);
  lies('under');
  expect(touches(taps, ...times)).toEqual(areSecond);
});

// Time runs from the end of the cover at 3100: 5099 is 1999 ms after it and held, 5100 is 2000 ms
// after it and counts.
it('takes a touch on a cover for none, and counts from its end', () => {
  const taps = new SecondTaps();
  draw('<p data-covers class="cover"></p>');
  lies('card');
  touches(taps, 0);
  lies('cover');
  touches(taps, 1500, 3000);
  draw('<button class="under" data-final></button>');
  taps.uncover(3100);
  lies('under');
  expect(touches(taps, 3200, 5099, 5100)).toEqual([true, true, false]);
});

// At x 300 the touch is too far from the first tap for `meant` to matter, so only restlessness
// holds it: 3899 is 999 ms after the touch at 2900, and 3249 is 249 ms after the cover's end.
it.each([
  ['who taps on', 2900, 3899, true],
  ['who taps on', 2900, 3900, false],
  ['who has waited', 0, 3249, true],
  ['who has waited', 0, 3250, false],
])('just after a cover, lets %s (at %i and %i) decide nothing anywhere: %s', (_, last, next, isSecond) => {
  const taps = new SecondTaps();
  draw('<p data-covers class="cover"></p><button class="under" data-final></button>');
  lies('card');
  touches(taps, 0);
  lies('cover');
  touch(taps, last, 300);
  taps.uncover(3000);
  lies('under');
  expect(touch(taps, next, 300)).toBe(isSecond);
});

// Each touch follows the last within a second and so keeps the user restless, until 3000 is a full
// 2000 ms after the cover's end.
it('lets who goes on tapping send nothing twice before he can have read why he should', () => {
  const taps = new SecondTaps();
  draw('<button class="under" data-final></button><p data-covers class="cover"></p>');
  lies('under');
  touches(taps, 0);
  lies('cover');
  touches(taps, 600);
  taps.uncover(1000);
  lies('under');
  expect(touches(taps, 1200, 1800, 2400, 2999, 3000)).toEqual([true, true, true, true, false]);
});

// Had the touch at 600 become the last tap, the new button would be held until 2600 instead of
// 2000.
it('takes no touch beside a button for the last tap', () => {
  const taps = new SecondTaps();
  draw('<p class="ground"></p>');
  lies('card');
  touches(taps, 0);
  lies('ground');
  touches(taps, 600);
  draw('<button class="under" data-final></button>');
  lies('under');
  expect(touches(taps, 1200, 1999, 2000)).toEqual([true, true, false]);
});

it('counts from the entry of a screen that comes late', () => {
  const taps = new SecondTaps();
  draw('');
  lies('card');
  touches(taps, 0);
  taps.enter(3000);
  draw('<button class="under" data-final></button>');
  lies('under');
  expect(touches(taps, 3100, 4999, 5000)).toEqual([true, true, false]);
});

// Neither is a control, so the touch at 0 leaves `meant` unset and nothing holds the one at 300.
it.each(['<ion-nav class="under"></ion-nav>', '<p class="card place under"></p>'])(
  'takes a touch for nothing on %s',
  (html) => {
    const taps = new SecondTaps();
    draw(html);
    lies('under');
    touches(taps, 0);
    lies('card');
    expect(touches(taps, 300)).toEqual([false]);
  },
);

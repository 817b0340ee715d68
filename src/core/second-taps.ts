import { COVERS, GOES_BACK, PICKS, SENDS, TAKES_ENTRIES } from './marks';

/** So long after a tap the next one may still be its second. */
const SOON_MS = 1000;
/** The same where it would decide or send. */
const SOON_FOR_SENDING_MS = 2000;
/** The same where it only opens a field or picks from its list: who knows the form is quick, and sees what he has picked. */
const SOON_FOR_PICKING_MS = 500;
/** Who goes on tapping for longer than this means what he sees. */
const LONGEST_SERIES_MS = 3000;
/** So far from it, in pixels, a finger comes down that means the same place. */
const NEAR = 30;

const CONTROL = 'a, button, ion-button, ion-item, ion-checkbox, ion-radio, label, .tappable';
/** Nothing can be meant here: a screen is sliding in, or a card is on its way. */
const NOTHING = 'ion-nav, [aria-hidden=true]';

/**
 * People tap twice by habit, or since a phone seems slow. By then something else may lie under the finger, which nobody
 * has read yet.
 */
export class SecondTaps {
  /** Where and when a series of taps has begun, and when the last of them came. */
  private meant?: { x: number; y: number; control?: Element; begun: number; at: number };

  /** Whether this tap was meant for what lay here before. Has to hear of every tap. */
  has({ clientX: x, clientY: y, timeStamp: at, pointerType, detail }: PointerEvent): boolean {
    // A key has no place, and a mouse clicks twice by intent as a rule.
    if (!detail) return false;
    const control = controlAt(x, y);
    const { meant } = this;
    const isSecond =
      meant &&
      Math.hypot(x - meant.x, y - meant.y) < NEAR &&
      (pointerType === 'mouse' ? detail > 1 : at - meant.at < patienceOf(control)) &&
      at - meant.begun < LONGEST_SERIES_MS &&
      control !== meant.control &&
      controlAt(meant.x, meant.y) !== meant.control &&
      !isBackAgain(meant.control, control);
    if (isSecond) meant.at = at;
    else if (!control?.matches(NOTHING)) this.meant = { x, y, control, begun: at, at };
    return !!isSecond;
  }

  /** After a scroll the finger means what it sees. */
  forget() {
    this.meant = undefined;
  }
}

function patienceOf(control?: Element) {
  if (control?.closest(PICKS)) return SOON_FOR_PICKING_MS;
  return control?.closest(SENDS) ? SOON_FOR_SENDING_MS : SOON_MS;
}

/** What the user sees there: a cover shows what it covers. */
function controlAt(x: number, y: number) {
  const seen = document.elementsFromPoint(x, y).find((element) => !element.closest(COVERS));
  return seen?.closest(CONTROL) ?? seen;
}

/** Who goes back by several screens taps "Back" as often. Only what was entered needs a second look. */
const isBackAgain = (former?: Element, control?: Element) =>
  former?.matches(GOES_BACK) &&
  control?.matches(GOES_BACK) &&
  !control.closest('.ion-page')?.querySelector(TAKES_ENTRIES);

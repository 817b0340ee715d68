import { COVERS, FINAL } from './marks';

/** So long after a tap nothing else that lies there by then takes the next one. */
const SOON_MS = 500;
/** The same for what can't be taken back. */
const SOON_FOR_FINAL_MS = 2000;
/** Who has uncovered that, and not opened it, knows it: so long without a tap there is enough. */
const PAUSE_MS = 1000;
/** Nobody sees something new and touches it sooner. */
const REACTION_MS = 250;
/** So far from it, in pixels, a finger comes down that means the same place. */
const NEAR = 30;

const CONTROL = 'a, button, ion-button, ion-item, ion-checkbox, ion-radio, label, .tappable';
/** Nothing can be meant here: a screen is sliding in, or a card is on its way. */
const NOTHING = 'ion-nav, .place';

/** The last tap that counted. */
interface Meant {
  x: number;
  y: number;
  control?: Element;
  at: number;
  /** All that can't be taken back, and was there by then. */
  known: WeakSet<Element>;
}

/**
 * People tap twice by habit, or since a phone seems slow. By then something else may lie under the finger, which nobody
 * has read yet.
 */
export class SecondTaps {
  private meant?: Meant;
  /** When the finger last came down, also for a second tap or on a cover. */
  private latest = 0;
  /** What lies under a cover is unseen: all times run from its end. */
  private coverEnded = 0;
  private screenEntered = 0;

  /** Whether this tap was meant for what lay here before. Has to hear of every tap. */
  has(tap: PointerEvent, isCovered: boolean): boolean {
    const { clientX: x, clientY: y, timeStamp: at, pointerType, detail, target } = tap;
    // A key has no place.
    if (!detail) return false;
    // A cover that has ended is drawn for a moment longer.
    const isUnseen = isCovered || !!(target as Element).closest(COVERS);
    const control = controlAt(x, y);
    // A mouse clicks twice by intent as a rule.
    const mayBeSecond = !isUnseen && (pointerType !== 'mouse' || detail > 1);
    const isSecond = mayBeSecond && this.comesTooSoon(x, y, at, control);
    this.latest = at;
    if (!isUnseen && !isSecond && !control?.matches(NOTHING))
      this.meant = { x, y, control, at, known: new WeakSet(document.querySelectorAll(FINAL)) };
    return isSecond;
  }

  /** Who types has seen what lies there. */
  forget() {
    this.meant = undefined;
  }

  /** A cover has gone, and the user sees what has come meanwhile. */
  uncover(now: number) {
    this.coverEnded = now;
  }

  /** A screen has come into view, perhaps long after the tap that has opened it. */
  enter(now: number) {
    this.screenEntered = now;
  }

  private comesTooSoon(x: number, y: number, at: number, control?: Element): boolean {
    const { meant, latest, coverEnded, screenEntered } = this;
    if (!meant || control === meant.control) return false;
    const since = (...times: number[]) => at - Math.max(coverEnded, ...times);
    const final = control?.closest(FINAL);
    // Who taps on while he waits, or while a screen slides away, may do so anywhere.
    const unseenFor = at - latest < PAUSE_MS ? SOON_MS : REACTION_MS;
    if (final && since(screenEntered) < unseenFor) return true;
    const isElsewhere = Math.hypot(x - meant.x, y - meant.y) >= NEAR;
    if (isElsewhere || controlAt(meant.x, meant.y) === meant.control) return false;
    if (!final) return since(meant.at) < SOON_MS;
    if (!meant.known.has(final)) return since(meant.at, screenEntered) < SOON_FOR_FINAL_MS;
    return since(meant.at) < SOON_FOR_FINAL_MS && since(latest) < PAUSE_MS;
  }
}

function controlAt(x: number, y: number) {
  const seen = document.elementFromPoint(x, y);
  return seen?.closest(CONTROL) ?? seen ?? undefined;
}

import { COVERS, FINAL } from './marks';

/** So long after a tap nothing else that lies there by then takes the next one. */
const SOON_MS = 500;
/** The same for what can't be taken back. */
const SOON_FOR_FINAL_MS = 2000;
/** Who has uncovered that, and not opened it, knows it: so long without a tap there is enough. */
const PAUSE_MS = 1000;
/** So far from it, in pixels, a finger comes down that means the same place. */
const NEAR = 30;

const CONTROL = 'a, button, ion-button, ion-item, ion-checkbox, ion-radio, label, .tappable';
/** Nothing can be meant here: a screen is sliding in, or a card is on its way. */
const NOTHING = 'ion-nav, [aria-hidden=true]';

/** The last tap that counted. */
interface Meant {
  x: number;
  y: number;
  control?: Element;
  at: number;
  /** When the finger last came down there. */
  latest: number;
  /** All that could not be taken back, and was there by then. */
  known: WeakSet<Element>;
}

/**
 * People tap twice by habit, or since a phone seems slow. By then something else may lie under the finger, which nobody
 * has read yet.
 */
export class SecondTaps {
  private meant?: Meant;
  /** What lies under a cover is unseen: all times run from its end. */
  private coverEnded = 0;

  /** Whether this tap was meant for what lay here before. Has to hear of every tap. */
  has({ clientX: x, clientY: y, timeStamp: at, pointerType, detail, target }: PointerEvent): boolean {
    // A key has no place.
    if (!detail || (target as Element).closest(COVERS)) return false;
    const control = controlAt(x, y);
    const { meant } = this;
    // A mouse clicks twice by intent as a rule.
    const mayBeSecond = meant && (pointerType !== 'mouse' || detail > 1);
    const isSecond =
      mayBeSecond &&
      Math.hypot(x - meant.x, y - meant.y) < NEAR &&
      control !== meant.control &&
      controlAt(meant.x, meant.y) !== meant.control &&
      this.isSoon(at, meant, control?.closest(FINAL));
    if (isSecond) meant.latest = at;
    else if (!control?.matches(NOTHING)) {
      const known = new WeakSet(document.querySelectorAll(FINAL));
      this.meant = { x, y, control, at, latest: at, known };
    }
    return !!isSecond;
  }

  /** After a scroll the finger means what it sees. */
  forget() {
    this.meant = undefined;
  }

  /** From now on the user sees what has come meanwhile. */
  uncover(now: number) {
    this.coverEnded = now;
  }

  private isSoon(at: number, { at: begun, latest, known }: Meant, final?: Element | null): boolean {
    const since = (time: number) => at - Math.max(time, this.coverEnded);
    if (!final) return since(begun) < SOON_MS;
    return since(begun) < SOON_FOR_FINAL_MS && (!known.has(final) || since(latest) < PAUSE_MS);
  }
}

function controlAt(x: number, y: number) {
  const seen = document.elementFromPoint(x, y);
  return seen?.closest(CONTROL) ?? seen ?? undefined;
}

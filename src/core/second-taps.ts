import { COVERS, FINAL, QUESTION } from './marks';

/** So long after a tap nothing else that lies there by then takes the next one. */
const SOON_MS = 500;
/** The same for what can't be taken back. */
const SOON_FOR_FINAL_MS = 2000;
/** Who has touched nothing for so long has looked at what lies there. */
const PAUSE_MS = 1000;
/** Nobody sees something new and touches it sooner. */
const REACTION_MS = 250;
/** So far from it, in pixels, a finger comes down that means the same place. */
const NEAR = 45;

/** Where a touch does something. A block that takes one anywhere on it says so by the class `tappable`. */
const CONTROL =
  'a, button, input, ion-button, ion-checkbox, ion-datetime, ion-fab-button, ion-item, ion-radio, ' +
  'ion-segment-button, ion-select, ion-toggle, label, textarea, .tappable';
/** Beside what lies above a screen: a touch there closes it. */
const GROUND = 'ion-backdrop, ion-modal, ion-popover';

/** The last tap that counted. */
interface Meant {
  x: number;
  y: number;
  control: Element;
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
  /** When the finger last came down, on whatever. */
  private latest = 0;
  /** The user has touched what he can't have seen, and has not paused since: he may do so again, anywhere. */
  private isRestless = false;
  /** What lies under a cover is unseen: all times run from its end. */
  private coverEnded = 0;
  private screenEntered = 0;

  /** Whether this tap was meant for what lay here before. Has to hear of every tap. */
  has(tap: PointerEvent, isCovered: boolean): boolean {
    const { clientX: x, clientY: y, timeStamp: at, pointerType, detail, target } = tap;
    // A key has no place.
    if (!detail) return false;
    // A cover that has ended is drawn for a moment longer.
    const isUnderCover = isCovered || !!(target as Element).closest(COVERS);
    const isUnseen = isUnderCover || at - Math.max(this.coverEnded, this.screenEntered) < REACTION_MS;
    // A mouse clicks twice by intent as a rule.
    const mayBeSecond = pointerType !== 'mouse' || detail > 1;
    this.isRestless = mayBeSecond && (isUnseen || (this.isRestless && at - this.latest < PAUSE_MS));
    const control = isUnderCover ? undefined : controlAt(x, y);
    const isSecond = !!control && mayBeSecond && this.comesTooSoon(x, y, at, control);
    this.latest = at;
    if (control && !isSecond)
      this.meant = { x, y, control, at, known: new WeakSet(document.querySelectorAll(FINAL)) };
    return isSecond;
  }

  /** Who types has seen what lies there. */
  forget() {
    this.meant = undefined;
    this.isRestless = false;
  }

  /** A cover has gone, and the user sees what has come meanwhile. */
  uncover(now: number) {
    this.coverEnded = now;
  }

  /** A screen has come into view, perhaps long after the tap that has opened it. */
  enter(now: number) {
    this.screenEntered = now;
  }

  private comesTooSoon(x: number, y: number, at: number, control: Element): boolean {
    const { meant, latest, coverEnded, screenEntered } = this;
    const since = (...times: number[]) => at - Math.max(coverEnded, ...times);
    const final = control.closest(FINAL);
    if (final && this.isRestless && since(screenEntered) < SOON_FOR_FINAL_MS) return true;
    if (!meant || control === meant.control) return false;
    const isElsewhere = Math.hypot(x - meant.x, y - meant.y) >= NEAR;
    if (isElsewhere || controlAt(meant.x, meant.y) === meant.control) return false;
    // A question says itself what its buttons do.
    if (control.matches(QUESTION)) return since(meant.at) < SOON_FOR_FINAL_MS && at - latest < PAUSE_MS;
    if (!final) return since(meant.at) < SOON_MS;
    if (!meant.known.has(final)) return since(meant.at, screenEntered) < SOON_FOR_FINAL_MS;
    return since(meant.at) < SOON_FOR_FINAL_MS && since(latest) < PAUSE_MS;
  }
}

/** The control that lies here, the ground beside a question included. */
function controlAt(x: number, y: number) {
  const seen = document.elementFromPoint(x, y);
  return (seen?.matches(GROUND) ? seen : seen?.closest(CONTROL)) ?? undefined;
}

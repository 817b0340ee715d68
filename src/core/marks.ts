// By these a block tells the core of itself: nearly all are attributes, so that hardly any is known by its name there.

/** Something may be entered here, which leaving or a new start would lose. */
export const TAKES_ENTRIES = '[data-takes-entries]';

/**
 * A tap in here can't be taken back: it decides, sends, cancels, removes or empties. An alert's buttons are that by
 * themselves, and so is "Back" where something may be entered.
 */
export const FINAL = `[data-final], .alert-button, ion-nav > :has(${TAKES_ENTRIES}) .back`;

/** What ends a question: its buttons, and the dark ground behind it. */
export const QUESTION = '.alert-button, ion-backdrop';

/** Lies above everything for as long as the user has to wait. */
export const COVERS = '[data-covers]';

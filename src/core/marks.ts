// By these attributes a block tells the core of itself: there no block is known by its name.

/** Something may be entered here, which leaving or a new start would lose. */
export const TAKES_ENTRIES = '[data-takes-entries]';

/** A tap in here decides or sends. */
export const SENDS = '[data-sends]';

/** A tap in here only opens a field, or picks from its list. */
export const PICKS = '[data-picks], ion-select-popover';

/** Lies above everything for as long as the user has to wait. */
export const COVERS = '[data-covers]';

/** A tap on it closes the screen. */
export const GOES_BACK = '[data-goes-back]';

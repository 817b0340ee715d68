import { UserContext } from '../../core/records';
import { identityOf } from '../../core/rows';
import { ScreenScope } from '../../core/screen-scope';

/**
 * What each user has last tried to send of a row. After a failure he may have to leave the screen, and the list loads
 * the row anew: opened again, its screen begins with what was entered.
 */
export class Tried<Entries> {
  private static readonly all: Tried<unknown>[] = [];
  private readonly entries = new Map<string, Entries>();

  constructor() {
    Tried.all.push(this);
  }

  /** What the list of a screen no longer holds was decided after all. Should it come back, it begins anew. */
  static forgetAllBut(user: UserContext, screen: string | undefined, rows: object[]) {
    const waiting = rows.map((row) => keyOf(user, screen, row));
    for (const { entries } of Tried.all) {
      for (const key of entries.keys()) {
        if (key.startsWith(keyOf(user, screen)) && !waiting.includes(key)) entries.delete(key);
      }
    }
  }

  get({ user, name }: ScreenScope, row: object) {
    return this.entries.get(keyOf(user(), name, row));
  }

  keep({ user, name }: ScreenScope, row: object, entries: Entries) {
    this.entries.set(keyOf(user(), name, row), entries);
  }

  forget({ user, name }: ScreenScope, row: object) {
    this.entries.delete(keyOf(user(), name, row));
  }
}

const keyOf = ({ UserID }: UserContext, screen: string | undefined, row?: object) =>
  `${UserID} ${screen} ${row ? identityOf(row) : ''}`;

import { UserContext } from '../../core/records';
import { fingerprint } from '../../core/rows';

/**
 * What each user has last tried to send of a row. After a failure he may have to leave the screen, and the list loads
 * the row anew: opened again, its screen begins with what was entered.
 */
export class Tried<Entries> {
  private readonly entries = new Map<string, Entries>();

  get(user: UserContext, row: object) {
    return this.entries.get(keyOf(user, row));
  }

  keep(user: UserContext, row: object, entries: Entries) {
    this.entries.set(keyOf(user, row), entries);
  }

  forget(user: UserContext, row: object) {
    this.entries.delete(keyOf(user, row));
  }
}

const keyOf = ({ UserID }: UserContext, row: object) => `${UserID} ${fingerprint(row)}`;

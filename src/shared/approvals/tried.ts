import { UserContext } from '../../core/records';
import { identityOf } from '../../core/rows';
import { BareTopic } from '../../core/topics';

/** Whose entries, and on which row of which list. A list is known by the topic that makes it load again. */
type Key = [user: UserContext, list: BareTopic, row: object];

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

  /** What a list no longer holds was decided after all. Should it come back, it begins anew. */
  static forgetAllBut(user: UserContext, list: BareTopic, rows: object[]) {
    const waiting = rows.map((row) => keyOf(user, list, row));
    for (const { entries } of Tried.all) {
      for (const key of entries.keys()) {
        if (key.startsWith(keyOf(user, list)) && !waiting.includes(key)) entries.delete(key);
      }
    }
  }

  get(...key: Key) {
    return this.entries.get(keyOf(...key));
  }

  keep(...[user, list, row, entries]: [...Key, Entries]) {
    this.entries.set(keyOf(user, list, row), entries);
  }

  forget(...key: Key) {
    this.entries.delete(keyOf(...key));
  }
}

const keyOf = ({ UserID }: UserContext, list: BareTopic, row?: object) =>
  `${UserID} ${list} ${row ? identityOf(row) : ''}`;

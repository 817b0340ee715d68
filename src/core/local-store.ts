import { computed, Injectable, Signal, signal, WritableSignal } from '@angular/core';
import { DashboardPermissionRow, DevicePushIds, PermissionRow, UserContext } from './records';

/** What the app keeps on the phone, by key. */
export interface StoredValues {
  userContext: UserContext;
  /** The server wants a new password before this user does anything else. */
  passwordChangeDue: boolean;
  userPermission: PermissionRow[];
  userPermissionPages: string[];
  permissionModulePages: PermissionRow[];
  dashBoardPermissions: DashboardPermissionRow[];
  userOneSignalData: DevicePushIds;
  notificationSound: { status: boolean };
  QuoteOfTheDay: { quote: string; author: string; date: string };
  ProductsForSearch: { ID: number; ProductName: string; ProductTypeID: number }[];
  ProductsForMRIS: { ID: number; ProductName: string; ProductCategoryID: number }[];
  localItems: { ID: number; ProductName: string; ProductCategoryID: number }[];
  localParties: { ID: number; PartyName: string }[];
  localEmployees: {
    ProjectID: number;
    localData: { ID: number; EmployeeName: string; Priority: number }[];
  }[];
  PartyForLabourSlip: { ID: number; PartyName: string }[];
}

export type StoredKey = keyof StoredValues;

/** What every start fetches anew, and so may be lost; the large ones first. */
const LOOK_UP_LISTS: StoredKey[] = [
  'ProductsForSearch',
  'ProductsForMRIS',
  'PartyForLabourSlip',
  'localEmployees',
  'localParties',
  'localItems',
];

interface Entry {
  text: WritableSignal<string | null>;
  value: Signal<unknown>;
}

/**
 * Local storage with typed keys. Reading is reactive: a value that is written later shows up by itself,
 * and each write is parsed once. The storage holds about five million characters: what doesn't fit is read from
 * memory until the next start, and the look-up lists give way to everything else.
 */
@Injectable({ providedIn: 'root' })
export class LocalStore {
  private readonly entries = new Map<StoredKey, Entry>();

  get<K extends StoredKey>(key: K): StoredValues[K] | undefined {
    return this.entry(key).value() as StoredValues[K] | undefined;
  }

  /** What the storage holds now: another tab may have written it. */
  getStored<K extends StoredKey>(key: K): StoredValues[K] | undefined {
    return parse(localStorage.getItem(key)) as StoredValues[K] | undefined;
  }

  /** A value that is not there is written as the text "undefined", which reads as nothing. */
  set<K extends StoredKey>(key: K, value: StoredValues[K] | undefined) {
    const text = value === undefined ? 'undefined' : JSON.stringify(value);
    this.entry(key).text.set(text);

    const givingWay = LOOK_UP_LISTS.includes(key) ? [] : [...LOOK_UP_LISTS];
    while (!write(key, text)) {
      const list = givingWay.shift();
      // The next start must not find the value before this one, which may be another user's.
      if (!list) return localStorage.removeItem(key);
      this.keepInMemoryOnly(list);
    }
  }

  remove(...keys: StoredKey[]) {
    for (const key of keys) {
      localStorage.removeItem(key);
      this.entry(key).text.set(null);
    }
  }

  clear() {
    localStorage.clear();
    this.entries.forEach((entry) => entry.text.set(null));
  }

  private keepInMemoryOnly(key: StoredKey) {
    this.entry(key);
    localStorage.removeItem(key);
  }

  /** Read from the storage when it is first asked for. */
  private entry(key: StoredKey): Entry {
    let entry = this.entries.get(key);
    if (!entry) {
      const text = signal(localStorage.getItem(key));
      entry = { text, value: computed(() => parse(text())) };
      this.entries.set(key, entry);
    }
    return entry;
  }
}

/** False when the storage has no room. */
function write(key: StoredKey, text: string): boolean {
  try {
    // Most starts bring the same long lists again, and writing one takes far longer than comparing it.
    if (localStorage.getItem(key) !== text) localStorage.setItem(key, text);
    return true;
  } catch {
    return false;
  }
}

function parse(text: string | null): unknown {
  if (!text) return undefined;
  try {
    return JSON.parse(text) ?? undefined;
  } catch {
    return undefined;
  }
}

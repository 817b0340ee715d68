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

interface Entry {
  text: WritableSignal<string | null>;
  value: Signal<unknown>;
}

/**
 * Local storage with typed keys. Reading is reactive: a value that is written later shows up by itself,
 * and each write is parsed once.
 */
@Injectable({ providedIn: 'root' })
export class LocalStore {
  private readonly entries = new Map<StoredKey, Entry>();

  get<K extends StoredKey>(key: K): StoredValues[K] | undefined {
    return this.entry(key).value() as StoredValues[K] | undefined;
  }

  /** A value that is not there is written as the text "undefined", which reads as nothing. */
  set<K extends StoredKey>(key: K, value: StoredValues[K] | undefined) {
    const text = value === undefined ? 'undefined' : JSON.stringify(value);
    localStorage.setItem(key, text);
    this.entry(key).text.set(text);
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

function parse(text: string | null): unknown {
  if (!text) return undefined;
  try {
    return JSON.parse(text) ?? undefined;
  } catch {
    return undefined;
  }
}

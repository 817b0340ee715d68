/*
 * Fills the storage past its limit and checks what each key still gives. A `new LocalStore()`
 * stands for a start of the app, since what is in memory belongs to one store.
 */
import { LocalStore } from './local-store';
import { UserContext } from './records';

/** A list of about this many characters; the storage holds five million. */
const products = (size: number) => [{ ID: 1, ProductName: 'x'.repeat(size), ProductTypeID: 1 }];

describe('a full storage', () => {
  beforeEach(() => localStorage.clear());
  afterEach(() => localStorage.clear());

  it('serves a list that does not fit from memory, until it is removed or the app starts again', () => {
    const store = new LocalStore();
    store.set('localParties', [{ ID: 801, PartyName: 'Patil Brothers' }]);
    store.set('ProductsForSearch', products(10));
    // The 10 letters fitted. When this write fails they are removed, so that the next start finds
    // nothing rather than the former list.
    store.set('ProductsForSearch', products(6_000_000));
    expect(store.get('ProductsForSearch')?.[0].ProductName.length).toBe(6_000_000);

    const nextStart = new LocalStore();
    expect(nextStart.get('ProductsForSearch')).toBeUndefined();
    expect(nextStart.get('localParties')).toHaveLength(1);

    store.remove('ProductsForSearch');
    expect(store.get('ProductsForSearch')).toBeUndefined();
  });

  it('makes room for the user, and still serves the list that gave way', () => {
    new LocalStore().set('ProductsForSearch', products(4_999_900));
    // This store has not read the list yet, so it must take it into memory before removing it from
    // the storage.
    const store = new LocalStore();
    const user = { UserID: 2, UserName: 'meera'.repeat(100) } as UserContext;
    store.set('userContext', user);

    expect(new LocalStore().get('userContext')).toEqual(user);
    expect(localStorage.getItem('ProductsForSearch')).toBeNull();
    expect(store.get('ProductsForSearch')?.[0].ProductName.length).toBe(4_999_900);
  });
});

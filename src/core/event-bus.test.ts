/*
 * Checks what a publication returns and which handlers it reaches, with subscriptions that end
 * singly, by topic or in the middle of a publication. Each test makes its own bus, so no handler
 * is left over from the other.
 */
import { EventBus } from './event-bus';

it('runs all handlers of a topic in order, and removes one or all of them', () => {
  const bus = new EventBus();
  const count = (step: number) => (value: number) => value + step;
  const endFirst = bus.subscribe('LoadDLSbyProject', count(1));
  bus.subscribe('LoadDLSbyProject', count(2));
  bus.subscribe('LoadDLSbyProject', () => bus.publish('LoadLogBooks'));
  bus.subscribe('LoadLogBooks', () => 'inner');
  // Results come in the order of subscription: 10 + 1, 10 + 2, then the array of the inner
  // publication, which finishes before the outer one returns.
  expect(bus.publish('LoadDLSbyProject', 10)).toEqual([11, 12, ['inner']]);

  endFirst();
  expect(bus.publish('LoadDLSbyProject', 10)).toEqual([12, ['inner']]);

  bus.unsubscribe('LoadDLSbyProject');
  // A topic without handlers gives an empty array, not an error.
  expect(bus.publish('LoadDLSbyProject', 10)).toEqual([]);
});

// The publication goes through the array it fetched at its start. Ending the topic removes the
// entry from the map and leaves that array alone, so the second handler still runs.
it('runs the handlers of a publication also when one of them ends the topic', () => {
  const bus = new EventBus();
  bus.subscribe('LoadLogBooks', () => bus.unsubscribe('LoadLogBooks'));
  bus.subscribe('LoadLogBooks', () => 'loaded');
  expect(bus.publish('LoadLogBooks')).toEqual([undefined, 'loaded']);
});

import { EventBus } from './event-bus';

it('runs all handlers of a topic in order, and removes one or all of them', () => {
  const bus = new EventBus();
  const count = (step: number) => (value: number) => value + step;
  const endFirst = bus.subscribe('add', count(1));
  bus.subscribe('add', count(2));
  bus.subscribe('add', () => bus.publish('other'));
  bus.subscribe('other', () => 'inner');
  expect(bus.publish('add', 10)).toEqual([11, 12, ['inner']]);

  endFirst();
  expect(bus.publish('add', 10)).toEqual([12, ['inner']]);

  bus.unsubscribe('add');
  expect(bus.publish('add', 10)).toEqual([]);
});

it('runs the handlers of a publication also when one of them ends the topic', () => {
  const bus = new EventBus();
  bus.subscribe('load', () => bus.unsubscribe('load'));
  bus.subscribe('load', () => 'loaded');
  expect(bus.publish('load')).toEqual([undefined, 'loaded']);
});

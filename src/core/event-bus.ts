import { Injectable } from '@angular/core';
import { Topic, Topics } from './topics';

export type Handler<T extends Topic> = (...args: Topics[T]) => unknown;

/** Named topics between screens. A publication runs all handlers before it returns. */
@Injectable({ providedIn: 'root' })
export class EventBus {
  private readonly topics = new Map<Topic, ((...args: never) => unknown)[]>();

  /** Returns what ends this subscription. */
  subscribe<T extends Topic>(topic: T, handler: Handler<T>): () => void {
    this.topics.set(topic, [...(this.topics.get(topic) ?? []), handler]);
    return () => this.unsubscribe(topic, handler);
  }

  /** Returns the handlers' results in the order of their subscriptions. */
  publish<T extends Topic>(topic: T, ...args: Topics[T]): unknown[] {
    const handlers = (this.topics.get(topic) ?? []) as Handler<T>[];
    return handlers.map((handler) => handler(...args));
  }

  /** Removes one handler, or every handler of the topic. */
  unsubscribe<T extends Topic>(topic: T, handler?: Handler<T>) {
    const left = handler ? (this.topics.get(topic) ?? []).filter((h) => h !== handler) : [];
    if (left.length) this.topics.set(topic, left);
    else this.topics.delete(topic);
  }
}

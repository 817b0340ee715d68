import { Injectable } from '@angular/core';

// eslint-disable-next-line @typescript-eslint/no-explicit-any -- each topic has arguments of its own
export type Handler = (...args: any[]) => unknown;

/** Named topics between screens. A publication runs all handlers before it returns. */
@Injectable({ providedIn: 'root' })
export class EventBus {
  private readonly topics = new Map<string, Handler[]>();

  /** Returns what ends this subscription. */
  subscribe(topic: string, handler: Handler): () => void {
    this.topics.set(topic, [...(this.topics.get(topic) ?? []), handler]);
    return () => this.unsubscribe(topic, handler);
  }

  /** Returns the handlers' results in the order of their subscriptions. */
  publish(topic: string, ...args: unknown[]): unknown[] {
    return (this.topics.get(topic) ?? []).map((handler) => handler(...args));
  }

  /** Removes one handler, or every handler of the topic. */
  unsubscribe(topic: string, handler?: Handler) {
    const left = handler ? (this.topics.get(topic) ?? []).filter((h) => h !== handler) : [];
    if (left.length) this.topics.set(topic, left);
    else this.topics.delete(topic);
  }
}

import { afterNextRender, computed, DestroyRef, Directive, inject, Injector, input } from '@angular/core';
import { handedOver, Loaded } from '../../core/loadable';
import { Option } from '../../core/overlays';
import { Field } from './field';

/** A field that opens a list of choices. */
@Directive()
export abstract class OfferingField<T, Value> extends Field<Value> {
  private readonly destroyed = inject(DestroyRef);
  private readonly injector = inject(Injector);

  /** Given a load, the field shows how it stands, and asks again for what has failed. */
  readonly choices = input.required<Loaded<Option<T>[]> | Option<T>[]>();
  /** Stands in the list when there is nothing to choose. */
  readonly nothing = input<string>();

  protected override readonly source = computed(() => {
    const choices = this.choices();
    return choices instanceof Loaded ? choices : handedOver(choices);
  });
  protected readonly offered = computed(() => this.source().rows());

  /** A list that was tapped too early opens on its arrival, unless the user has touched something else by then. */
  protected async openOnceThere({ currentTarget }: Event) {
    const entry = (currentTarget as HTMLElement).querySelector<HTMLElement>('.entry');
    let isElsewhere = false;
    document.addEventListener('pointerdown', () => (isElsewhere = true), { capture: true, once: true });
    const hasArrived = await this.source().arrival();
    if (!hasArrived || isElsewhere || this.destroyed.destroyed) return;
    afterNextRender(() => entry?.click(), { injector: this.injector });
  }
}

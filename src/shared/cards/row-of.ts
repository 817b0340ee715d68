import { Directive, input } from '@angular/core';
import { Loaded } from '../../core/loadable';

/** What a card of a `CardList` shows below its cells, or in their place. With it the compiler knows the row's fields. */
@Directive({ selector: 'ng-template[rowOf]' })
export class RowOf<Row> {
  readonly rowOf = input.required<Loaded<Row[]> | Row[] | undefined>();

  static ngTemplateContextGuard<Row>(_: RowOf<Row>, context: unknown): context is { $implicit: Row } {
    return !!context;
  }
}

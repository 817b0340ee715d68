import { computed, linkedSignal, Signal, signal, WritableSignal } from '@angular/core';
import { storedDay } from '../../../core/dates';
import { Option } from '../../../core/overlays';
import { firstOfEach } from '../../../core/rows';
import { CheckListRow } from '../../../services/check-list-records';
import { withAll } from '../../../shared/fields/options';

const ALL = 0;

/** One select of the filter. It offers each name once, by the first row that carries it. */
class NameFilter {
  private readonly offered: WritableSignal<CheckListRow[]>;
  /** Stays by its name for as long as that is offered. */
  readonly chosen: WritableSignal<CheckListRow | typeof ALL | null | undefined>;
  readonly choices: Signal<Option<CheckListRow | typeof ALL>[]>;

  constructor(
    rows: Signal<CheckListRow[]>,
    private readonly name: 'ActivityName' | 'BlockName' | 'FloorName',
    all: string,
  ) {
    this.offered = linkedSignal({
      source: rows,
      computation: (rows, former) => (rows.length ? firstOfEach(rows, name) : (former?.value ?? [])),
    });
    this.chosen = linkedSignal({
      source: this.offered,
      computation: (offered, former) => {
        const chosen = former?.value;
        return (chosen && offered.find((row) => row[name] === chosen[name])) || ALL;
      },
    });
    this.choices = computed(() =>
      withAll(
        all,
        this.offered().map((row) => ({ label: row[name] ?? '', value: row })),
      ),
    );
  }

  offer(rows: CheckListRow[]) {
    this.offered.set(firstOfEach(rows, this.name));
  }

  keep(rows: CheckListRow[]): CheckListRow[] {
    const chosen = this.chosen();
    return chosen ? rows.filter((row) => row[this.name] === chosen[this.name]) : rows;
  }
}

/** The filter panel of the register. Its choices outlast a change of project, and count only once applied. */
export class CheckListFilter {
  readonly activity: NameFilter;
  readonly block: NameFilter;
  readonly floor: NameFilter;
  readonly startDate = signal<string | null | undefined>(undefined);
  readonly endDate = signal<string | null | undefined>(undefined);
  /** What the last Apply has left; all rows again after a fetch. */
  readonly filteredRFIS: WritableSignal<CheckListRow[]>;

  constructor(private readonly rows: Signal<CheckListRow[]>) {
    this.activity = new NameFilter(rows, 'ActivityName', 'All - Activities');
    this.block = new NameFilter(rows, 'BlockName', 'All - Blocks');
    this.floor = new NameFilter(rows, 'FloorName', 'All - Floors');
    this.filteredRFIS = linkedSignal(() => rows());
  }

  /** An activity narrows the blocks and floors on offer; a block offers its floors, whatever their activity. */
  changeFilterData() {
    const { activity, block, floor } = this;
    if (activity.chosen()) block.offer(activity.keep(this.rows()));
    const narrowest = [block, activity].find((filter) => filter.chosen());
    if (narrowest) floor.offer(narrowest.keep(this.rows()));
  }

  /** A date that is not picked bounds nothing. */
  applyFilters() {
    const [start, end] = [this.startDate(), this.endDate()];
    const named = this.floor.keep(this.block.keep(this.activity.keep(this.rows())));
    this.filteredRFIS.set(
      named.filter(({ FromDate, ToDate }) => {
        const [first, last] = [FromDate, ToDate].map((date) => storedDay(date));
        return (!start || first >= start) && (!end || (last !== '' && last <= end));
      }),
    );
  }
}

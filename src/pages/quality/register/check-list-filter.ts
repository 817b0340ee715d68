import { computed, linkedSignal, Signal, signal, WritableSignal } from '@angular/core';
import { storedDay } from '../../../core/dates';
import { Option } from '../../../core/overlays';
import { firstOfEach } from '../../../core/rows';
import { CheckListRow } from '../../../services/check-list-records';
import { withAll } from '../../../shared/fields/options';

type Test = (row: CheckListRow) => boolean;

const ALL = 0;
const ANY: Test = () => true;

/** One select of the filter. It offers each name once, by the first row that carries it. */
class NameFilter {
  /** New rows are offered all together again. */
  private readonly offered: WritableSignal<CheckListRow[]>;
  /** Stays by its name for as long as that is offered. */
  readonly chosen: WritableSignal<CheckListRow | typeof ALL | null | undefined>;
  readonly choices: Signal<Option<CheckListRow | typeof ALL>[]>;

  constructor(
    rows: () => CheckListRow[],
    private readonly name: 'ActivityName' | 'BlockName' | 'FloorName',
    all: string,
  ) {
    this.offered = linkedSignal(() => firstOfEach(rows(), name));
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

  test(): Test {
    const chosen = this.chosen();
    return chosen ? (row) => row[this.name] === chosen[this.name] : ANY;
  }
}

/** The filter panel of the register, for the rows of one project. Its choices count only once applied. */
export class CheckListFilter {
  readonly activity: NameFilter;
  readonly block: NameFilter;
  readonly floor: NameFilter;
  readonly startDate = signal<string | null | undefined>(undefined);
  readonly endDate = signal<string | null | undefined>(undefined);
  /** What the last Apply lets through. */
  readonly applied = signal(ANY);

  constructor(private readonly rows: () => CheckListRow[]) {
    this.activity = new NameFilter(rows, 'ActivityName', 'All - Activities');
    this.block = new NameFilter(rows, 'BlockName', 'All - Blocks');
    this.floor = new NameFilter(rows, 'FloorName', 'All - Floors');
  }

  /** An activity narrows the blocks and floors on offer; a block offers its floors, whatever their activity. */
  changeFilterData() {
    const { activity, block, floor } = this;
    if (activity.chosen()) block.offer(this.rows().filter(activity.test()));
    const narrowest = [block, activity].find((filter) => filter.chosen());
    if (narrowest) floor.offer(this.rows().filter(narrowest.test()));
  }

  /** A date that is not picked bounds nothing. */
  applyFilters() {
    const [start, end] = [this.startDate(), this.endDate()];
    const names = [this.activity, this.block, this.floor].map((filter) => filter.test());
    this.applied.set((row) => {
      const [first, last] = [row.FromDate, row.ToDate].map((date) => storedDay(date));
      const isWithin = (!start || first >= start) && (!end || (last !== '' && last <= end));
      return isWithin && names.every((matches) => matches(row));
    });
  }
}

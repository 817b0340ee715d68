import { computed, linkedSignal } from '@angular/core';
import { Loaded } from '../../core/loadable';
import { Option } from '../../core/overlays';
import { sameId } from '../../core/reply';

/**
 * Rows as the choices of a field: the user reads one of their fields, the form holds another. Nobody could choose a
 * row without a name.
 */
export const optionsOf = <Row, Key extends keyof Row>(
  rows: Row[],
  label: keyof Row,
  value: Key,
): Option<Row[Key]>[] =>
  rows
    .filter((row) => String(row[label] ?? '').trim())
    .map((row) => ({ label: String(row[label]), value: row[value] }));

/** The rows that a load brings, as the choices of a field. */
export const choicesOf = <Row, Key extends keyof Row>(rows: Loaded<Row[]>, label: keyof Row, value: Key) =>
  rows.part((all) => optionsOf(all, label, value));

/**
 * The choices, and what a stored record names: also while they are on their way, and where they no longer offer it.
 *
 *   types = withStored(choicesOf(this.leadTypes, 'TypeName', 'ID'), this.LeadProfile, 'LeadType', 'LeadTypeID');
 */
export const withStored = <T, Row>(
  choices: Loaded<Option<T>[]>,
  stored: () => Row | undefined,
  label: keyof Row,
  value: keyof Row,
) =>
  choices.offering((all) => {
    const row = stored();
    const own = row?.[value] as T | null | undefined;
    if (!own || all.some((choice) => sameId(choice.value, own))) return all;
    return [...all, { label: String(row![label] ?? ''), value: own }];
  });

/**
 * The choices of a filter, and the one that it filters by, also where the rows that have arrived since lack it: a
 * filter that hides rows must show.
 */
export function withChosen<T>(choices: Loaded<Option<T>[]>, chosen: () => T | null) {
  const shown = linkedSignal<Option<T> | undefined, Option<T> | undefined>({
    source: () => choices.rows().find(({ value }) => sameId(value, chosen())),
    computation: (listed, former) =>
      listed ?? (sameId(former?.value?.value, chosen()) ? former?.value : undefined),
  });
  return withStored(choices, shown, 'label', 'value');
}

/**
 * What belongs to a choice above, of a load that brings it for all of them. Until that choice is made, nobody has asked
 * for it, and its fields say so.
 *
 *   inBlock = onceChosen(this.block, this.parts.part((all) => all.filter(({ BlockID }) => BlockID === this.block())));
 */
export function onceChosen<T>(choice: () => unknown, load: Loaded<T>): Loaded<T> {
  const state = computed(() => (load.hasArrived() && choice() == null ? 'not asked' : load.state()));
  return new Loaded(state, load.value, load.nothingText, () => [load]);
}

/** What the user reads for a value that the form holds. */
export const labelOf = (choices: readonly Option<unknown>[] | undefined, value: unknown) =>
  choices?.find((choice) => sameId(choice.value, value))?.label;

/** The choices behind a first one that stands for all of them, and is 0. */
export const withAll = <T>(all: string, choices: Option<T>[]): Option<T | 0>[] => [
  { label: all, value: 0 },
  ...choices,
];

/** Reads a look-up list as choices that hold each row's `ID`: `read: asOptions(table<Reason>, 'Name')`. */
export const asOptions =
  <Row extends { ID: unknown }>(read: (reply: unknown) => Row[] | undefined, label: keyof Row) =>
  (reply: unknown) => {
    const rows = read(reply);
    return rows && optionsOf(rows, label, 'ID');
  };

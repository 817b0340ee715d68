import { computed, inject, signal } from '@angular/core';
import { ERROR_MESSAGE } from '../../../constants/texts/common';
import { today } from '../../../core/dates';
import { loadable } from '../../../core/loadable';
import { firstRow, rowsIfAny, table, textOf } from '../../../core/reply';
import { ScreenScope } from '../../../core/screen-scope';
import {
  EquipmentCategoryRow,
  EquipmentRow,
  LogBookHeader,
  LogBookReadingRow,
  ReadingTypeRow,
} from '../../../services/log-book-records';
import { MACHINE_CATEGORIES, PlantMachineryService } from '../../../services/plant-machinery-service';
import { fullDate } from '../../../shared/cards/format';
import { optionsOf, withStored } from '../../../shared/fields/options';
import { emptyUnlessOffered } from '../../../shared/forms/entered';
import { LogBookForm } from './log-book-form';

/**
 * How a log book comes to its machine: project, date and category decide which ones are offered, and the chosen
 * one brings its meters and its previous log book. Work and breakdown rows stay through all of this.
 */
export class MachineChoice {
  private readonly service = inject(PlantMachineryService);

  readonly equipmentCategories = loadable({
    fetch: () => this.service.getEquipmentCategory(MACHINE_CATEGORIES),
    read: rowsIfAny<EquipmentCategoryRow>,
  });
  /** While those of another day are fetched, the chosen one keeps its name. */
  private readonly equipment = loadable({
    fetch: (categoryId: number, projectId: number, date: string) =>
      this.service.GetEquipmentByCategoryID(categoryId, projectId, date),
    read: rowsIfAny<EquipmentRow>,
  });
  readonly readingTypes = loadable({
    fetch: (equipmentId: number) => this.service.getReadingforEquipment(equipmentId),
    read: rowsIfAny<ReadingTypeRow>,
  });
  /** The meters as they stand today, whichever day the log book is about. */
  readonly openings = loadable({
    fetch: (equipmentId: number) => this.service.getReadingforEquipmentByDate(equipmentId, today()),
    read: rowsIfAny<LogBookReadingRow>,
  });
  readonly previousLogBook = loadable({
    fetch: (equipmentId: number, projectId: number) =>
      this.service.getPreviousOperatorLogBook(equipmentId, projectId),
    read: readPrevious,
  });
  private readonly duplicate = loadable({
    fetch: (equipmentId: number, date: string) => this.service.duplicateOperatorLogBook(equipmentId, date),
    read: readDuplicate,
  });
  private readonly stored = signal<LogBookHeader | undefined>(undefined);

  readonly categoryChoices = computed(() =>
    withStored(
      optionsOf(this.equipmentCategories.rows(), 'CategoryName', 'ID'),
      this.stored()?.EquipmentCategoryID,
      this.stored()?.CategoryName,
    ),
  );
  readonly equipmentChoices = computed(() =>
    withStored(
      optionsOf(this.equipment.rows(), 'EquipmentName', 'ID'),
      this.stored()?.EquipmentID,
      this.stored()?.EquipmentName,
    ),
  );
  readonly lastLogEntry = computed(
    () =>
      ({
        'not asked': undefined,
        loading: 'Getting Data...',
        there: fullDate(this.previousLogBook.value()?.LogBookDate),
        'nothing there': 'Not Found',
        failed: ERROR_MESSAGE,
      })[this.previousLogBook.state()],
  );

  constructor(
    private readonly screen: ScreenScope,
    private readonly form: LogBookForm,
  ) {}

  /** A stored log book has its machine and its readings. */
  keep(header: LogBookHeader) {
    this.stored.set(header);
    return this.readingTypes.load(header.EquipmentID);
  }

  projectChanged() {
    this.form.fields.equipmentCategory.reset();
    this.categoryChanged();
    this.form.fields.date.reset();
  }

  dateChanged() {
    void this.checkDuplicate();
    void this.getEquipment();
  }

  categoryChanged() {
    this.form.fields.equipmentName.reset();
    this.forgetMachine();
    this.equipment.reset();
    if (this.form.fields.date.value) void this.getEquipment();
    else this.screen.toast('Please Select Date');
  }

  async equipmentChanged(equipmentId: number) {
    const { project, date } = this.form.logBookGroup.getRawValue();
    this.forgetMachine();
    void this.checkDuplicate();
    if (project && date) void this.previousLogBook.load(equipmentId, project);
    if ((await this.readingTypes.load(equipmentId)) === 'dropped') return;
    if ((await this.openings.load(equipmentId)) === 'there') this.form.readingData.set(this.openings.rows());
  }

  /** A machine that was not on the site on the chosen day is let go. */
  private async getEquipment() {
    const { project, date, equipmentCategory } = this.form.logBookGroup.getRawValue();
    if (!project || !date || !equipmentCategory) return;
    const outcome = await this.equipment.load(equipmentCategory, project, date);
    if (outcome === 'dropped' || outcome === 'failed') return;
    emptyUnlessOffered(this.form.fields.equipmentName, this.equipmentChoices());
    if (!this.form.fields.equipmentName.value) this.forgetMachine();
  }

  private async checkDuplicate() {
    const { equipmentName, date } = this.form.fields;
    if (!equipmentName.value || !date.value) return;
    if ((await this.duplicate.load(equipmentName.value, date.value)) !== 'there') return;
    this.screen.toast(this.duplicate.value());
    date.setValue(null);
  }

  private forgetMachine() {
    for (const load of [this.readingTypes, this.openings, this.previousLogBook, this.duplicate]) load.reset();
    this.form.readingData.set([]);
  }
}

function readPrevious(reply: unknown) {
  if (!table(reply)) return undefined;
  const header = firstRow<Pick<LogBookHeader, 'LogBookCode' | 'LogBookDate'>>(table(reply));
  return header ? { ...header, readings: table<LogBookReadingRow>(reply, 'Table1') ?? [] } : 'nothing there';
}

/** The empty text, or a message for the user; anything else says neither. */
function readDuplicate(reply: unknown) {
  if (typeof reply !== 'string') return undefined;
  return reply === '' ? 'nothing there' : textOf(reply);
}

/*
 * Edits the category lines that the parent form owns and shares through the two-way `lines` model.
 * Each change puts a new array in place of the old one, so the parent's signal notices it. Nothing
 * is posted from here: RowState carries what happened to a line until the form is saved.
 */
import { Component, inject, input, model, signal } from '@angular/core';
import { VENDOR_DIRECTORY } from '../../../constants/texts/business-development';
import { DELETE_ITEM, DELETING_ITEM, ITEM_ALREADY_ADDED } from '../../../constants/texts/common';
import { EventBus } from '../../../core/event-bus';
import { loadable } from '../../../core/loadable';
import { Questions } from '../../../core/questions';
import { Id } from '../../../core/records';
import { isAboveZero, list, sameId, wordsOf } from '../../../core/reply';
import { ADDED_ROW, DELETED_ROW, isDeleted, STORED_ROW } from '../../../core/row-state';
import {
  VendorCategoryRow,
  VendorDirectoryService,
  VendorItemCategory,
} from '../../../services/vendor-directory-service';
import { suggestControl, suggestions } from '../../../shared/fields/suggestions';
import { FORM_PARTS } from '../../../shared/forms/form-parts';

/**
 * RowState tells an added, a stored and a deleted line apart, and the form posts it with the line.
 */
export type CategoryLine = VendorCategoryRow & { VendorDirectoryID: Id; RowState: number };

/** What a vendor deals in, within its form: a pick adds a line, and a stored line that is deleted stays, greyed. */
@Component({
  selector: 'vendor-categories',
  imports: [FORM_PARTS],
  templateUrl: './vendor-categories.html',
  styleUrl: './vendor-form.css',
})
export class VendorCategories {
  private readonly questions = inject(Questions);
  private readonly bus = inject(EventBus);
  private readonly service = inject(VendorDirectoryService);

  readonly lines = model.required<CategoryLine[]>();
  readonly mayAdd = input.required<boolean>();

  protected readonly items = loadable({
    fetch: () => this.service.getItemsCategoriesForVendorDirectory(),
    // A null reply is read as an empty list.
    read: (reply) => list<VendorItemCategory>(reply ?? []),
    overlay: VENDOR_DIRECTORY.LOADING_CATEGORIES,
    failureToast: wordsOf,
  });
  protected readonly filterItems = suggestions(this.items, 'CategoryName', {
    from: 2,
    unpicked: 'has to go',
  });
  protected readonly itemName = suggestControl<VendorItemCategory>();
  protected readonly insertBoxEnable = signal(false);
  protected readonly isDeleted = isDeleted;

  constructor() {
    void this.items.load();
  }

  /**
   * The name is cleared on opening and on closing, so the box never shows an earlier entry.
   */
  protected addNewItem() {
    this.insertBoxEnable.update((isOpen) => !isOpen);
    this.itemName.reset();
  }

  /** A line that is marked deleted counts as added: its own button brings it back. */
  protected setItemName({ ID: CategoryID, CategoryName }: VendorItemCategory) {
    this.itemName.reset();
    const isListed = this.lines().some((line) => sameId(line.CategoryID, CategoryID));
    // The ID of 0 marks the line as not yet saved; deleteItem decides by it, and the form posts it
    // as it is.
    const line = { ID: 0, VendorDirectoryID: 0, CategoryID, CategoryName, RowState: ADDED_ROW };
    if (isListed) this.bus.publish('toastMessage', ITEM_ALREADY_ADDED);
    else this.lines.update((lines) => [...lines, line]);
  }

  /**
   * A line with an ID above zero stays in the list marked as deleted, because the save has to post
   * the deletion; a line added in this session has ID 0 and is simply removed. The lines are
   * compared as objects, since several new ones can share the ID 0.
   */
  protected async deleteItem(line: CategoryLine) {
    if (!(await this.questions.confirm(DELETE_ITEM, DELETING_ITEM, 'OK'))) return;
    if (isAboveZero(line.ID)) this.mark(line, DELETED_ROW);
    else this.lines.update((lines) => lines.filter((other) => other !== line));
  }

  /**
   * Going back to stored is right because only lines with an ID above zero are ever marked
   * deleted.
   */
  protected enableItem(line: CategoryLine) {
    this.mark(line, STORED_ROW);
  }

  /**
   * Replaces the line with a changed copy, matched by object identity. After that the old object
   * is no longer in the list, so a second call with it would change nothing.
   */
  private mark(line: CategoryLine, RowState: number) {
    this.lines.update((lines) => lines.map((other) => (other === line ? { ...line, RowState } : other)));
  }
}

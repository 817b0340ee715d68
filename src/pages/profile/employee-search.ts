/*
 * Searches employees by text: getSearchEmployee records the text, then resets the loader if the
 * text is too short or starts a load. searchResult follows the loader but holds on to earlier rows
 * while no new ones are there, so the list does not go blank between searches. The search field
 * gets the focus back after a delay.
 */
import { Component, inject, linkedSignal, signal, viewChild } from '@angular/core';
import { NO_DATA } from '../../constants/texts/common';
import { Loaded, loadable } from '../../core/loadable';
import { isNothing, list } from '../../core/reply';
import { screenScope } from '../../core/screen-scope';
import { CommonService } from '../../services/common-service';
import { CardList } from '../../shared/cards/card-list';
import { RowOf } from '../../shared/cards/row-of';
import { InfoCells } from '../../shared/cards/info-cells';
import { ScreenFrame } from '../../shared/frames/screen-frame';
import { TitleSearch } from '../../shared/frames/title-search';
import { ContactLink } from '../../shared/people/contact-link';
import { employeePicture } from '../../shared/people/user-picture';

/**
 * Any field may be missing or null, so code that uses a row must allow for both.
 */
type EmployeeSearchRow = Partial<
  Record<
    | 'EmployeeName'
    | 'DesignationName'
    | 'ProjectName'
    | 'ChannelName'
    | 'EmailID'
    | 'ContactNo'
    | 'ImageInfoPath',
    string | null
  >
>;

/**
 * Compared with the untrimmed length: 'ab' resets the search, 'abc' starts one.
 */
const SHORTEST_TEXT = 3;
const FOCUS_AFTER_MS = 600;

/** Finds colleagues across the company by a part of their name or code. */
@Component({
  selector: 'hrms-viewSearchResult',
  imports: [CardList, ContactLink, InfoCells, RowOf, ScreenFrame, TitleSearch],
  templateUrl: './employee-search.html',
  styleUrl: './employee-search.css',
})
export default class ViewSearchResult {
  private readonly commonService = inject(CommonService);
  private readonly screen = screenScope('ViewSearchResult');

  protected readonly searchCriteria = signal('');
  protected readonly search = loadable({
    fetch: (text: string) => this.commonService.getEmployeeBySearchCriteria(text),
    read: (reply) => (isNothing(reply) ? [] : list<EmployeeSearchRow>(reply)),
    nothing: NO_DATA,
    failureToast: false,
  });
  /** The last people found: they stay while the next search runs, and when it finds nobody. */
  protected readonly searchResult = linkedSignal<Loaded<EmployeeSearchRow[]>, EmployeeSearchRow[]>({
    // The source hands over the loader object itself; updates come from the signals read in the
    // computation, which linkedSignal tracks as well.
    source: () => this.search,
    // With A and B found, both stay through 'loading' and 'nothing there' as long as rows() is
    // empty. In any other state the current rows replace them, even if there are none. On the
    // first run former is undefined, hence the empty list.
    computation: (search, former) => {
      const isOpen = search.state() === 'loading' || search.state() === 'nothing there';
      return isOpen && !search.rows().length ? (former?.value ?? []) : search.rows();
    },
  });
  private readonly searchInput = viewChild.required(TitleSearch);
  protected readonly getImageUrl = (row: EmployeeSearchRow) => employeePicture(row.ImageInfoPath);

  constructor() {
    this.focusSoon();
  }

  protected getSearchEmployee(text: string) {
    this.searchCriteria.set(text);
    if (text.length < SHORTEST_TEXT) return this.search.reset();
    this.focusSoon();
    void this.search.load(text);
  }

  /**
   * The child is read inside the callback because viewChild.required throws until the view exists,
   * and the constructor calls this before that.
   */
  private focusSoon() {
    this.screen.after(FOCUS_AFTER_MS, () => this.searchInput().focus());
  }
}

import { Component, inject, signal, viewChild } from '@angular/core';
import { NO_DATA } from '../../constants/texts/common';
import { loadable } from '../../core/loadable';
import { isNothing, list } from '../../core/reply';
import { screenScope } from '../../core/screen-scope';
import { CommonService } from '../../services/common-service';
import { CardList } from '../../shared/cards/card-list';
import { InfoCells } from '../../shared/cards/info-cells';
import { ScreenFrame } from '../../shared/frames/screen-frame';
import { TitleSearch } from '../../shared/frames/title-search';
import { ContactLink } from '../../shared/people/contact-link';
import { employeePicture } from '../../shared/people/user-picture';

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

const SHORTEST_TEXT = 3;
const FOCUS_AFTER_MS = 600;

/** Finds colleagues across the company by a part of their name or code. */
@Component({
  selector: 'hrms-viewSearchResult',
  imports: [CardList, ContactLink, InfoCells, ScreenFrame, TitleSearch],
  templateUrl: './employee-search.html',
  styleUrl: './employee-search.css',
})
export default class ViewSearchResult {
  private readonly commonService = inject(CommonService);
  private readonly screen = screenScope('ViewSearchResult');

  protected readonly searchCriteria = signal('');
  /** The last people found: they stay while the next search runs, and when it finds nobody. */
  protected readonly searchResult = signal<EmployeeSearchRow[]>([]);
  protected readonly search = loadable({
    fetch: (text: string) => this.commonService.getEmployeeBySearchCriteria(text),
    read: (reply) => (isNothing(reply) ? [] : list<EmployeeSearchRow>(reply)),
    nothing: NO_DATA,
    failureToast: false,
  });
  private readonly searchInput = viewChild.required(TitleSearch);
  protected readonly getImageUrl = (row: EmployeeSearchRow) => employeePicture(row.ImageInfoPath);

  constructor() {
    this.focusSoon();
  }

  protected async getSearchEmployee(text: string) {
    this.searchCriteria.set(text);
    if (text.length < SHORTEST_TEXT) {
      this.search.reset();
      this.searchResult.set([]);
      return;
    }
    this.focusSoon();
    const outcome = await this.search.load(text);
    if (outcome === 'there' || outcome === 'failed') this.searchResult.set(this.search.rows());
  }

  private focusSoon() {
    this.screen.after(FOCUS_AFTER_MS, () => this.searchInput().focus());
  }
}

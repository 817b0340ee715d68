/*
 * Keeps the full vendor list and the search results in two separate loadables, so a search leaves
 * the list untouched. The list loads on construction, the results whenever a long enough text
 * comes in, and a VENDORS_CHANGED message repeats both. The user's rights are read once and,
 * together with the open search bar, settle which screen a tap leads to.
 */
import { Component, inject, signal } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonFab } from '@ionic/angular/ion-fab';
import { IonFabButton } from '@ionic/angular/ion-fab-button';
import { IonIcon } from '@ionic/angular/ion-icon';
import { IonSpinner } from '@ionic/angular/ion-spinner';
import { search } from 'ionicons/icons';
import { VENDOR_DIRECTORY } from '../../../constants/texts/business-development';
import { Loadable, loadable } from '../../../core/loadable';
import { Permissions } from '../../../core/permissions';
import { Id } from '../../../core/records';
import { isOne, list, wordsOf } from '../../../core/reply';
import { screenScope } from '../../../core/screen-scope';
import { PartyType, VendorDirectoryService, VendorListRow } from '../../../services/vendor-directory-service';
import { CardList } from '../../../shared/cards/card-list';
import { RowOf } from '../../../shared/cards/row-of';
import { InfoCells } from '../../../shared/cards/info-cells';
import { LoadNotice } from '../../../shared/cards/load-notice';
import { ScreenFrame } from '../../../shared/frames/screen-frame';
import { TitleSearch } from '../../../shared/frames/title-search';
import { AppIcon } from '../../../shared/icons/app-icon';
import { piecesOf } from '../comma-lists';
import { VENDORS_CHANGED } from '../topics';

/**
 * Counted on the text as received, spaces included: "ab" clears the results, "abc" starts a
 * search.
 */
const LEAST_LENGTH = 3;
const PARTY_TYPES: Record<Id, string | undefined> = {
  [PartyType.contractor]: 'Contractor',
  [PartyType.purchase]: 'Purchase',
};
/**
 * `as const` keeps the field names as literal types, so they can index a vendor row with type
 * checking.
 */
const FACTS = [
  { icon: 'person', label: 'Contact Person', field: 'ContactPerson' },
  { icon: 'call', label: 'Contact Number', field: 'ContactNumber' },
  { icon: 'clipboard', label: 'Man Power Strength', field: 'ManPowerStrength' },
  { icon: 'person', label: 'Updated By', field: 'UpdatedBy' },
] as const;

/** The vendor directory, and its search by name or category. */
@Component({
  selector: 'page-ViewVendors',
  imports: [
    AppIcon,
    CardList,
    InfoCells,
    IonButton,
    IonFab,
    IonFabButton,
    IonIcon,
    IonSpinner,
    LoadNotice,
    RowOf,
    ScreenFrame,
    TitleSearch,
  ],
  templateUrl: './view-vendors.html',
  styleUrl: './view-vendors.css',
})
export default class ViewVendors {
  private readonly screen = screenScope('ViewVendors');
  private readonly permissions = inject(Permissions);
  private readonly service = inject(VendorDirectoryService);

  /**
   * Both rights are worked out while the fields are initialised, so `permissions` has to stay
   * above them. A right that changes later shows only when the screen is built again.
   */
  protected readonly canAdd = this.may('CanAdd');
  private readonly canEdit = this.may('CanEdit');

  /**
   * The type is written out because `read` refers to vendorsData itself, which would make the
   * inference circular.
   */
  protected readonly vendorsData: Loadable<VendorListRow[]> = loadable({
    fetch: () => this.service.getVendors(),
    // A null reply keeps the rows that are already there instead of emptying the list.
    read: (reply) => (reply === null ? this.vendorsData.rows() : list<VendorListRow>(reply)),
    overlay: VENDOR_DIRECTORY.LOADING_VENDORS,
    failureToast: wordsOf,
  });
  protected readonly isSearchBarOpen = signal(false);
  protected readonly searchInput = signal('');
  protected readonly searchResults = loadable({
    fetch: (text: string) => this.service.getVendorDirectorySearchCriteria(text),
    // Here a null reply means no hits, unlike in vendorsData, so the results of an earlier text do
    // not linger.
    read: (reply) => list<VendorListRow>(reply ?? []),
    failureToast: wordsOf,
  });

  protected readonly facts = FACTS;
  protected readonly magnifier = search;
  protected readonly piecesOf = piecesOf;
  /**
   * A row without a type is looked up as 0, and a type without an entry in PARTY_TYPES gives
   * undefined, so the caller has to cope with a missing label.
   */
  protected readonly partyTypeOf = (row: VendorListRow) => PARTY_TYPES[row.PartyTypeID ?? 0];

  constructor() {
    void this.vendorsData.load();
    // The search is repeated along with the list, since an edited vendor may be on show in either.
    // A falsy payload changes nothing.
    this.screen.listen(VENDORS_CHANGED, (hasChanged: unknown) => {
      if (!hasChanged) return;
      void this.vendorsData.repeat();
      void this.searchResults.repeat();
    });
  }

  protected onEnableSearch() {
    this.isSearchBarOpen.set(true);
  }

  /**
   * A text that has become too short drops the old results, which would no longer match what is
   * typed.
   */
  protected onSearch(text: string) {
    this.searchInput.set(text);
    if (text.length < LEAST_LENGTH) this.searchResults.reset();
    else void this.searchResults.load(text);
  }

  /**
   * The empty text takes the short path through onSearch, which clears the text and the results
   * together before the bar closes.
   */
  protected onCancelSearch() {
    this.onSearch('');
    this.isSearchBarOpen.set(false);
  }

  /**
   * With the search bar open, even a user who may edit gets the details screen; the form opens
   * only from the full list.
   */
  protected routeToDetails(VendorDetails: VendorListRow) {
    if (this.canEdit && !this.isSearchBarOpen()) this.screen.open('AddNewVendor', { VendorDetails });
    else this.screen.open('ViewVendorDetails', { VendorDetails });
  }

  protected routeToAddNewVendor() {
    this.screen.open('AddNewVendor');
  }

  /**
   * An administrator passes without a look at the page's entry. For others the right itself has to
   * be one; a page without an entry gives undefined and so grants nothing.
   */
  private may(right: 'CanAdd' | 'CanEdit') {
    return (
      this.permissions.isAdministrator() ||
      isOne(this.permissions.findPagePermission('VendorDirectory.aspx')?.[right])
    );
  }
}

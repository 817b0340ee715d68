/*
 * Defines the vendor records and the requests that list, search, fetch and save them. The field
 * types widen step by step, from the card to the full vendor to the posted model, which adds
 * category and document rows. A fetched vendor comes as three tables that the caller has to fold
 * into that single model before saving.
 */
import { inject, Injectable } from '@angular/core';
import { path } from '../core/path';
import { Id } from '../core/records';
import { ServerClient } from '../core/server-client';
import { DocumentDetail } from './bd-service';

/**
 * The values are texts, while `PartyTypeID` may be a number: 2 === '2' is false, so compare with
 * `String(2)`.
 */
export const PartyType = { contractor: '1', purchase: '2' } as const;

interface VendorCardFields {
  ID: Id;
  PartyName: string | null;
  /** A `PartyType`, as a number or as its text. */
  PartyTypeID: Id | null;
  ContactPerson: string | null;
  ContactNumber: string | number | null;
  ManPowerStrength: string | number | null;
}

interface VendorFields extends VendorCardFields {
  Description: string | null;
  Address: string | null;
  VendorStateID: Id | null;
  Email: string | null;
}

export interface VendorListRow extends VendorCardFields {
  UpdatedBy: string | null;
  /** Only from a search: the vendor's categories, joined by ",". */
  CategoryName?: string | null;
}

export interface VendorItemCategory {
  ID: Id;
  CategoryName: string | null;
}

export interface VendorCategoryRow extends VendorItemCategory {
  CategoryID: Id;
}

export interface VendorDetailSet {
  Table: (VendorFields & Record<'PartyType' | 'StateName' | 'UpdatedBy', string | null>)[];
  Table1: VendorCategoryRow[];
  /**
   * `RowState` may be absent in a fetched document but is required in a posted one, so it has to
   * be filled in.
   */
  Table2: (DocumentDetail & { RowState?: Id })[];
}

/**
 * Ties a detail row to its vendor: `ID` is the row's own identifier, `VendorDirectoryID` the
 * vendor's.
 */
type OfVendor<Fields> = Fields & { ID: Id; VendorDirectoryID: Id; RowState: number; UserID: number };

export interface VendorModel extends VendorFields {
  ApprovalStates: number;
  UserID: number;
  VDCategoryDetails: OfVendor<{ CategoryID: Id; EntityID: 0 }>[];
  VDDocumentDetails: OfVendor<DocumentDetail>[];
}

/** The directory of contractors and suppliers. */
@Injectable({ providedIn: 'root' })
export class VendorDirectoryService {
  private readonly server = inject(ServerClient);

  addVendor(model: VendorModel) {
    return this.server.post('fails', path`VendorDirectory/AddVendorDirectory/`, model);
  }

  updateVendor(model: VendorModel) {
    return this.server.post('fails', path`VendorDirectory/UpdateVendorDirectory/`, model);
  }

  getVendors() {
    return this.server.get('fails', path`VendorDirectory/GetVendorDirectory/`);
  }

  /**
   * The text is the last segment of the route; for the list without a search there is
   * `getVendors`.
   */
  getVendorDirectorySearchCriteria(text: string) {
    return this.server.get('fails', path`VendorDirectory/GetVendorDirectorySearchCriteria/${text}`);
  }

  getVendorByID(vendorId: Id) {
    return this.server.get('fails', path`VendorDirectory/GetVendorDirectoryByID/${vendorId}`);
  }

  getItemsCategoriesForVendorDirectory() {
    return this.server.get('fails', path`VendorDirectory/GetItemCategoriesForVendorDirectory/`);
  }
}

/*
 * Keeps a directory of contractors and suppliers with their item categories and documents, and
 * answers the calls that list, search, open, add and change them. Rows for lists and search
 * results are built by rowOf(), which leaves the nested lists out; opening a vendor sends these as
 * tables of their own. Posts end in save(), which applies added and deleted detail rows to the
 * stored ones. The last function takes adding and editing away from the referrer.
 */
import { books, calls } from '../../model/calls';
import { type Company } from '../../model/company';
import { right } from '../../model/people';
import { ADDED, DELETED, inState, withId } from '../../model/rows';
import { named, nextId, picture, revised, type Row, states } from './records';

const categories = named(
  'CategoryName',
  'Cement',
  'Reinforcement Steel',
  'Structural Steel',
  'Shuttering',
  'Waterproofing',
  'Plumbing',
);

/**
 * A row in categories has an ID of its own beside the CategoryID that points to the look-up list;
 * deletion goes by the row's own ID.
 */
type Vendor = Row & { categories: Row[]; documents: Row[] };
type Posted = Row & Record<'VDCategoryDetails' | 'VDDocumentDetails', Row[]>;

const vendors = books(({ people }): Vendor[] => [
  {
    ID: 1,
    PartyName: 'Bhosale Formwork',
    PartyTypeID: 1,
    Description: 'Aluminium and plywood shuttering',
    ContactPerson: 'Dilip Bhosale',
    ContactNumber: '9820030001',
    Address: 'Bhosari, Pune',
    VendorStateID: 1,
    Email: 'dilip@bhosale.test',
    ManPowerStrength: 85,
    UserID: people.approver.user.UserID,
    categories: [
      { ID: 1, CategoryID: 4 },
      { ID: 2, CategoryID: 5 },
    ],
    documents: [picture('Vendor', 'yard.png')],
  },
  {
    ID: 2,
    PartyName: 'Narmada Traders',
    PartyTypeID: 2,
    Description: null,
    ContactPerson: 'Hetal Shah',
    ContactNumber: 9820030002,
    Address: 'Udhna, Surat',
    VendorStateID: 2,
    Email: null,
    ManPowerStrength: null,
    UserID: people.referrer.user.UserID,
    categories: [
      { ID: 1, CategoryID: 1 },
      { ID: 2, CategoryID: 2 },
    ],
    documents: [],
  },
]);

/**
 * Looks the names up on each call, since the stored rows hold just the CategoryID.
 */
const categoriesOf = (vendor: Vendor) =>
  vendor.categories.map((row) => ({
    ...row,
    CategoryName: withId(categories, row['CategoryID'])?.['CategoryName'],
  }));

/**
 * The strict comparison needs PartyTypeID as a number, which save() sees to; a value other than 1
 * reads as Purchase. UserID becomes the name shown as UpdatedBy.
 */
const rowOf = (company: Company, vendor: Vendor) => ({
  ...vendor,
  categories: undefined,
  documents: undefined,
  PartyType: vendor['PartyTypeID'] === 1 ? 'Contractor' : 'Purchase',
  StateName: withId(states, vendor['VendorStateID'])?.['StateName'],
  UpdatedBy: company.nameOf(Number(vendor['UserID'])),
});

/**
 * Rows that are neither added nor deleted stay as stored, even if they are posted with other
 * values. With category rows 1 and 2 stored, deleting 1 and adding one leaves rows 2 and 3.
 */
const changed = (stored: Row[], posted: Row[]) =>
  revised(stored, ({ ID }) => !withId(inState(posted, DELETED), ID), inState(posted, ADDED));

/**
 * Answers the vendor's ID, where an update of an unknown vendor answers 0.
 */
function save(vendor: Vendor, { VDCategoryDetails, VDDocumentDetails, ...fields }: Posted) {
  Object.assign(vendor, fields, {
    ID: vendor.ID,
    PartyTypeID: Number(fields['PartyTypeID']),
    categories: changed(vendor.categories, VDCategoryDetails),
    documents: changed(vendor.documents, VDDocumentDetails),
  });
  return vendor.ID;
}

/** Contractors and suppliers. The purchase manager may only read them. */
export const vendorDirectory = calls(
  {
    'GET Common/GetStateNamesByCountryID/{countryId}': ({ args }) => (args.countryId === '1' ? states : []),
    'GET VendorDirectory/GetItemCategoriesForVendorDirectory/': () => categories,
    'GET VendorDirectory/GetVendorDirectory/': ({ company }) =>
      vendors(company).map((vendor) => rowOf(company, vendor)),
    'GET VendorDirectory/GetVendorDirectorySearchCriteria/{text}': ({ company, args }) =>
      vendors(company).flatMap((vendor) => {
        // A vendor without categories joins to an empty text, which is sent as null.
        const CategoryName =
          categoriesOf(vendor)
            .map((row) => row.CategoryName)
            .join() || null;
        // Searches name and categories as one text regardless of case, so "steel" finds Narmada
        // Traders through Reinforcement Steel.
        const isFound = [vendor['PartyName'], CategoryName]
          .join()
          .toLowerCase()
          .includes(args.text.toLowerCase());
        return isFound ? [{ ...rowOf(company, vendor), CategoryName }] : [];
      }),
    'GET VendorDirectory/GetVendorDirectoryByID/{id}': ({ company, args }) => {
      const vendor = withId(vendors(company), args.id);
      if (!vendor) return { Table: [], Table1: [], Table2: [] };
      return { Table: [rowOf(company, vendor)], Table1: categoriesOf(vendor), Table2: vendor.documents };
    },
    'POST VendorDirectory/AddVendorDirectory/': ({ company, body }) => {
      // The empty lists are what changed() compares the posted rows with.
      const vendor = { ID: nextId(vendors(company)), categories: [], documents: [] };
      vendors(company).push(vendor);
      return save(vendor, body);
    },
    'POST VendorDirectory/UpdateVendorDirectory/': ({ company, body }) => {
      const vendor = withId(vendors(company), body.ID);
      return vendor ? save(vendor, body) : 0;
    },
  },
  ({ people: { referrer } }) => {
    // Builds a new list instead of pushing, so a list of rights shared with somebody else would
    // stay as it is. The zeros come last to win over what right() sets.
    referrer.rights = [
      ...referrer.rights,
      { ...right('VendorDirectory', 'SubContract'), CanAdd: 0, CanEdit: 0 },
    ];
  },
);

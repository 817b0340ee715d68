/*
 * Stores leads and the activities planned with them, and answers the calls that list, open, add
 * and change them. A posted lead goes through save(), which flattens its detail rows into plain
 * lists; opening the lead wraps those lists into rows again. The list call sends just the first
 * contact, e-mail and head, and turns look-up IDs into names. Activities point to their lead by
 * LeadID, and reporting on one fills in its actual figures.
 */
import { books, calls } from '../../model/calls';
import { serverTime } from '../../model/clock';
import { fullName } from '../../model/people';
import { ADDED, inState, withId } from '../../model/rows';
import { clients } from './companies';
import { named, nextId, picture, revised, type Row } from './records';

const sectors = named('SectorName', 'Residential', 'Infrastructure', 'Industrial');
const leadTypes = named('LeadTypeName', 'Client', 'Architect', 'Consultant');
const sources = named('SourceName', 'Reference', 'Exhibition', 'Tender Notice');

type Lead = Row & Record<'contacts' | 'emails' | 'heads', unknown[]> & { documents: Row[] };
type Posted = Row &
  Record<'ContactNoDetails' | 'EmailDetails' | 'ClientCompanyHeadDetails' | 'DocumentDetails', Row[]>;

/**
 * Pads to four digits, so 7 gives LD/0007; a longer number is not cut.
 */
const codeOf = (id: number) => `LD/${String(id).padStart(4, '0')}`;

const leads = books((): Lead[] => [
  {
    ID: 1,
    LeadCode: codeOf(1),
    Name: 'Nitin Gokhale',
    Designation: 'Head of Projects',
    SectorID: 1,
    LeadTypeID: 1,
    ClientCompanyID: 2,
    CompanyAddress: 'Baner Road, Pune',
    ReferredBy: 'Rajesh Iyer',
    SourceID: 1,
    contacts: ['9820020001', '9820020002'],
    emails: ['nitin@sahyadri.example'],
    heads: ['Asha Ranade'],
    documents: [picture('Tender', 'visiting card.png')],
  },
  {
    ID: 2,
    LeadCode: codeOf(2),
    Name: 'Lakshminarayanan Venkataraghavan',
    Designation: 'Executive Engineer, Depots and Terminals',
    SectorID: 2,
    LeadTypeID: null,
    ClientCompanyID: null,
    CompanyAddress: null,
    ReferredBy: null,
    SourceID: 3,
    contacts: ['9820020005'],
    emails: [],
    heads: [],
    documents: [],
  },
]);

/**
 * Writes a posted lead into the stored object itself, which is why callers need not put it back
 * into the list. Contacts, e-mails and heads are replaced by what was posted, without the empty
 * ones. A stored document stays when it is posted again in state 3 and goes when the post leaves
 * it out. With document 1 stored, an added one gets ID 2, even if 1 goes.
 */
function save(lead: Lead, posted: Posted) {
  const { ContactNoDetails, EmailDetails, ClientCompanyHeadDetails, DocumentDetails, ...fields } = posted;
  const filled = (rows: Row[], field: string) => rows.map((row) => row[field]).filter(Boolean);
  // ID and code come after the posted fields, so a post cannot change them.
  Object.assign(lead, fields, {
    ID: lead.ID,
    LeadCode: codeOf(lead.ID),
    contacts: filled(ContactNoDetails, 'ContactNo'),
    emails: filled(EmailDetails, 'Email'),
    heads: filled(ClientCompanyHeadDetails, 'HeadName'),
    documents: revised(
      lead.documents,
      ({ ID }) => !!withId(inState(DocumentDetails, 3), ID),
      inState(DocumentDetails, ADDED),
    ),
  });
  return true;
}

/**
 * Serves twice: as the empty start of each planned activity, and as the list of fields that
 * UpdateLeadPlanning may write. A field added here becomes writable there too.
 */
const NO_ACTUALS = {
  ActualDate: null,
  ActualFromTime: null,
  ActualToTime: null,
  ActivityTypeID: null,
  InformationShared: null,
  InformationCollected: null,
  LeadStatusID: null,
  DueDate: null,
  Remarks: null,
};

/**
 * Places the activities in the month in which the book is made up, with IDs 11 to 13. AssginToIDs
 * holds the user IDs joined by commas, and the planning call splits that text again to find a
 * user's activities.
 */
const activities = books(({ people }): Row[] => {
  const team = [people.approver, people.secondApprover, people.administrator].map(({ user }) => user);
  const month = serverTime().slice(0, 7);
  return [
    ['05', '10:00', '11:30', 'Present the precast method', '#1d5fa8'],
    ['05', '14:05', '14:30', 'Call about the site visit', '#0f766e'],
    ['18', '16:00', '17:00', 'Hand over the company profile', '#a35b00'],
  ].map(([day, from, to, LeadName, UserColor], index) => ({
    ID: index + 11,
    LeadID: 1,
    LeadName,
    UserColor,
    FromTime: `${month}-${day}T${from}:00`,
    ToTime: `${month}-${day}T${to}:00`,
    ReminderRequired: index === 0,
    AssginToIDs: team.map(({ UserID }) => UserID).join(),
    AssignedTo: team.map(fullName).join(', '),
    ...NO_ACTUALS,
  }));
});

/** Leads, and the activities that are planned with them. */
export const leadProfiles = calls({
  'GET BD/GetDataForBD/': ({ company }) => ({
    Table: sectors,
    Table1: leadTypes,
    Table2: clients(company),
    Table3: sources,
  }),
  'GET BD/GetBDLeadProfileForMobile/': ({ company }) =>
    leads(company).map(({ contacts, emails, heads, ...lead }) => ({
      ...lead,
      documents: undefined,
      ContactNo: contacts[0] ?? null,
      Email: emails[0] ?? null,
      HeadName: heads[0] ?? null,
      SectorName: withId(sectors, lead['SectorID'])?.['SectorName'] ?? null,
      LeadTypeName: withId(leadTypes, lead['LeadTypeID'])?.['LeadTypeName'] ?? null,
      ClientCompanyName: withId(clients(company), lead['ClientCompanyID'])?.['ClientName'] ?? null,
    })),
  'GET BD/GetLeadProfileByID/{id}': ({ company, args }) => {
    // An unknown ID gives four empty tables instead of an error.
    const lead = withId(leads(company), args.id);
    return {
      Table1: lead?.contacts.map((ContactNo) => ({ ContactNo })) ?? [],
      Table2: lead?.emails.map((Email) => ({ Email })) ?? [],
      Table3: lead?.heads.map((HeadName) => ({ HeadName })) ?? [],
      Table4: lead?.documents ?? [],
    };
  },
  'POST BD/InsertLeadProfile/': ({ company, body }) => {
    // The lists must exist before save() runs, because it reads the stored documents and the ID
    // from this object.
    const lead = { ID: nextId(leads(company)), contacts: [], emails: [], heads: [], documents: [] };
    leads(company).push(lead);
    return save(lead, body);
  },
  'POST BD/UpdateLeadProfile/': ({ company, body }) => {
    const lead = withId(leads(company), body.ID);
    return !!lead && save(lead, body);
  },
  'GET BD/GetLeadProfilePlanningByUserID/{userId}': ({ company, args }) =>
    activities(company)
      .filter((activity) => String(activity['AssginToIDs']).split(',').includes(args.userId))
      .map((activity) => {
        // Holds because the activities belong to lead 1, which no call here removes or renumbers.
        const lead = withId(leads(company), activity['LeadID'])!;
        return {
          ...activity,
          LeadProfileName: lead['Name'],
          Designation: lead['Designation'],
          ClientCompanyName: withId(clients(company), lead['ClientCompanyID'])?.['ClientName'] ?? null,
          ContactNo: lead.contacts[0] ?? null,
          Email: lead.emails[0] ?? null,
        };
      }),
  'POST BD/UpdateLeadPlanning/': ({ company, body }) => {
    const activity = withId(activities(company), body.ID);
    // Copies the actual figures alone, so the planned times, the lead and the assignees stay
    // whatever the post says.
    if (activity) for (const field of Object.keys(NO_ACTUALS)) activity[field] = body[field];
    return !!activity;
  },
});

/*
 * Keeps a list of client companies for each company and answers the calls that read, add to and
 * change it. The leads and upcoming projects read the same list to turn a client's ID into a name.
 * Posted rows pass through given(), which stores the posted CompanyName as ClientName.
 */
import { books, calls } from '../../model/calls';
import { withId } from '../../model/rows';
import { named, nextId, type Row } from './records';

const clientTypes = named('ClientTypeName', 'Government', 'Private Developer', 'Industrial');

export const clients = books((): Row[] => [
  { ID: 1, ClientName: 'Deccan Urban Transit', ClientTypeID: 1 },
  { ID: 2, ClientName: 'Sahyadri Homes', ClientTypeID: 2 },
  { ID: 3, ClientName: 'Tapti Polymers', ClientTypeID: 3 },
]);

/** Null keeps what is stored. */
const given = ({ CompanyName, ...fields }: Row) =>
  Object.fromEntries(
    Object.entries({ ...fields, ClientName: CompanyName }).filter(([, value]) => value !== null),
  );

/** The companies that business development works with. */
export const clientCompanies = calls({
  'GET BD/GetClientTypes/': () => clientTypes,
  'GET BD/GetClientMaster/': ({ company }) =>
    clients(company).map((client) => ({
      ...client,
      ClientTypeName: withId(clientTypes, client['ClientTypeID'])?.['ClientTypeName'],
    })),
  'POST BD/InsertLeadCompanyMaster/': ({ company, body }) => {
    // The new ID comes after the posted fields, so it wins over a posted one; with clients 1 to 3
    // stored it is 4.
    clients(company).push({ ...given(body), ID: nextId(clients(company)) });
    return true;
  },
  'POST BD/UpdateLeadCompanyMaster/': ({ company, body }) => {
    const client = withId(clients(company), body.ID);
    if (client) Object.assign(client, given(body));
    return !!client;
  },
});

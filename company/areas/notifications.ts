/*
 * Keeps a log of notifications for each company and lets a user list, count, add and mark them.
 * The log is stored oldest first and turned round for display. Entries are appended and never
 * removed here, which the numbering of new ones depends on.
 */
import { books, calls } from '../model/calls';
import { list } from '../server/replies';

interface Entry {
  ID: number;
  AssignedTo: number;
  NotificationCategory: string;
  NotificationContent: string;
  /**
   * 1 until the user has read the entry, then 0; the count adds up the entries where it is not 0.
   */
  IsPending: number;
}

const NONE = 'No Record Found';

/** The notification log, oldest entry first. */
export const notificationLog = books<Entry[]>(({ people }) => {
  const entry = (ID: number, IsPending: number, heading: string, text: string) => ({
    ID,
    AssignedTo: people.approver.user.UserID,
    NotificationCategory: heading,
    NotificationContent: text,
    IsPending,
  });
  return [
    entry(57, 0, 'New MRIS Approval', 'Arjun Pawar has filled MRIS. MRIS is waiting for your approval'),
    entry(
      58,
      1,
      'New Work Order Approval',
      'Suresh Patil has filled Work Order. Work Order is waiting for your approval',
    ),
    entry(
      59,
      1,
      'New Purchase Order Approval',
      'Arjun Pawar has filled Purchase Order. Purchase Order is waiting for your approval',
    ),
  ];
});

export const notifications = calls({
  'GET NotificationLog/GetMobileAppNotificationLog/{userId}': ({ company, args }) => {
    // filter makes a new array, so reversing it below leaves the stored order as it is.
    const entries = notificationLog(company).filter(({ AssignedTo }) => AssignedTo === Number(args.userId));
    return list(entries.reverse(), NONE);
  },
  'GET NotificationLog/GetMobileNotificationLogCount/{userId}': ({ company, args }) => {
    const entries = notificationLog(company).filter(({ AssignedTo }) => AssignedTo === Number(args.userId));
    // A user whose entries are all read gets a count of 0, while one without entries gets the text
    // instead.
    return entries.length ? [{ count: entries.filter(({ IsPending }) => IsPending).length }] : NONE;
  },
  'POST NotificationLog/InsertMobileAppNotificationLog/': ({ company, body }) => {
    const { AssignedTo, NotificationCategory, NotificationContent } = body;
    const log = notificationLog(company);
    // Carries on from the three first entries, 57 to 59: with a length of 3 the next ID is 57 + 3
    // = 60. Removing an entry would make a number come up twice.
    log.push({ ID: 57 + log.length, AssignedTo, NotificationCategory, NotificationContent, IsPending: 1 });
    return 1;
  },
  'POST NotificationLog/UpdateMobileAppNotificationLog/': ({ company, body }) => {
    // Takes one ID or several with commas between them: '58,59' becomes [58, 59], and a plain
    // number becomes a list of one.
    const read = String(body.ID).split(',').map(Number);
    for (const entry of notificationLog(company)) {
      // The user has to match as well, so an ID that belongs to somebody else's entry changes
      // nothing.
      if (entry.AssignedTo === Number(body.UserID) && read.includes(entry.ID)) entry.IsPending = 0;
    }
    return 1;
  },
});

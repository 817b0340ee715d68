/*
 * Keeps each company's meetings and tasks, and answers the calls that show, create and change
 * them. The book holds the stored objects; meetingRow, taskRow and createdRow turn them into what
 * the app receives, and changed turns a posted task into stored fields. A task with raisedIn comes
 * from a meeting, and one without it was given outside. The two kinds share one list and one
 * counter, but the calls for a creator's own tasks leave out those from meetings.
 */
import { books, calls } from '../model/calls';
import { serverDay, serverTime, storedDay } from '../model/clock';
import { type Company } from '../model/company';
import { fullName, type Role } from '../model/people';
import { ADDED, DELETED, inState, withId } from '../model/rows';
import { table } from '../server/replies';

/**
 * taskRow shows COMPLETED as 'Completed' and any other number as 'Pending'.
 */
const [PENDING, COMPLETED] = [1, 2];
const NOT_FOUND = 'Details not found';

interface Meeting {
  ID: number;
  /**
   * Text that starts with year, month and day, so that comparing it with serverTime() as text also
   * compares the times.
   */
  MeetingTime: string;
  MeetingType: string;
  DepartmentProjectOther: string;
  StartTime: string;
  Location: string;
  Subject: string;
  /** The first has called it. */
  participants: Role[];
  /**
   * Each line is sent as a row of its own that points back to the meeting by MeetingID.
   */
  agenda: string[];
}

interface Task {
  ID: number;
  Description: string;
  TargetDate: string;
  StatusID: number;
  LastModifiedDate: string;
  createdBy: number;
  /**
   * ID belongs to the assignment and UserID to the person. Removing someone from a task goes by
   * the assignment's ID.
   */
  users: { ID: number; UserID: number }[];
  /**
   * Left out for a task given outside a meeting; the row then shows null for the meeting's fields.
   */
  raisedIn?: { meeting: Meeting; Agenda: string; Discussion: string };
  /**
   * Left out until the first report on the task, and replaced as a whole by each later one.
   */
  action?: Record<'ActionTaken' | 'FileName' | 'Filepath' | 'FileContentType', string | null>;
}

interface PostedTask {
  Description: string;
  TargetDate: string;
  Status: number;
  /**
   * Rowstate says what happens to the assignment: ADDED creates one, DELETED removes the one with
   * this ID, and with any other state the stored one stays as it is.
   */
  TaskUserDetails: { ID: number; UserID: number; Rowstate: number }[];
}

/**
 * Keeps the year and month with their hyphens, eight characters, and adds the day in two digits:
 * in June 2026, thisMonth(5) gives 2026-06-05.
 */
const thisMonth = (day: number) => serverTime().slice(0, 8) + String(day).padStart(2, '0');

const book = books(({ people }) => {
  const review: Meeting = {
    ID: 71,
    MeetingTime: `${serverDay()}T10:00:00`,
    MeetingType: 'Project',
    DepartmentProjectOther: 'Lakeview Towers, Pune',
    StartTime: '10:00 AM',
    Location: 'Site office',
    Subject: 'Weekly progress review',
    participants: ['approver', 'engineer', 'referrer', 'administrator'],
    agenda: ['Slab cycle of tower B', 'Steel deliveries for next month'],
  };
  const purchase: Meeting = {
    ID: 72,
    MeetingTime: `${thisMonth(12)}T15:30:00`,
    MeetingType: 'Department',
    DepartmentProjectOther: 'Purchase',
    StartTime: '03:30 PM',
    Location: 'Head office, second floor',
    Subject: 'Rate contracts for cement',
    participants: ['secondApprover', 'approver', 'referrer'],
    agenda: ['Offers of three suppliers'],
  };
  // Builds a task from the first line of the meeting's agenda, created by whoever called the
  // meeting and due in seven days. The single assignment takes the task's own number as its ID.
  const raised = (
    ID: number,
    meeting: Meeting,
    role: Role,
    Description: string,
    Discussion: string,
  ): Task => ({
    ID,
    Description,
    TargetDate: storedDay(serverDay(7)),
    StatusID: PENDING,
    LastModifiedDate: meeting.MeetingTime,
    createdBy: people[meeting.participants[0]].user.UserID,
    users: [{ ID, UserID: people[role].user.UserID }],
    raisedIn: { meeting, Agenda: meeting.agenda[0], Discussion },
  });
  const tasks = [
    raised(
      301,
      review,
      'engineer',
      'Arrange a second set of shuttering',
      'The cycle takes 14 days instead of 10',
    ),
    raised(302, review, 'approver', 'Send the client the revised schedule', 'Tower B is two weeks behind'),
    raised(303, purchase, 'approver', 'Confirm the quantities of the quarter', 'Rates depend on the volume'),
  ];
  // lastId has to be the highest number in use, because new tasks and new assignments both take
  // the next one from it.
  return { meetings: [review, purchase], tasks, lastId: 303 };
});

/**
 * Takes participants and agenda out, so that roles and the nested list do not reach the app. The
 * status is worked out at each call: a meeting today at ten is 'Scheduled' until the server's
 * clock passes ten, then 'Held'.
 */
function meetingRow({ people }: Company, { participants, agenda: _, ...meeting }: Meeting) {
  const names = participants.map((role) => fullName(people[role].user));
  return {
    ...meeting,
    MeetingStatus: meeting.MeetingTime < serverTime() ? 'Held' : 'Scheduled',
    ResponsibleUserName: names[0],
    Creater: names[0],
    ParticipantName: names.join(', '),
  };
}

/**
 * Sends the same fields for every task, with null where there is no meeting or no report yet.
 * Status is a word here and StatusID the number.
 */
const taskRow = ({ ID, Description, TargetDate, StatusID, LastModifiedDate, raisedIn, action }: Task) => ({
  ID,
  Description,
  TargetDate,
  StatusID,
  Status: StatusID === COMPLETED ? 'Completed' : 'Pending',
  LastModifiedDate,
  MeetingDate: raisedIn?.meeting.MeetingTime ?? null,
  MeetingType: raisedIn?.meeting.MeetingType ?? null,
  DepartmentProjectOther: raisedIn?.meeting.DepartmentProjectOther ?? null,
  Agenda: raisedIn?.Agenda ?? null,
  Discussion: raisedIn?.Discussion ?? null,
  ...(action ?? { ActionTaken: null, FileName: null, Filepath: null, FileContentType: null }),
});

/**
 * Unlike in taskRow, Status is the number here, the same form in which a changed task is posted
 * back.
 */
const createdRow = ({ ID, Description, TargetDate, StatusID }: Task) => ({
  ID,
  Description,
  TargetDate,
  Status: StatusID,
});

const taskOf = (company: Company, id: unknown) => withId(book(company).tasks, id);

/** What a posted task makes of a stored one with these users. */
function changed(company: Company, posted: PostedTask, users: Task['users']) {
  // Returns new fields and leaves the stored task alone, but it does move the counter on for each
  // added user. Kept assignments come first, then the added ones with fresh IDs; an ID posted with
  // an added row is ignored.
  return {
    Description: posted.Description,
    TargetDate: storedDay(posted.TargetDate),
    StatusID: posted.Status,
    LastModifiedDate: serverTime(),
    users: [
      ...users.filter((user) => !withId(inState(posted.TaskUserDetails, DELETED), user.ID)),
      ...inState(posted.TaskUserDetails, ADDED).map(({ UserID }) => ({ ID: ++book(company).lastId, UserID })),
    ],
  };
}

/** Meetings with their agenda, and the tasks given in them and outside. */
export const meetings = calls({
  'GET MeetingDetails/GetMeetingDetailsDatewiseForMobileApp/{date}/{userId}': ({ company, args }) => {
    // Fits people and assignments alike, since both have a UserID.
    const isUser = ({ UserID }: { UserID: number }) => UserID === Number(args.userId);
    const { meetings, tasks } = book(company);
    const own = meetings.filter(({ participants }) =>
      participants.some((role) => isUser(company.people[role].user)),
    );
    // Table2 goes by assignment and not by meeting, so it also holds the user's tasks that were
    // given outside.
    return {
      Table: own.map((meeting) => meetingRow(company, meeting)),
      Table1: own.flatMap(({ ID, agenda }) => agenda.map((Description) => ({ MeetingID: ID, Description }))),
      Table2: tasks.filter(({ users }) => users.some(isUser)).map(taskRow),
    };
  },
  'POST MeetingDetails/UpdateMeetingTask/': ({ company, body }) => {
    const task = taskOf(company, body.ID);
    if (!task) return 0;
    const { ActionTaken, FileName, Filepath, FileContentType } = body;
    // Picks the four fields by name, so nothing else from the body gets into the stored task.
    task.action = { ActionTaken, FileName, Filepath, FileContentType };
    task.StatusID = Number(body.StatusID);
    task.LastModifiedDate = serverTime();
    return task.ID;
  },
  'POST MeetingDetails/InsertTask/': ({ company, body }) => {
    const ID = ++book(company).lastId;
    // The task takes its number before changed runs, so the first task after the seed becomes 304
    // and its first user's assignment 305. There are no earlier users to keep, hence the empty
    // list.
    book(company).tasks.push({ ID, createdBy: body.ActionedBy, ...changed(company, body, []) });
    return ID;
  },
  'POST MeetingDetails/UpdateTask/': ({ company, body }) => {
    const task = taskOf(company, body.ID);
    // Writes into the stored object itself, so ID, createdBy, raisedIn and action survive the
    // change. task.users is read before it is replaced.
    return task ? Object.assign(task, changed(company, body, task.users)).ID : NOT_FOUND;
  },
  'GET MeetingDetails/GetTasksCreatorwiseForMobileApp/{userId}': ({ company, args }) => {
    const given = book(company).tasks.filter(
      (task) => !task.raisedIn && task.createdBy === Number(args.userId),
    );
    return table(given.map(createdRow), NOT_FOUND);
  },
  'GET MeetingDetails/GetTasksWithoutMeetingByIDForMobileApp/{taskId}': ({ company, args }) => {
    const task = taskOf(company, args.taskId);
    // A task from a meeting is answered as not found, just like an unknown ID.
    if (!task || task.raisedIn) return NOT_FOUND;
    return {
      Table: [createdRow(task)],
      Table1: task.users.map((row) => ({
        ...row,
        MeetingTaskID: task.ID,
        UserName: company.nameOf(row.UserID),
      })),
    };
  },
});

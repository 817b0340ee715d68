/*
 * Fills the site book of a company with sample observations for safety and quality. Each row of
 * the two tables passes through note, which records the observation, backdates it and, where the
 * book has a non-conformity for it, carries that forward to the state the row names. The steps
 * build on each other and stop early: an open one ends after its first pictures, one in process
 * also gets an answer, and a closed one gets the creator's approval as well. All IDs drawn here
 * come from the book's counter, so the order of the rows decides them.
 */
import { serverTime, storedDay } from '../../model/clock';
import type { Company } from '../../model/company';
import type { Role } from '../../model/people';
import { type Document, type NonConformity, siteBook } from './book';

/**
 * The outcome does two jobs: 'good' and 'to improve' choose the observation type, and any other
 * value is the state the non-conformity is to reach. At least one responsible role must follow the
 * creator, since note looks up the first without a check; a third and later one would not reach
 * the observation.
 */
type Found = [
  project: 101 | 102,
  daysAgo: number,
  outcome: 'good' | 'to improve' | NonConformity['state'],
  text: string,
  creator: Role,
  ...responsible: Role[],
];

const safety: Found[] = [
  [101, 40, 'Close', 'Lift shaft on the fifth floor without a barricade', 'approver', 'engineer'],
  [101, 19, 'Open', 'Distribution board without an earth leakage breaker', 'approver', 'approver'],
  [
    101,
    6,
    'to improve',
    'Scrap lies across the walkway to the hoist',
    'approver',
    'engineer',
    'withoutRights',
  ],
  [101, 4, 'good', 'Tool box talk held before the pour', 'engineer', 'withoutRights'],
  [101, 2, 'InProcess', 'Sling without a test tag', 'approver', 'engineer', 'secondApprover'],
  [101, 1, 'Open', 'No toe boards on the sixth level of the scaffold', 'approver', 'engineer'],
  [102, 2, 'Open', 'Life line not anchored at pier 14', 'secondApprover', 'bothWings'],
];

const quality: Found[] = [
  [101, 45, 'Close', 'Honeycombs at the foot of column C7', 'approver', 'engineer'],
  [101, 31, 'Open', 'Cracks at the junctions of column and wall', 'approver', 'approver', 'engineer'],
  [102, 27, 'InProcess', 'Couplers tightened without a torque record', 'secondApprover', 'bothWings'],
  [101, 22, 'good', 'Curing dates marked on every column', 'engineer', 'newcomer'],
  [101, 17, 'to improve', 'Bricks are laid without soaking', 'approver', 'engineer', 'newcomer'],
  [101, 12, 'good', 'Shuttering oiled and joints taped', 'approver', 'withoutRights'],
  [102, 9, 'to improve', 'Cement bags stand on the bare floor', 'bothWings', 'secondApprover'],
  [101, 3, 'Open', 'Joints thicker than 12 mm', 'approver', 'newcomer'],
  [101, 2, 'InProcess', 'Cover blocks missing below the bottom steel', 'approver', 'engineer', 'newcomer'],
  [102, 1, 'Open', 'Cube strength after 7 days below the limit', 'secondApprover', 'bothWings'],
];

/** Every state on both sides. Four days are given for each non-conformity; the hospital has nothing yet. */
export function seedObservations(company: Company): void {
  const { people } = company;
  const book = siteBook(company);
  // Draws a fresh ID at each call, so a picture is made once for the place it is used in.
  const photo = (name: string, by: number): Document => ({
    ID: book.nextId(),
    DocumentName: name,
    FileName: name,
    FileContentType: 'image/png',
    FilePath: `~/UploadedFiles/SiteObservation/${name}`,
    CreatedBy: by,
  });

  const note = (FunctionID: number, [ProjectID, daysAgo, outcome, text, role, ...responsible]: Found) => {
    const type = outcome === 'good' ? 1 : outcome === 'to improve' ? 4 : 2;
    const creator = people[role].user.UserID;
    // Spreads the finds over two places in each project by odd and even days: project 101 gives 11
    // for 40 days ago and 12 for 19, project 102 gives 21 or 22. The activity and floor follow
    // from it, such as 211 and 111 for place 11.
    const place = (ProjectID - 100) * 10 + 1 + (daysAgo % 2);
    const then = serverTime(-daysAgo);
    // Only safety finds carry a SafetyTypeID, and only quality finds that are not good carry
    // costs, where 1800 + 650.5 makes the 2450.5 of rework. For a good quality find the condition
    // is false, which spreads to nothing.
    const observation = book.record({
      FunctionID,
      ProjectID,
      AuditDate: storedDay(then),
      ActivityID: 200 + place,
      ProjectSectionID: place,
      FloorID: 100 + place,
      ObservationTypeID: type,
      ResponsiblePersonID1: people[responsible[0]].user.EmployeeID,
      ResponsiblePersonID2: responsible[1] ? people[responsible[1]].user.EmployeeID : null,
      Observation: text,
      NCRTypeID: 1,
      ActionDuration: type === 2 ? 96 : 0,
      ActionTaken: type === 1 ? null : 'Put right before the work goes on',
      ...(FunctionID === 3
        ? { SafetyTypeID: type === 1 ? null : 2 }
        : type !== 1 && { MaterialCost: 1800, LabourCost: 650.5, ReworkCost: 2450.5 }),
      creator,
      documents: [photo(`found-${book.observations.length + 1}.png`, creator)],
    });
    // Backdated to the day of the find, so that the sample does not look changed at the moment of
    // seeding.
    observation.modified = then;

    const nc = book.ncOf(observation);
    if (!nc) return;
    nc.raised = then;
    nc.identified = [photo(`identified-${nc.ID}.png`, creator)];
    // An open one keeps the state the book gave it and has no resolved picture, cause or trail.
    if (outcome === 'Open') return;
    // The first person responsible is the one who answers, and so signs both the picture and the
    // first step.
    const worker = nc.responsible[0]!;
    nc.state = 'InProcess';
    nc.resolved = [photo(`resolved-${nc.ID}.png`, worker)];
    Object.assign(nc.findings, {
      RCNID: FunctionID * 10 + 1,
      RootCauseOfNonConfirmity: 'The new gang had not been briefed',
      CorrectiveActionsTaken: 'Put right, and the gang briefed',
    });
    // Steps are dated one day after the find: a row of 40 days ago is answered 39 days ago. Rows
    // that get this far must be at least a day old, or the answer would lie in the future.
    const step = (UserID: number, NCRStatusID: number, ResponseDescription?: string) =>
      nc.trail.push({
        ID: book.nextId(),
        UserID,
        ResponseDate: serverTime(1 - daysAgo),
        NCRStatusID,
        ResponseDescription,
      });
    step(worker, 3, 'Ready for your inspection');
    if (outcome !== 'Close') return;
    // The closing step belongs to the creator, who inspects what the worker reported, so it must
    // follow the worker's step in the trail.
    step(creator, 4);
    Object.assign(nc, { state: 'Close', closed: serverTime(1 - daysAgo) });
    observation.ClosedRemarks = 'Inspected and found in order';
  };

  for (const found of safety) note(3, found);
  for (const found of quality) note(2, found);
}

/*
 * Serves the planned and actual dates of activities and records new actual ones. The headers are
 * fixed, while the parts are built once per header and place and then kept for each company, where
 * updates change them. Every part has a version that an update must raise by exactly one. The
 * planned cycle time is 7 days for each serial number since the part before: the fourth part
 * follows the second, so 7 * (4 - 2) = 14, and a part that follows none gets 0.
 */
import { books, calls } from '../../model/calls';
import { dayFirst } from '../../model/clock';
import { table } from '../../server/replies';

/**
 * A part's ID is its header's ID times ten plus its position, so header 61 has the parts 610 to
 * 613. This stays unique as long as there are no more than ten places.
 */
const headers = [
  {
    ID: 61,
    ProjectID: 101,
    PlanningCode: 'PLN/2026/014',
    ActivityName: 'Slab Cycle',
    ActualCode: 'ACT/2026/031',
    CreatedDate: '2026-05-15T10:20:00',
  },
  {
    ID: 62,
    ProjectID: 101,
    PlanningCode: 'PLN/2026/015',
    ActivityName: 'Block Masonry and Internal Plaster',
    ActualCode: 'ACT/2026/032',
    CreatedDate: '2026-05-22T16:05:00',
  },
  {
    ID: 63,
    ProjectID: 102,
    PlanningCode: 'PLN/2026/021',
    ActivityName: 'Station Concourse',
    ActualCode: 'ACT/2026/040',
    CreatedDate: '2026-05-28T09:00:00',
  },
];

/** Block, floor and part by their numbers, and the serial number of the part that comes before. */
const places = [
  { block: 'A', floor: 7, part: 1, after: 0 },
  { block: 'A', floor: 7, part: 2, after: 1 },
  { block: 'B', floor: 3, part: 1, after: 0 },
  { block: 'A', floor: 8, part: 1, after: 2 },
];

/**
 * The planned dates step by a week: the fourth part, with i = 3, runs from june(22) to june(27).
 * The day is not checked, so it has to stay within 1 to 30.
 */
const june = (day: number) => `2026-06-${String(day).padStart(2, '0')}T00:00:00`;
/**
 * Passes null on for a part that has not ended, so that dayFirst is called with a real date.
 */
const dayIfAny = (date: string | null) => date && dayFirst(date);

/** The first part of every activity is done, the third has been started. */
const parts = books(() =>
  headers.flatMap((header) =>
    places.map(({ block, floor, part, after }, i) => ({
      headerId: header.ID,
      ID: header.ID * 10 + i,
      SrNo: i + 1,
      Version: 1,
      Predicisor: after,
      BlockID: block === 'A' ? 22 : 21,
      BlockName: `Tower ${block}`,
      FloorID: 30 + floor,
      FloorName: floor === 3 ? '3rd Floor' : `${floor}th Floor`,
      PartID: 40 + part,
      PartName: `Pour ${part}`,
      ActivityID: header.ID + 100,
      UOMID: 4,
      Qty: 412.5,
      Duration: 6,
      PlannedCycleTime: after && 7 * (i + 1 - after),
      PlanStartDateForMobile: june(1 + 7 * i),
      PlanEndDateForMobile: june(6 + 7 * i),
      ActualStartDateForMobile: [june(2), null, june(16), null][i],
      ActualEndDateForMobile: i ? null : june(8),
      ActualDays: i ? 0 : 7,
      ActualCycleTime: 0,
      Remarks: i ? null : 'Pump broke down for a day',
    })),
  ),
);

interface Update {
  ID: number;
  /**
   * The version that the part will have after the update, not the one it has now.
   */
  Version: number;
  ActualStartDate: string | null;
  ActualFinishDate: string | null;
  ActualDays: number;
  ActualCycleTime: number;
  Remarks: string | null;
}

/** The actual dates of each activity's parts. */
export const cycleTimes = calls({
  'GET DailyProgress/GetActivityActualHeaderForMobileApp/{projectId}': ({ args }) =>
    table(headers.filter(({ ProjectID }) => ProjectID === Number(args.projectId))),
  'GET DailyProgress/GetActivityActualDetails/{headerId}': ({ company, args }) => ({
    Table: headers.filter(({ ID }) => ID === Number(args.headerId)),
    Table1: parts(company)
      .filter(({ headerId }) => headerId === Number(args.headerId))
      .map((part) => ({ ...part, ActualEndDate: dayIfAny(part.ActualEndDateForMobile) })),
  }),
  'POST DailyProgress/UpdateActivityActualDetails/': ({ company, body }) => {
    const { ID, Version, ActualStartDate, ActualFinishDate, ActualDays, ActualCycleTime, Remarks } =
      body as Update;
    const part = parts(company).find((part) => part.ID === ID);
    // Guards against overwriting a change that the sender has not seen. A part at version 1
    // accepts version 2; if a second phone then also posts 2, the stored 2 differs from 2 - 1 and
    // the answer is 0. An unknown part has no version and ends here too.
    if (part?.Version !== Version - 1) return 0;
    // The dates are posted under other names than they are stored: ActualFinishDate becomes
    // ActualEndDateForMobile, from which the details call derives ActualEndDate. Storing Version
    // is what makes the next update need a higher one.
    Object.assign(part, {
      Version,
      ActualDays,
      ActualCycleTime,
      Remarks,
      ActualStartDateForMobile: ActualStartDate,
      ActualEndDateForMobile: ActualFinishDate,
    });
    return 1;
  },
});

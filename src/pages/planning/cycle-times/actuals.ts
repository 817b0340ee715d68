import { daysFrom, storedDay } from '../../../core/dates';
import { ActivityActualDetail, ActivityActualUpdate } from '../../../services/planning-records';

/** What the user enters of a part, and what follows from it. */
export type Actuals = Pick<
  ActivityActualDetail,
  'ActualStartDateForMobile' | 'ActualEndDateForMobile' | 'ActualDays' | 'ActualCycleTime'
>;

/**
 * A part's figures once it has both dates: its days count both ends, its cycle time runs from the end that the
 * server holds of its predecessor.
 */
export function countDays(
  part: Actuals & Pick<ActivityActualDetail, 'Predicisor'>,
  predecessor: Pick<ActivityActualDetail, 'ActualEndDate'> | undefined,
): Pick<Actuals, 'ActualDays' | 'ActualCycleTime'> | 'inverted' | undefined {
  const start = storedDay(part.ActualStartDateForMobile);
  const end = storedDay(part.ActualEndDateForMobile);
  if (!start || !end) return undefined;
  if (start > end) return 'inverted';
  const before = Number(part.Predicisor) > 0 && fromDayFirst(predecessor?.ActualEndDate);
  return {
    ActualDays: daysFrom(start, end),
    ActualCycleTime: before ? daysFrom(before, end) - 1 : part.ActualCycleTime,
  };
}

/** "8/6/2026" as "2026-06-08"; nothing for what is no day of the calendar. */
function fromDayFirst(text: string | null | undefined): string | undefined {
  const [, day, month, year] = /^\s*(\d\d?)\D(\d\d?)\D(\d{4})/.exec(text ?? '') ?? [];
  if (!year) return undefined;
  const date = `${year}-${month.padStart(2, '0')}-${day.padStart(2, '0')}`;
  return new Date(date).getUTCDate() === Number(day) ? date : undefined;
}

/** A part as the server takes it. The dates that came from there go back as they came. */
export const generateUpdateModel = (
  part: ActivityActualDetail,
  headerId: number,
  remarks: string | null,
  userId: number,
): ActivityActualUpdate => ({
  ID: part.ID,
  ActivityActualHeaderID: headerId,
  Version: Number(part.Version ?? 0) + 1,
  Predicisor: part.Predicisor,
  BlockID: part.BlockID,
  FloorID: part.FloorID,
  PartID: part.PartID,
  ActivityID: part.ActivityID,
  UOMID: part.UOMID,
  Qty: part.Qty,
  Duration: part.Duration,
  ActualDays: part.ActualDays,
  PlanStartDate: part.PlanStartDateForMobile,
  PlanFinishDate: part.PlanEndDateForMobile,
  ActualStartDate: part.ActualStartDateForMobile,
  ActualFinishDate: part.ActualEndDateForMobile,
  PlannedCycleTime: part.PlannedCycleTime,
  ActualCycleTime: part.ActualCycleTime,
  Remarks: remarks,
  RowState: 1,
  UserID: userId,
});

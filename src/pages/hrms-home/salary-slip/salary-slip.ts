/*
 * Fetches the user's salary slip for a chosen month and prepares it for the template. The month
 * field feeds getSalarySlip, which loads the slip; a derived part then adds the summary cells and
 * the totals to the row. A row whose MonthDays is not above 0 yields no slip to show, although it
 * did arrive.
 */
import { Component, inject, signal } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { subDays } from 'date-fns';
import { DOWNLOADING_SALARY_SLIP } from '../../../constants/texts/hrms-home';
import { dayText } from '../../../core/dates';
import { loadable } from '../../../core/loadable';
import { firstRow } from '../../../core/reply';
import { screenScope } from '../../../core/screen-scope';
import { CommonService } from '../../../services/common-service';
import { FoldSection } from '../../../shared/cards/fold-section';
import { currency, fullDate } from '../../../shared/cards/format';
import { Cells, InfoCells } from '../../../shared/cards/info-cells';
import { LoadNotice } from '../../../shared/cards/load-notice';
import { textControl } from '../../../shared/fields/controls';
import { DateField } from '../../../shared/fields/date-field';
import { ScreenFrame } from '../../../shared/frames/screen-frame';
import { amountInWords } from './amount-in-words';
import { DEDUCTIONS, EARNINGS, SalarySlipRow, totalsOf } from './salary';

/** The user's own salary slip of a month. */
@Component({
  selector: 'velmora-SalarySlip',
  imports: [DateField, FoldSection, InfoCells, LoadNotice, ReactiveFormsModule, ScreenFrame],
  templateUrl: './salary-slip.html',
  styleUrl: './salary-slip.css',
})
export default class SalarySlip {
  private readonly commonService = inject(CommonService);
  private readonly screen = screenScope('SalarySlip');

  /** A month's slip is there some days after its end. */
  protected readonly maxDate = dayText(subDays(new Date(), 31)).slice(0, 7);
  /**
   * Holds the month as text with the year first, such as "2024-03"; getSalarySlip relies on that
   * order.
   */
  protected readonly salarySlipDate = textControl();
  private readonly salarySlipDetails = loadable({
    // Takes the year first, but the service expects the month before the year. Both are plain
    // numbers, so the compiler would not notice a swap.
    fetch: (year: number, month: number) => {
      const { EmployeeID, ProjectID, UserID } = this.screen.user();
      return this.commonService.getSalarySlip(EmployeeID!, month, year, ProjectID, UserID);
    },
    // A null reply and a reply without a row are kept apart: the first gives undefined, the second
    // 'nothing there'.
    read: (reply) => (reply === null ? undefined : (firstRow<SalarySlipRow>(reply) ?? 'nothing there')),
    // Only a real row sets the flag, and nothing in this class sets it back, so it stays true when
    // a later month has no slip.
    arrived: (slip) => slip && this.hasHadSlip.set(true),
    overlay: DOWNLOADING_SALARY_SLIP,
    nothing: 'Salary Slip Not Found',
  });
  protected readonly hasHadSlip = signal(false);
  protected readonly showEarnings = signal(false);
  protected readonly showDeductions = signal(false);

  /**
   * These four repeat imported names as members, because a template can reach only what its
   * component holds.
   */
  protected readonly earnings = EARNINGS;
  protected readonly deductions = DEDUCTIONS;
  protected readonly currency = currency;
  protected readonly toWords = amountInWords;

  /** The slip as it is shown; none while the month has none. */
  protected readonly slip = this.salarySlipDetails.part((slip) =>
    slip.MonthDays > 0 ? { amounts: slip, summary: summaryOf(slip), ...totalsOf(slip) } : undefined,
  );

  /**
   * "2024-03" becomes 2024 and 3, so the month counts from 1, unlike the months of a JavaScript
   * Date.
   */
  protected getSalarySlip() {
    const [year, month] = this.salarySlipDate.value.split('-').map(Number);
    void this.salarySlipDetails.load(year, month);
  }
}

/**
 * Declared after the class that uses it. This works because it is called only from an instance, by
 * which time the whole module has run.
 */
const summaryOf = (slip: SalarySlipRow): Cells => [
  { label: 'Total Days :', text: slip.MonthDays },
  { label: 'Present Days :', text: slip.PresentDays },
  { label: 'Week Off :', text: slip.WeekOffDays },
  { label: 'Leaves :', text: slip.Leave },
  { label: 'Leave W/O Pay :', text: slip.LWP },
  { label: 'Date :', text: fullDate(slip.Date) },
];

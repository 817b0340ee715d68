import { Component, computed, inject, signal } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { subDays } from 'date-fns';
import { ERROR_MESSAGE } from '../../../constants/texts/common';
import { DOWNLOADING_SALARY_SLIP } from '../../../constants/texts/hrms-home';
import { dayText } from '../../../core/dates';
import { firstRow } from '../../../core/reply';
import { screenScope } from '../../../core/screen-scope';
import { CommonService } from '../../../services/common-service';
import { DateField } from '../../../shared/fields/date-field';
import { FoldSection } from '../../../shared/cards/fold-section';
import { currency, dateText } from '../../../shared/cards/format';
import { Cells, InfoCells } from '../../../shared/cards/info-cells';
import { ScreenFrame } from '../../../shared/frames/screen-frame';
import { textControl } from '../../../shared/fields/text-control';
import { amountInWords } from './amount-in-words';
import { DEDUCTIONS, EARNINGS, SalarySlipRow, totalsOf } from './salary';

/** The user's own salary slip of a month. */
@Component({
  selector: 'velmora-SalarySlip',
  imports: [DateField, FoldSection, InfoCells, ReactiveFormsModule, ScreenFrame],
  templateUrl: './salary-slip.html',
  styleUrl: './salary-slip.css',
})
export default class SalarySlip {
  private readonly commonService = inject(CommonService);
  private readonly screen = screenScope('SalarySlip');

  /** A month's slip is there some days after its end. */
  protected readonly maxDate = dayText(subDays(new Date(), 31)).slice(0, 7);
  protected readonly salarySlipDate = textControl();
  protected readonly salarySlipDetails = signal<SalarySlipRow | undefined>(undefined);
  protected readonly showEarnings = signal(false);
  protected readonly showDeductions = signal(false);

  protected readonly earnings = EARNINGS;
  protected readonly deductions = DEDUCTIONS;
  protected readonly currency = currency;
  protected readonly toWords = amountInWords;

  /** The slip as it is shown; none while the month has none. */
  protected readonly slip = computed(() => {
    const slip = this.salarySlipDetails();
    return slip && slip.MonthDays > 0
      ? { amounts: slip, summary: summaryOf(slip), ...totalsOf(slip) }
      : undefined;
  });

  protected async getSalarySlip() {
    const { EmployeeID, ProjectID, UserID } = this.screen.user();
    const [year, month] = this.salarySlipDate.value.split('-').map(Number);
    const reply = await this.screen.overlays.withOverlay(
      DOWNLOADING_SALARY_SLIP,
      this.commonService.getSalarySlip(EmployeeID!, month, year, ProjectID, UserID),
    );
    if (reply === null) return this.screen.toast(ERROR_MESSAGE);

    const slip = firstRow<SalarySlipRow>(reply);
    if (slip) {
      this.salarySlipDetails.set(slip);
    } else {
      this.salarySlipDetails.update((former) => former && { ...former, MonthDays: 0 });
      this.screen.toast('Salary Slip Not Found');
    }
  }
}

const summaryOf = (slip: SalarySlipRow): Cells => [
  { label: 'Total Days :', text: slip.MonthDays },
  { label: 'Present Days :', text: slip.PresentDays },
  { label: 'Week Off :', text: slip.WeekOffDays },
  { label: 'Leaves :', text: slip.Leave },
  { label: 'Leave W/O Pay :', text: slip.LWP },
  { label: 'Date :', text: dateText(slip.Date, 'dd/MM/yyyy') },
];

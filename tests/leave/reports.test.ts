import { serverDay } from '../../company/model/clock';
import { expect, test } from '../company-test';
import { WRONG } from '../names';

test('a report that fails leaves no cards of other days', async ({ app, company }) => {
  const row = { EmployeeName: 'Asha Patil', FullName: 'Asha Patil', EmpNM: 'Asha Patil' };
  for (const [name, call] of [
    ['LEAVESUMMARYPage', 'Leave/GetLeaveApplicationSummaryReport'],
    ['ONDUTYREPORTPage', 'OnDuty/ReportOndutySummary'],
    ['MISSEDPUNCHREPORTPage', 'MissPunch/ReportMissPunchSummary'],
  ]) {
    const report = app.screen(name);
    const preview = report.getByRole('button', { name: 'Preview' });
    company.answer(call, { Table: [row] });
    await app.signIn('employee', name);
    await app.pick(report, 'From Date', serverDay(-3));
    await app.pick(report, 'To Date', serverDay(-1));
    if (name === 'LEAVESUMMARYPage') await app.select(report, 'Leave Status', 'Approved');
    await preview.click();
    await expect(report.locator('.card')).toContainText(['Asha Patil']);
    company.fail(call);
    await app.pick(report, 'From Date', serverDay(-2));
    await preview.click();
    await app.toast(WRONG);
    await expect(report.getByText('Asha Patil')).toHaveCount(0);
  }
});

type Amount = number | string | null;

/** What an employee can earn, in the order of the slip. */
export const EARNINGS = [
  { label: 'Basic', key: 'Basic' },
  { label: 'HRA', key: 'HRA' },
  { label: 'Professional Attire Allowance', key: 'ProfAttire' },
  { label: 'Reimbursement of Sodexo', key: 'Sodexo' },
  { label: 'Reimbursement of Gift Purchase', key: 'Gift' },
  { label: 'Special Allowance', key: 'SpAllow' },
  { label: 'Bonus (Yearly)', key: 'Bonus' },
  { label: 'Exgratia Bonus (yearly)', key: 'Exgratia' },
  { label: 'Leave Encashment', key: 'Leave_Encashment' },
  { label: 'Arrears', key: 'Arreas' },
  { label: 'Other Incentive', key: 'Other_Incantive' },
  { label: 'Special Incentive', key: 'SpecialIncentive' },
  { label: 'HardShip Allowance', key: 'HardShipAllowance' },
  { label: 'Area Allowance', key: 'AreaAllowance' },
  { label: 'Site Allowance', key: 'SiteAllowance' },
  { label: 'Additional Allowance', key: 'AdditionalAllowance' },
  { label: 'Variable Pay', key: 'VariablePay' },
] as const;

/** What is kept back, in the order of the slip. */
export const DEDUCTIONS = [
  { label: 'P.F', key: 'PF' },
  { label: 'Professional Tax', key: 'PT' },
  { label: 'TDS', key: 'TDS' },
  { label: 'Loan', key: 'Loan' },
  { label: 'Mobile', key: 'Mobile' },
  { label: 'Advance', key: 'Advance' },
  { label: 'ESIC', key: 'ESIC' },
  { label: 'Other Deductions', key: 'Other_DED' },
  { label: 'Food', key: 'Food' },
] as const;

type AmountKey = (typeof EARNINGS | typeof DEDUCTIONS)[number]['key'];

/** One employee's slip of one month, as the server sends it. */
export interface SalarySlipRow extends Record<AmountKey, Amount> {
  MonthDays: number;
  PresentDays: number;
  WeekOffDays: number;
  Leave: number;
  LWP: number;
  Date: string;
}

/** The totals of a slip, in whole paise; not a number where the slip lacks an amount. */
export function totalsOf(slip: SalarySlipRow) {
  const sum = (entries: readonly { key: AmountKey }[]) =>
    round(entries.reduce((total, { key }) => total + Number(slip[key]), 0));
  // Sodexo vouchers are listed, not paid out.
  const totalEarnings = sum(EARNINGS.filter(({ key }) => key !== 'Sodexo'));
  const totalDeductions = sum(DEDUCTIONS);
  return { totalEarnings, totalDeductions, total: round(totalEarnings - totalDeductions) };
}

const round = (amount: number) => Math.round(amount * 100) / 100;

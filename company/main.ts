/*
 * Starts the sample company as a local server and prints how to sign in. The company is made first
 * and handed to the server; once that listens, its address and a line for each role go to the
 * console.
 */
import { PASSWORD, type Role } from './model/people';
import { sampleCompany } from './sample-company';
import { serve } from './server/serve';

/** What to try as each person, the most rewarding first. */
const toTry: Record<Role, string> = {
  approver:
    'approves orders, bills, indents, slips and budgets; dashboards, planning, stock reports, observations, non-conformities, leads, vendors, meetings',
  engineer:
    'enters labour and requisition slips, log books, quality check lists and P&M service requests; puts right the non-conformities that meera assigns to him',
  employee:
    'applies for leave, on duty, a missed punch, conveyance and his confirmation; attendance, salary slip, policies',
  supervisor: 'decides on leave, on duty, missed punches and conveyance; first review of a confirmation',
  secondApprover: 'gets what meera passes on; has raised an IT service request',
  thirdApprover: 'gets what rajesh passes on, and has the last word',
  referrer: 'gets what an approver refers to him; approves indents and slips',
  bothWings:
    'has both homes, ERP and HRMS; resolves IT service requests; second review of a confirmation; the one to refer on duty or conveyance to',
  mechanic: 'reports on the repairs that meera assigns to him',
  secondMechanic: 'a second mechanic to assign',
  administrator: 'has every form and dashboard without a right of her own',
  newcomer: 'must change her password first',
  withoutRights: 'has no rights: meetings and tasks only',
  withoutWing: 'belongs to neither ERP nor HRMS, and stays at the login',
};

/**
 * The names printed below are read from this same object, so they match the people the server
 * knows.
 */
const company = sampleCompany();
const port = Number(process.env.PORT ?? 8100);
/**
 * Waiting here keeps the instructions from appearing before there is an address to open.
 */
const { address } = await serve(company, { port }).catch((error: NodeJS.ErrnoException) => {
  // A port in use has a simple remedy and gets a hint; other errors are thrown on with their
  // details.
  if (error.code !== 'EADDRINUSE') throw error;
  console.error(`Port ${port} is in use. Choose another one with PORT=8101 npm start`);
  // Ends the process with a failure code, so the lines below never run without an address.
  process.exit(1);
});

console.log(`\nThe app with its sample company: ${address}\n`);
console.log(`Sign in with one of these names and the password "${PASSWORD}":`);
// Roles are printed in the order in which they are declared above.
for (const [role, what] of Object.entries(toTry)) {
  const { UserName, DesignationName } = company.people[role as Role].user;
  console.log(`  ${UserName.padEnd(7)} ${DesignationName}: ${what}`);
}
console.log('\nIn Pune there is one first approver, in Thane a choice of two; Nashik has no workflow.');

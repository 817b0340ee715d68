/*
 * Answers the calls around signing in: checking a password, changing it, and reading a person's
 * rights and profile. People are found through byName when the body brings a user name, otherwise
 * by user or employee number. The handlers share the stored person, so a changed password counts
 * from the next sign-in. A person who must change the password is refused by DoLogin until
 * ChangeCredential has cleared the flag.
 */
import { APP_VERSION } from '../../src/constants/settings';
import { calls } from '../model/calls';
import { storedDay } from '../model/clock';
import type { Company } from '../model/company';
import { fullName } from '../model/people';
import { refuse } from '../server/replies';
import { joinedOn } from './employee-confirmation';

export const signIn = calls({
  'POST User/DoLogin': ({ company, body }) => {
    const person = byName(company, body.UserName);
    // An unknown name and a wrong password get the same answer.
    if (!person || person.user.Password !== body.Password)
      return refuse(401, 'Invalid User Name or Password');
    // The refusal carries the user, so the caller has the UserID that ChangeCredential needs.
    return person.mustChangePassword ? refuse(400, [person.user]) : [person.user];
  },
  'POST User/GetUser': ({ company, body }) => {
    const person = byName(company, body.UserName);
    return person ? [person.user] : refuse(404, 'User Not Found');
  },
  'GET User/GetPermissionByUserID/{userId}': ({ company, args }) => [
    company.person(args.userId)?.rights ?? [],
  ],
  'GET User/GetDashboardPermissions/{userId}': ({ company, args }) => [
    (company.person(args.userId)?.sections ?? []).map((SectionName) => ({ SectionName })),
  ],
  'POST User/ForgotPassword/': ({ company, body }) =>
    byName(company, body.UserName)
      ? 'Your new password is on its way to your e-mail address'
      : refuse(404, 'User Not Found'),
  'POST User/ChangeCredential': ({ company, body }) => {
    const person = company.person(body.UserID);
    // One answer, 0, covers an unknown user, a wrong old password and two new ones that differ;
    // nothing has been changed at that point.
    if (!person || person.user.Password !== body.OldPassword || body.NewPassword !== body.ConfirmPassword)
      return 0;
    person.user.Password = body.NewPassword;
    person.mustChangePassword = false;
    return 1;
  },
  'GET User/GetEmployeeByID/{employeeId}': ({ company, args }) => {
    const person = company.employee(args.employeeId);
    if (!person) return 0;
    const { UserID, EmployeeID, EmpCode, Email, Mobile, BirthDate } = person.user;
    return [
      {
        ID: EmployeeID,
        UserID,
        EmpCode,
        EmployeeName: fullName(person.user),
        EmailID: Email,
        BirthDate,
        JoinDate: storedDay(joinedOn(company, EmployeeID)),
        PresentAddress1: '14, Shivaji Nagar, Pune 411005',
        MobileNo1: Mobile,
        MobileNo2: '',
        PermanentMobileNo: Mobile,
        PFNum: `PU/PUN/0012345/${EmployeeID}`,
        UANNo: `100900${EmployeeID}123`,
        ESINo: `3300${EmployeeID}456`,
        BankAccountNo: `00000030${EmployeeID}`,
        PANNo: `AAAPS${1000 + UserID}K`,
      },
    ];
  },
  'POST User/InsAppUserLog': () => 1,
  'GET User/LogoutUserByUserID/{userId}': () => 'Logged Out Successfully',
  'GET Common/GetLatestAppVersion/': () => [
    { ANDROIDVERSION: APP_VERSION, Maintainenace: false, UpdateComplusory: false },
  ],
});

/**
 * Ignores case. String lets a missing name run through as the text 'undefined' instead of
 * throwing. Being a const below its users, it works because the handlers run only after the module
 * has loaded.
 */
const byName = (company: Company, name: string) =>
  Object.values(company.people).find(
    ({ user }) => user.UserName.toLowerCase() === String(name).toLowerCase(),
  );

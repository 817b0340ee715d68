/*
 * Answers the calls for finding colleagues and for the suggestion box, out of the company's people
 * and two fixed lists. Suggestions sit in a book reached through the company, which starts with
 * one entry; posting pushes to it, and the reply is the new length of the list. A posted category
 * and department are turned into their names at that moment, and the ids are not kept. The call
 * for one user's suggestions wraps its rows in one more array.
 */
import { books, calls } from '../model/calls';
import { fullName, people } from '../model/people';
import { withId } from '../model/rows';

const categories = [
  { ID: 1, CategoryName: 'Safety at Site' },
  { ID: 2, CategoryName: 'Saving of Cost and Material' },
  { ID: 3, CategoryName: 'Staff Welfare' },
];

const departments = [
  { ID: 1, ChannelName: 'Human Resources' },
  { ID: 2, ChannelName: 'Projects' },
  { ID: 3, ChannelName: 'Stores and Purchase' },
  { ID: 4, ChannelName: 'Quality' },
  { ID: 5, ChannelName: 'Accounts' },
];

/**
 * An id without a row gives null: 2 gives 'Projects', 9 gives null.
 */
export const department = (id: unknown) => withId(departments, id)?.ChannelName ?? null;

interface Suggestion {
  UserID: number;
  CategoryName: string | null;
  ChannelName: string | null;
  UserSuggesstion: string;
}

const suggestions = books((): Suggestion[] => [
  {
    UserID: people.employee.user.UserID,
    CategoryName: 'Staff Welfare',
    ChannelName: null,
    UserSuggesstion:
      'A second bus from the station at half past eight would spare many of us an hour of waiting.',
  },
]);

/** The search for colleagues, and the suggestion box. */
export const profile = calls({
  'GET User/GetEmployeeBySearchCriteria/{text}': ({ company, args }) => {
    // The text may stand anywhere in the full name or the employee code, in capitals or not; an
    // empty text matches everybody.
    const found = Object.values(company.people)
      .map(({ user }) => user)
      .filter((user) =>
        [fullName(user), user.EmpCode].some((text) => text.toLowerCase().includes(args.text.toLowerCase())),
      )
      .map((user) => ({
        EmployeeName: fullName(user),
        DesignationName: user.DesignationName,
        ProjectName: company.projectName(user.ProjectID),
        ChannelName: department(user.LoginEmpChannelID),
        EmailID: user.Email,
        ContactNo: user.Mobile,
        ImageInfoPath: user.ImageInfoFileName && `${user.EmployeeID}/${user.ImageInfoFileName}`,
      }));
    // A search without a hit is answered with the number 0, not with an empty list.
    return found.length ? found : 0;
  },

  'GET Suggesstion/GetSuggesstionCategoriesList': () => categories,
  'GET Common/GetDepartmentByCompanyIDandLocationID/{companyId}/{departmentId}': () => departments,
  'POST Suggesstion/InsertUserSuggesstion': ({ company, body }) =>
    suggestions(company).push({
      UserID: body.UserID,
      CategoryName: withId(categories, body.SuggesstionCategoryID)?.CategoryName ?? null,
      ChannelName: department(body.DepartmentID),
      UserSuggesstion: body.Remarks,
    }),
  'GET Suggesstion/GetSuggesstionsByUserID/{userId}': ({ company, args }) => [
    suggestions(company).filter(({ UserID }) => UserID === Number(args.userId)),
  ],
});

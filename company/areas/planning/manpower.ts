/*
 * Derives the manpower figures from a single list of gangs, each with a site, a trade, a
 * contractor, and the workers required and present. Handlers narrow the list by site, trade or
 * type, group it where needed, and pass each part to a helper that adds it up for a week or for
 * the day before. Nothing is stored between calls, so a changed gang shows up in the totals and
 * the breakdowns alike. Differences are required minus present, so a negative one means too many
 * workers.
 */
import { calls } from '../../model/calls';
import { projectCodes, projects } from '../../model/people';
import { withId } from '../../model/rows';
import { table } from '../../server/replies';
import { parties } from '../look-ups';

/**
 * The position plus one is the ProductivityID that the client gets and sends back, so new trades
 * belong at the end.
 */
const CATEGORIES = ['Carpenter', 'Fitter', 'Helper'];
const WEEKS = [1, 2, 3, 4];
/** The weeks have identifiers of their own: the first is 71. */
const WEEK_IDS = 70;

/**
 * The contractor objects are spread whole into the reply by contractor, so a field added here
 * appears there too. If identifier 801 were not in parties, reading PartyName would throw while
 * the module loads.
 */
const ganesh = {
  ContractorID: 801,
  ContractorName: withId(parties, 801)!.PartyName,
  PhoneNo: '9822011001',
};
const maratha = {
  ContractorID: 805,
  ContractorName: 'Maratha Steel Fixers and Labour Suppliers',
  PhoneNo: '9822011002',
};
const konkan = { ContractorID: 806, ContractorName: 'Konkan Piling Works', PhoneNo: '' };

/** Who works where. Pune is short of workers, Thane has too many, Nashik just enough. */
const gangs = [
  { project: 101, category: 'Carpenter', type: 'Skilled', of: ganesh, required: 30, present: 22 },
  { project: 101, category: 'Carpenter', type: 'Skilled', of: maratha, required: 20, present: 18 },
  { project: 101, category: 'Fitter', type: 'Skilled', of: maratha, required: 24, present: 24 },
  { project: 101, category: 'Helper', type: 'UnSkilled', of: ganesh, required: 60, present: 63 },
  { project: 102, category: 'Fitter', type: 'Skilled', of: konkan, required: 16, present: 18 },
  { project: 102, category: 'Helper', type: 'UnSkilled', of: konkan, required: 40, present: 45 },
  { project: 103, category: 'Helper', type: 'UnSkilled', of: ganesh, required: 25, present: 25 },
];
type Gang = (typeof gangs)[number];

const sum = (figures: number[]) => figures.reduce((total, figure) => total + figure, 0);

/** From the third week on, every gang in Pune is asked for more. */
function count(some: Gang[], week = 1) {
  // The extra is the week number for each gang, not for the site. Project 101 has four gangs and
  // needs 134 workers in weeks 1 and 2, 134 + 4 × 3 = 146 in week 3 and 150 in week 4.
  const Required = sum(
    some.map(({ required, project }) => required + (project === 101 && week > 2 ? week : 0)),
  );
  const present = sum(some.map(({ present }) => present));
  return { Required, present, short: Required - present };
}

/**
 * An identifier of 0, or one that is not a number, selects the gangs of all sites; an unknown one
 * selects none.
 */
const atSite = (projectId: number) => gangs.filter(({ project }) => !projectId || project === projectId);

/**
 * Groups keep the order in which their keys first appear and are never empty, so callers may read
 * group[0].
 */
function groupsOf(some: Gang[], key: (gang: Gang) => string): Gang[][] {
  return [...new Set(some.map(key))].map((name) => some.filter((gang) => key(gang) === name));
}

function yesterday(some: Gang[]) {
  const { Required, present, short } = count(some);
  // On other days, one of each gang stays away.
  const AVG = present - some.length;
  // ShortYDS stops at zero, but ShortAVG may go negative. Project 102 requires 56 and has 63, so
  // ShortYDS is 0; its two gangs bring AVG to 61 and ShortAVG to -5.
  return { Required, Yds: present, ShortYDS: Math.max(short, 0), AVG, ShortAVG: Required - AVG };
}

/** The seventh day is the Sunday, on which half of them come; nobody works on the third. */
function weekOf(some: Gang[], week: number, withSunday: boolean) {
  const { Required, present } = count(some, week);
  const sunday = withSunday ? Math.round(present / 2) : 0;
  // Six days are worked when the Sunday counts: five ordinary ones and the half-staffed one. With
  // 22 present the Sunday has 11, and (110 + 11) / 6 gives 20.2 after rounding to one decimal.
  // Without it the average is simply those present.
  const AVGAvailable = withSunday ? Math.round(((5 * present + sunday) / 6) * 10) / 10 : present;
  // The extra worker on the second day and the one fewer on the fourth cancel out, which lets the
  // average above use 5 × present.
  const days = {
    Day1: present,
    Day2: present + 1,
    Day3: 0,
    Day4: present - 1,
    Day5: present,
    Day6: present,
    Day7SUN: sunday,
  };
  return {
    Required,
    ...days,
    AVGAvailable,
    AVGShortfallExcess: Math.round((Required - AVGAvailable) * 10) / 10,
  };
}

/** Required against available manpower, all counted from one list of gangs. */
export const manpower = calls({
  'GET DailyProgress/GetWeeklyManPowerTotalProjectWise/{userId}': () => ({
    Table: [{ TotalManpower: count(gangs).present }],
    Table1: WEEKS.map((week) => {
      const { Required, present } = count(gangs, week);
      // Workers whom one site has too many are still missing at another.
      const missing = projects.map(({ ProjectID }) => count(atSite(ProjectID), week).short);
      // Shortfall and Excess are added up separately, so one site cannot hide another. In week 1,
      // project 101 lacks 7 and 102 has 7 too many: both figures are 7 although the totals match
      // at 215.
      return {
        ID: WEEK_IDS + week,
        Week: `Week ${week}`,
        Required,
        Available: present,
        Shortfall: sum(missing.filter((short) => short > 0)),
        Excess: -sum(missing.filter((short) => short < 0)),
      };
    }),
  }),
  'GET DailyProgress/GetWeeklyManPowerTotalWeekWise/{weekId}/{userId}': ({ args }) => {
    // Identifiers 71 to 74 become weeks 1 to 4; others give an empty table.
    const Week = Number(args.weekId) - WEEK_IDS;
    return table(
      (WEEKS.includes(Week) ? projects : []).map(({ ProjectID, ProjectName }) => {
        const { Required, present, short } = count(atSite(ProjectID), Week);
        return {
          ProjectID,
          Project: ProjectName,
          Week,
          Required,
          AvgAvailable: present,
          AvgShortfallExcess: short,
        };
      }),
    );
  },
  'GET DailyProgress/GetWeeklyManPowerTotalCategoryWise/{projectId}/{weekId}/{userId}/{productivityId}/{type}/{excludeSunday}/{isContractorWise}':
    ({ args }) => {
      // A productivityId of 0 looks up position -1, finds nothing and so filters nothing.
      const category = CATEGORIES[Number(args.productivityId) - 1];
      // Types are numbered from 2, 'Skilled', and 3, 'UnSkilled'; other numbers leave both in.
      const type = ['Skilled', 'UnSkilled'][Number(args.type) - 2];
      const byContractor = args.isContractorWise === '1';
      const asked = atSite(Number(args.projectId)).filter(
        (gang) => (!category || gang.category === category) && (!type || gang.type === type),
      );
      // Joining the contractor to the key splits a trade by contractor: the carpenters of project
      // 101 form one group of 50 required, or two of 30 and 20.
      const groups = groupsOf(asked, (gang) => gang.category + (byContractor ? gang.of.ContractorID : ''));
      return table(
        groups.map((group) => ({
          Category: group[0].category,
          Type: group[0].type,
          ...(byContractor && group[0].of),
          ...weekOf(group, Number(args.weekId), args.excludeSunday !== '1'),
        })),
      );
    },
  'GET DailyProgress/GetProductivitiesForDPR/': () =>
    table(CATEGORIES.map((ProductivityName, i) => ({ ProductivityID: i + 1, ProductivityName }))),

  'GET DailyProgress/GetManPowerrojectWise/{userId}/{companyId}': () =>
    table(
      projects.map(({ ProjectID }) => ({
        ProjectID,
        ProjectCode: projectCodes[ProjectID],
        ...yesterday(atSite(ProjectID)),
      })),
    ),
  'GET DailyProgress/GetManPowerTotal/{userId}/{companyId}': () => table([yesterday(gangs)]),
  'GET DailyProgress/GetManPowerTotalProjectWise/{projectId}/{userId}/{companyId}': ({ args }) => {
    // Finding the project first keeps an identifier of 0 from reaching atSite, where it would mean
    // all sites.
    const project = projects.find(({ ProjectID }) => ProjectID === Number(args.projectId));
    return table(
      groupsOf(project ? atSite(project.ProjectID) : [], ({ category }) => category).map((group) => ({
        ProjectName: project?.ProjectName,
        CategoryName: group[0].category,
        ...yesterday(group),
      })),
    );
  },
});

/*
 * Holds the activities that have quality checks, the parts of a site, and the rules for finding an
 * activity and laying out its points. An activity carries its approval chain and its points in a
 * fixed order. The points become rows of a blank form, which the parameters call sends out and the
 * seed fills in.
 */
import { type Chain, chainOfProject } from '../../model/approvals';

/** A check point by its type; the types of the oldest ones were never entered. */
type Points = [type: keyof typeof pointTypes | null, text: string][];

interface Activity {
  ID: number;
  ActivityName: string;
  ProjectID: number;
  /** Who approves its check lists, or what the server says in their place. */
  chain: Chain | string;
  /**
   * The position of a point makes its ParameterID, so a new point belongs at the end: one put in
   * the middle would renumber those after it. With more than ten, activity 211 would reach 2120,
   * the first number of activity 212.
   */
  points: Points;
}

/**
 * The keys also serve as the type of a point, so a misspelt one in the activities does not
 * compile.
 */
const pointTypes = { 'Before Work': 1, 'During Work': 2, 'After Work': 3 };

/**
 * Callers have to cope with 215, which has no points, and with 214, whose chain is a text.
 */
export const activities: Activity[] = [
  {
    ID: 211,
    ActivityName: 'Slab Casting',
    ProjectID: 101,
    chain: [['approver'], ['secondApprover']],
    points: [
      ['Before Work', 'Shuttering is true to line and level, with joints sealed against slurry loss'],
      ['Before Work', 'Cover blocks are tied in place'],
      ['During Work', 'Slump is within 100 to 125 mm'],
      [null, 'Pour card is signed'],
      [null, 'Curing is arranged'],
    ],
  },
  {
    ID: 212,
    ActivityName: 'Brickwork',
    ProjectID: 101,
    chain: [['approver', 'bothWings']],
    points: [
      ['Before Work', 'Bricks are soaked'],
      ['During Work', 'Joints are no thicker than 10 mm'],
      ['After Work', 'Wall is in plumb'],
    ],
  },
  {
    ID: 213,
    ActivityName: 'Internal Plaster',
    ProjectID: 101,
    chain: [],
    points: [[null, 'Surface is hacked and wetted']],
  },
  {
    ID: 214,
    ActivityName: 'Waterproofing',
    ProjectID: 101,
    chain: 'Approval Workflow is not defined for this Activity',
    points: [['After Work', 'Ponding test has held for 72 hours']],
  },
  { ID: 215, ActivityName: 'Painting', ProjectID: 101, chain: [], points: [] },
  {
    ID: 221,
    ActivityName: 'Reinforcement',
    ProjectID: 102,
    chain: chainOfProject(102),
    points: [
      ['Before Work', 'Bars are free of rust and oil'],
      ['During Work', 'Laps are staggered as on the drawing'],
    ],
  },
];

/**
 * A check list names one of these in its PourID, and the replies call it PartID.
 */
export const parts = [
  { ID: 311, PartName: 'Pour 1', ProjectID: 101 },
  { ID: 312, PartName: 'Pour 2', ProjectID: 101 },
  { ID: 313, PartName: 'Lift Lobby', ProjectID: 101 },
  { ID: 321, PartName: 'Pier P14', ProjectID: 102 },
];

/**
 * Both ids must match, so 211 under project 102 finds nothing. They are converted because routes
 * hand them over as text.
 */
export const activityOf = (projectId: number | string, activityId: number | string) =>
  activities.find(({ ID, ProjectID }) => ID === Number(activityId) && ProjectID === Number(projectId));

/** A new check list starts with every point at NO, but for the fifth, which has no answer at all. */
export const pointsOf = ({ ID, points }: Activity) =>
  points.map(([type, text], index) => ({
    ID: '',
    ParameterID: ID * 10 + index,
    ParameterName: text,
    ParameterTypeID: type && pointTypes[type],
    ParameterType: type ?? '',
    IsYes: false,
    IsNo: index !== 4,
    IsNotApplicable: false,
    Remarks: null,
  }));

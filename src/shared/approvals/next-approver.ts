import { NEXT_APPROVER, SELECT_NEXT_APPROVER, SELECT_REFERRER } from '../../constants/texts/common';
import { Option } from '../../core/overlays';
import { table } from '../../core/reply';
import { ScreenScope } from '../../core/screen-scope';
import { ChoiceDialog } from '../fields/choice-dialog';
import { LONG } from '../fields/choice-search';

/** Whom a transaction goes to next. */
export interface NextApprover {
  UserID: number;
  UserName: string;
  PushToken?: string | null;
  PlayerID: string | null;
}

/** Nobody comes next: the transaction's way ends with this step. */
const emptyNextApprover: NextApprover = { UserID: 0, UserName: '', PushToken: null, PlayerID: null };

export interface NextApproverQuestion {
  /** Shown while the approvers are fetched. */
  choosing?: string;
  approvers: () => Promise<unknown>;
  /** Whether a reply says that nobody comes next; as a rule every reply without people does. */
  nobody?: (reply: unknown) => boolean;
  /** Where the only person named has no `UserID`: as a rule he is used as he is. */
  onlyNobody?: 'use' | 'nobody comes next' | 'stop';
}

/** The next approver whom the server names, or whom the user picks among several; nothing without a pick. */
export async function chooseNextApprover(
  screen: ScreenScope,
  { choosing, approvers, nobody = hasNoPeople, onlyNobody = 'use' }: NextApproverQuestion,
): Promise<NextApprover | undefined> {
  const reply = await screen.overlays.withOverlay(choosing, approvers);
  if (nobody(reply)) return emptyNextApprover;
  const people = peopleIn<NextApprover>(reply);
  if (people.length === 1) {
    const [person] = people;
    if (person.UserID > 0 || onlyNobody === 'use') return person;
    if (onlyNobody === 'nobody comes next') return emptyNextApprover;
    screen.toast('Approval Workflow not defined to approve this transaction');
    return undefined;
  }
  const options = people.map((person) => ({ label: person.UserName, value: person }));
  return choose(screen, NEXT_APPROVER, SELECT_NEXT_APPROVER, options, 'Please Select Next Approver');
}

const hasNoPeople = (reply: unknown) => !table(reply)?.length;

/** The user whom the approver wants to ask for an opinion; nothing without a pick. */
export const chooseReferrer = (screen: ScreenScope, people: Option<number>[], title = 'Reference') =>
  choose(screen, title, SELECT_REFERRER, people, SELECT_REFERRER);

async function choose<T>(
  { isOpen, overlays, toast }: ScreenScope,
  title: string,
  message: string,
  options: Option<T>[],
  whenNothing: string,
): Promise<T | undefined> {
  if (!isOpen()) return undefined;
  if (options.length >= LONG) {
    const picked = await overlays.dialog<Option<T>>(ChoiceDialog, { label: message, choices: options });
    return picked?.value;
  }
  const choice = await overlays.choose(title, message, options);
  if (choice === 'nothing') toast(whenNothing);
  return typeof choice === 'object' ? choice.chosen : undefined;
}

/** Fails where the reply is no list of people. */
export function peopleIn<Person>(reply: unknown): Person[] {
  const people = table<Person>(reply);
  if (!people) throw new Error('The reply names no people');
  return people;
}

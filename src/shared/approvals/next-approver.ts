import {
  NEXT_APPROVER,
  PLEASE_WAIT,
  SELECT_NEXT_APPROVER,
  SELECT_REFERRER,
} from '../../constants/texts/common';
import { Option } from '../../core/overlays';
import { ErrorReply, list, table, UnusableReply } from '../../core/reply';
import { Questions } from '../../core/questions';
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

/** The words of the alert in which one of several people is picked. */
interface PickTexts {
  title: string;
  message?: string;
  agree?: string;
  decline?: string;
  /** Toasted when the user goes on without a pick. */
  noPick?: string;
}

export interface NextApproverQuestion {
  /** Shown while the approvers are fetched. */
  choosing?: string;
  approvers: () => Promise<unknown>;
  /**
   * Whether a reply says that nobody comes next, which ends the workflow: as a rule only an empty table or "No
   * records in Details" does. Any other reply without people is a failure.
   */
  nobody?: (reply: unknown) => boolean;
  /** What to do where the server names just one person, and that one has no `UserID`. The default is "use". */
  onlyNobody?: 'use' | 'nobody comes next' | 'stop';
  /** Replaces all the usual words of the alert in which the approver is picked. */
  alert?: PickTexts;
}

export const isEmptyTable = (reply: unknown) => table(reply)?.length === 0;
/** Counts any text as "nobody", too. Only for calls whose words for it are not known. */
export const namesNoPeople = (reply: unknown) => typeof reply === 'string' || isEmptyTable(reply);
export const saysNobody = (reply: unknown) => reply === 'No records in Details' || isEmptyTable(reply);

const NO_PICK = 'Please Select Next Approver';

/**
 * The next approver whom the server names, or whom the user picks among several; nothing without a pick. Who has left
 * meanwhile is asked and told nothing. Fails where the approvers did not arrive; the failure carries what the server said
 * instead.
 */
export async function chooseNextApprover(
  screen: ScreenScope,
  { choosing = PLEASE_WAIT, approvers, nobody = saysNobody, onlyNobody = 'use', alert }: NextApproverQuestion,
): Promise<NextApprover | undefined> {
  const reply = await screen.overlays.whileNeeded(choosing, approvers());
  if (reply instanceof ErrorReply) throw reply;
  if (nobody(reply)) return emptyNextApprover;
  const people = table<NextApprover>(reply)?.map((row) => ({ ...row, UserID: row.UserID ?? 0 }));
  if (!people) throw new UnusableReply(reply);
  if (people.length === 1) {
    const [person] = people;
    if (person.UserID > 0 || onlyNobody === 'use') return person;
    if (onlyNobody === 'nobody comes next') return emptyNextApprover;
    if (screen.isOpen()) screen.toast('Approval Workflow not defined to approve this transaction');
    return undefined;
  }
  const texts = alert ?? { title: NEXT_APPROVER, message: SELECT_NEXT_APPROVER };
  return pick(screen, people, { noPick: NO_PICK, ...texts });
}

interface Referrer {
  UserID: number;
  UserName: string;
}

export interface ReferrerQuestion {
  /** Shown while the candidates are fetched. */
  choosing?: string;
  /** Answers people with a `UserID` and a `UserName`, as a data set or as a bare list. */
  candidates: () => Promise<unknown>;
  title?: string;
}

/** The user whom the approver wants to ask for an opinion; nothing without a pick. */
export async function chooseReferrer(
  screen: ScreenScope,
  { choosing = PLEASE_WAIT, candidates, title = 'Reference' }: ReferrerQuestion,
): Promise<Referrer | undefined> {
  const reply = await screen.overlays.whileNeeded(choosing, candidates());
  const people = table<Referrer>(reply) ?? list<Referrer>(reply);
  if (!people) throw new UnusableReply(reply);
  return pick(screen, people, { title, message: SELECT_REFERRER, noPick: SELECT_REFERRER });
}

async function pick<Person extends { UserName: string }>(
  screen: ScreenScope,
  people: Person[],
  { title, message, agree, decline, noPick }: PickTexts,
): Promise<Person | undefined> {
  if (!screen.isOpen()) return undefined;
  const questions = screen.get(Questions);
  const choices = people.map((person) => ({ label: person.UserName, value: person }));
  if (choices.length >= LONG) {
    return (await questions.dialog<Option<Person>>(ChoiceDialog, { label: message ?? title, choices }))
      ?.value;
  }
  const choice = await questions.choose(title, message, choices, agree, decline);
  if (choice === 'nothing') screen.toast(noPick);
  return typeof choice === 'object' ? choice.chosen : undefined;
}

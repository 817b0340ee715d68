import { serverTime } from './clock';
import { fullName, type Person, type Role } from './people';

/** The kinds of transaction that wait for approval, under their page names, with the workflow entity of each. */
export const entities = {
  'Purchase Order': 10210,
  'Work Order': 10220,
  Indent: 10135,
  IndentCritical: 10135,
  'Rate Contract': 10230,
  'Purchase Bill': 10240,
  'Bill Authorization': 10250,
  'Daily Departmental LabourSlip': 10360,
  'Indent Reconciliation': 10260,
  MRIS: 10490,
  'RFI Approvals': 10457,
  Planning: 10270,
  'Budget Material Control': 10280,
  'Budget Material Wastage Control': 10290,
  'Operator Logbook': 10437,
  Leave: 14610,
  'Missed Punch': 14620,
  'On Duty': 14630,
  Conveyance: 14652,
  'Employee Confirmation': 14640,
};

export type Family = keyof typeof entities;

/** One step of a transaction's history, as the server lists it. */
export interface Step {
  ActionedBy: string;
  ReceivedOn: string;
  ActionedOn: string | null;
  Action: 'Awaiting Approval' | 'Approved' | 'DisApproved';
  Remarks: string | null;
  IsReference: string;
}

/** Who approves, level by level; several people on a level are offered for a choice. */
export type Chain = Role[][];

const usualChain: Chain = [['approver'], ['secondApprover'], ['thirdApprover']];

/** One first approver in Pune, a choice of two in Thane, and no workflow in Nashik. */
export const chainOfProject = (projectId: number): Chain =>
  ({ 101: usualChain, 102: [['approver', 'bothWings'], ['secondApprover']] satisfies Chain })[projectId] ??
  [];

/** How the transactions of a family travel, where its area says more than the usual. */
interface Workflow {
  chain?: (projectId: number) => Chain;
  /** A disapproved transaction waits for its creator, and is among his pending rows. */
  returnsToCreator?: boolean;
}

export interface Transaction {
  family: Family;
  ProgramRowID: number;
  /** Where the family's own records have another identifier than the workflow; calls may name either. */
  ID?: number;
  EntityID: number;
  ProjectID: number;
  TransactionCode: string;
  TransactionDate: string;
  /** The user name of the creator. */
  CreatedBy: string;
  /** What rows of this family carry beside these: they are sent as they stand here. */
  fields: Record<string, unknown>;
  /** Its items, as the call for its details sends them. */
  details: object[];
  chain: Chain;
  /** The `UserID` of the person whose decision it waits for, 0 when it waits for nobody. */
  turn: number;
  history: Step[];
}

interface Seed extends Partial<
  Pick<Transaction, 'ProgramRowID' | 'ID' | 'ProjectID' | 'TransactionDate' | 'fields' | 'details' | 'chain'>
> {
  TransactionCode: string;
  /** The creator: a role, or the `UserID` that came with a request. */
  by?: Role | number;
}

/** Identifiers come as numbers from the data and as texts from an address. */
type Id = number | string;

/** What the table must know of its company. */
interface Staff {
  people: Record<Role, Person>;
  projectName(projectId: Id): string | undefined;
  person(userId: Id): Person | undefined;
}

/** Every transaction on its way through the approvers: lists, counts and histories follow from this one table. */
export class Approvals {
  readonly table: Transaction[] = [];
  private readonly workflows = new Map<Family, Workflow>();

  constructor(private readonly company: Staff) {}

  /** An area says this of its family before it seeds any transaction. */
  define(family: Family, workflow: Workflow): void {
    this.workflows.set(family, workflow);
  }

  /** A transaction that waits for somebody: as a rule for the first approver of its chain. */
  add(family: Family, { waitsFor, ...seed }: Seed & { waitsFor?: Role }): Transaction {
    const transaction = this.draft(family, seed);
    const person = this.company.people[waitsFor ?? transaction.chain[0][0]];
    this.handOver(transaction, person, transaction.TransactionDate);
    return transaction;
  }

  /** A saved transaction that its creator has not submitted yet. */
  draft(family: Family, { by = 'engineer', ProjectID = 101, ...seed }: Seed): Transaction {
    const creator = typeof by === 'number' ? this.company.person(by) : this.company.people[by];
    const transaction: Transaction = {
      family,
      ProgramRowID: 9001 + this.table.length,
      EntityID: entities[family],
      ProjectID,
      TransactionDate: serverTime(-1),
      CreatedBy: creator?.user.UserName ?? '',
      fields: {},
      details: [],
      chain: this.chainOf(family, ProjectID),
      turn: 0,
      history: [],
      ...seed,
    };
    if (this.find(transaction.ProgramRowID)) throw new Error(`Two transactions ${transaction.ProgramRowID}`);
    this.table.push(transaction);
    return transaction;
  }

  /** The transaction of this identifier; with an entity, only where it is of that kind. */
  find(id: Id, entityId?: Id): Transaction | undefined {
    const kind = this.table.filter(({ EntityID }) => entityId === undefined || EntityID === Number(entityId));
    return (
      kind.find(({ ProgramRowID }) => ProgramRowID === Number(id)) ?? kind.find(({ ID }) => ID === Number(id))
    );
  }

  /** Every transaction of one family, or of several, in the order of their making. */
  all(...families: Family[]): Transaction[] {
    return this.table.filter(({ family }) => families.includes(family));
  }

  creator({ CreatedBy }: Transaction): Person | undefined {
    return Object.values(this.company.people).find(({ user }) => user.UserName === CreatedBy);
  }

  /** How far it has come: saved but not submitted, or what its last approver has said. */
  status({ history }: Transaction): 'Draft' | Step['Action'] {
    return history.at(-1)?.Action ?? 'Draft';
  }

  /** The transactions of one family, or of several, that wait for the user. */
  waiting(userId: Id, ...families: Family[]): Transaction[] {
    return this.all(...families).filter(({ turn }) => turn === Number(userId));
  }

  /** The same as rows of the server. */
  pending(userId: Id, ...families: Family[]): Record<string, unknown>[] {
    return this.waiting(userId, ...families).map((transaction) => this.row(transaction));
  }

  /** How many transactions of the family wait for the user. */
  count(userId: Id, family: Family): number {
    return this.waiting(userId, family).length;
  }

  row({ ProgramRowID, EntityID, ProjectID, TransactionCode, TransactionDate, ...rest }: Transaction) {
    return {
      ProgramRowID,
      ...(rest.ID && { ID: rest.ID }),
      EntityID,
      ProjectID,
      ProjectName: this.company.projectName(ProjectID),
      TransactionCode,
      TransactionDate,
      CreatedBy: rest.CreatedBy,
      PendingApprovalFor: this.company.person(rest.turn)?.user.UserName ?? '',
      ...rest.fields,
    };
  }

  /** Whom the user can hand the transaction to, as rows of the server. */
  next(id: Id, userId: Id) {
    return this.nextIn(this.find(id)?.chain ?? usualChain, userId);
  }

  /** The same for a transaction that is not saved yet. */
  nextForNew(entityId: Id, projectId: Id, userId: Id) {
    const family = (Object.keys(entities) as Family[]).find((name) => entities[name] === Number(entityId));
    return this.nextIn(family ? this.chainOf(family, Number(projectId)) : [], userId);
  }

  /** The level after the user's own. Who stands on no level, like a creator, hands over to the first. */
  nextIn(chain: Chain, userId: Id) {
    const levels = chain.map((roles) => roles.map((role) => this.company.people[role]));
    const own = levels.findIndex((level) => level.some(({ user }) => user.UserID === Number(userId)));
    return (levels[own + 1] ?? []).map(({ user, PlayerID }) => ({
      UserID: user.UserID,
      UserName: fullName(user),
      PushToken: null,
      PlayerID,
    }));
  }

  /**
   * Approves for the user, or submits what the user has saved, and hands on to the next approver (0: to nobody).
   * Gives 1 or, like the other steps, a message.
   */
  approve(id: Id, userId: Id, remarks: string, nextUserId: Id): 1 | string {
    const transaction = this.find(id);
    const user = this.company.person(userId);
    const next = this.company.person(nextUserId);
    const saved = transaction && ['Draft', 'DisApproved'].includes(this.status(transaction));
    if (saved && user?.user.UserName === transaction.CreatedBy) {
      this.handOver(transaction, next ?? user, serverTime());
      if (next) return 1;
    }
    return this.decide(id, userId, { Action: 'Approved', Remarks: remarks }, next);
  }

  disapprove(id: Id, userId: Id, remarks: string): 1 | string {
    const reply = this.decide(id, userId, { Action: 'DisApproved', Remarks: remarks });
    const transaction = this.find(id);
    if (reply === 1 && transaction && this.workflows.get(transaction.family)?.returnsToCreator) {
      transaction.turn = this.creator(transaction)?.user.UserID ?? 0;
    }
    return reply;
  }

  /** Asks a referrer first, who then hands the transaction back to the first level. */
  refer(id: Id, userId: Id, referrerUserId: Id): 1 | string {
    const step = { Action: 'Approved', Remarks: null, IsReference: 'Reference' } as const;
    return this.decide(id, userId, step, this.company.person(referrerUserId));
  }

  private chainOf(family: Family, projectId: number): Chain {
    return this.workflows.get(family)?.chain?.(projectId) ?? usualChain;
  }

  private decide(id: Id, userId: Id, decision: Partial<Step>, next?: Person): 1 | string {
    const transaction = this.find(id);
    if (!transaction || transaction.turn !== Number(userId)) return 'This transaction does not wait for you';
    const now = serverTime();
    const remarks = decision.Remarks === 'null' ? null : decision.Remarks;
    Object.assign(transaction.history.at(-1)!, decision, { Remarks: remarks, ActionedOn: now });
    transaction.turn = 0;
    if (next) this.handOver(transaction, next, now);
    return 1;
  }

  private handOver(transaction: Transaction, { user }: Person, at: string) {
    transaction.turn = user.UserID;
    transaction.history.push({
      ActionedBy: fullName(user),
      ReceivedOn: at,
      ActionedOn: null,
      Action: 'Awaiting Approval',
      Remarks: null,
      IsReference: '',
    });
  }
}

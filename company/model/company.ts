import { type Answer, Server } from '../server/server';
import { Approvals } from './approvals';
import { fullName, people, type Person, projects, right, type Role } from './people';

/** Identifiers come as numbers from a body and as texts from an address; a row may name nobody. */
type Id = number | string | null | undefined;

export type Handler<Names extends string = string> = Answer<Company, Names>;

/** The calls that one area of the app makes, and what must be in the company's books for them. */
export interface Area {
  table: Record<string, Handler>;
  seed: (company: Company) => void;
}

/** The company's server with what all areas share: its people, its projects and what waits for approval. */
export class Company extends Server {
  readonly people: Record<Role, Person> = structuredClone(people);
  readonly projects = structuredClone(projects);
  readonly approvals = new Approvals(this);

  constructor(areas: Area[]) {
    super(areas.map((area) => area.table));
    for (const area of areas) area.seed(this);
  }

  /** Gives a person every right on a page of the server: "ManageOperatorLog" of "P & M". */
  grant(role: Role, page: string, moduleName: string): void {
    const person = this.people[role];
    // People who have the same rights share one list.
    person.rights = [...person.rights, right(page, moduleName)];
  }

  person(userId: Id): Person | undefined {
    return Object.values(this.people).find(({ user }) => user.UserID === Number(userId));
  }

  employee(employeeId: Id): Person | undefined {
    return Object.values(this.people).find(({ user }) => user.EmployeeID === Number(employeeId));
  }

  nameOf(userId: Id): string | null {
    const person = this.person(userId);
    return person ? fullName(person.user) : null;
  }

  projectName(projectId: Id): string | undefined {
    return this.projects.find(({ ProjectID }) => ProjectID === Number(projectId))?.ProjectName;
  }
}

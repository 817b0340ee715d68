import { type Answer, Server } from '../server/server';
import { Approvals } from './approvals';
import { people, type Person, projects, right, type Role } from './people';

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

  person(userId: string | number): Person | undefined {
    return Object.values(this.people).find(({ user }) => user.UserID === Number(userId));
  }
}

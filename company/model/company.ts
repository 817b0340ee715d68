import { type Answer, Server } from '../server/server';
import { Approvals } from './approvals';
import { people, type Person, projects, type Role } from './people';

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

  person(userId: string | number): Person | undefined {
    return Object.values(this.people).find(({ user }) => user.UserID === Number(userId));
  }
}

import { TestBed } from '@angular/core/testing';
import { loadable } from '../../core/loadable';
import { list } from '../../core/reply';
import { Session } from '../../core/session';
import {
  onlyElseOwn,
  onlyElseOwnIfAny,
  onlyElseOwnIfListed,
  ownIfListed,
  ownProject,
  ownThenOnly,
  ProjectChoice,
  ProjectChoiceSettings,
} from './project-choice';

const OWN = 1;
const rows = (...ids: number[]) => ids.map((ProjectID) => ({ ProjectID, ProjectName: `Site ${ProjectID}` }));

function choice(reply: unknown, settings: Partial<ProjectChoiceSettings>) {
  TestBed.configureTestingModule({
    providers: [{ provide: Session, useValue: { user: () => ({ ProjectID: OWN }) } }],
  });
  const source = () => Promise.resolve(reply);
  return TestBed.runInInjectionContext(() => new ProjectChoice({ source, ...settings }));
}

it.each([
  ['nobody chooses', undefined, [2], []],
  ['his own, listed or not', ownProject, [2], [OWN]],
  ['his own, then the only one', ownThenOnly, [2], [OWN, 2]],
  ['his own, once', ownThenOnly, [OWN, 2], [OWN]],
  ['the only one', onlyElseOwn, [2], [2]],
  ['his own among several', onlyElseOwn, [2, 3], [OWN]],
  ['his own of none', onlyElseOwn, [], [OWN]],
  ['none of none', onlyElseOwnIfAny, [], []],
  ['his own of those that are listed', ownIfListed, [OWN, 2], [OWN]],
  ['none where his own is not listed', ownIfListed, [2], []],
  ['the only one of a form', onlyElseOwnIfListed, [2], [2]],
  ['none of a form where his own is not listed', onlyElseOwnIfListed, [2, 3], []],
])('first choice: %s', async (_, first, listed, expected) => {
  const project = choice(rows(...listed), { first });
  const chosen: unknown[] = [];
  project.control.valueChanges.subscribe((id) => chosen.push(id));
  await project.load();
  expect(chosen).toEqual(expected);
});

it('leaves alone the project of a record that was filled in meanwhile', async () => {
  const project = choice(rows(2), { first: ownThenOnly });
  const loading = project.load();
  project.control.setValue(7);
  await loading;
  expect([project.control.value, project.name()]).toEqual([7, undefined]);
});

it('chooses nothing when the reply is no list', async () => {
  const project = choice('Session expired', { first: onlyElseOwn });
  await project.load();
  expect([project.projects.state(), project.control.value]).toEqual(['failed', null]);
});

it('fetches what belongs to a project, and once more only what has failed', async () => {
  const project = choice(rows(2), {});
  const asked: string[] = [];
  const load = (what: string, ...replies: unknown[]) =>
    TestBed.runInInjectionContext(() =>
      loadable({
        fetch: async (id: number) => {
          asked.push(`${what} of ${id}`);
          return replies.shift();
        },
        read: list<number>,
      }),
    );
  project.fetches(load('people', [1]));
  project.fetches(load('places', null, [1]));
  project.control.setValue(2);
  await vi.waitFor(() => expect(project.feeds.state()).toBe('failed'));
  project.feeds.tryAgain();
  await vi.waitFor(() => expect(project.feeds.state()).toBe('there'));
  expect(asked).toEqual(['people of 2', 'places of 2', 'places of 2']);
});

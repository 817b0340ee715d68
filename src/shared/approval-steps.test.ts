/*
 * Runs `ApprovalSteps` against a fake screen that writes toasts, topics, closing and sent
 * decisions into one array, so a single comparison checks both what happened and in which order.
 */
import { TestBed } from '@angular/core/testing';
import { ScreenScope } from '../core/screen-scope';
import { ApprovalSettings, ApprovalSteps } from './approval-steps';

const nobody = { Table: [] };

/**
 * `settings` is spread last and replaces whole entries: a test that passes `disapprove` must
 * supply its `send` and `done` too.
 */
function decide(reply: unknown, settings: Partial<ApprovalSettings> = {}) {
  const done: string[] = [];
  const screen = {
    isOpen: () => true,
    overlays: { withOverlay: (_text: string, work: () => Promise<unknown>) => work() },
    toast: (text: string) => void done.push(text),
    publish: (topic: string) => void done.push(topic),
    closeSelf: () => void done.push('closed'),
  } as unknown as ScreenScope;
  const send = (decision: string) => async (remarks: string) => {
    done.push(`${decision} "${remarks}"`);
    return reply;
  };
  // `ApprovalSteps` calls `inject` while it is constructed, which throws outside an injection
  // context.
  const steps = TestBed.runInInjectionContext(
    () =>
      new ApprovalSteps(screen, () => ({
        mayDecide: true,
        refreshTopic: 'refresh',
        approve: { approvers: async () => nobody, send: send('approve'), done: 'Approved' },
        disapprove: { send: send('disapprove'), done: 'Disapproved' },
        ...settings,
      })),
  );
  return { steps, done };
}

// The fake screen has no `user`, so an attempt to notify would throw and end in an error toast
// instead of the refresh.
it('tells nobody where the settings have no text for the next approver', async () => {
  const { steps, done } = decide(1);
  await steps.approve();
  expect(done).toEqual(['approve ""', 'Approved', 'refresh', 'closed']);
  expect(steps.reference).toBeUndefined();
});

it.each([
  [undefined, true],
  [true, false],
])('after a refusal, with canTryAgain %s, the buttons are locked: %s', async (canTryAgain, locked) => {
  const { steps, done } = decide('Closed for the night', { canTryAgain });
  await steps.approve();
  expect(done.at(-1)).toBe('Closed for the night');
  expect(steps.disabled()).toBe(locked);
});

it('takes emptied remarks where the settings say so, but never untouched ones', async () => {
  const { steps, done } = decide(1);
  steps.remarks.set('');
  await steps.disapprove();
  expect(done).toEqual(['Please enter remarks']);

  const disapprove = { send: async () => 1, done: 'Disapproved', takesEmptied: true };
  const lenient = decide(1, { disapprove });
  // Untouched remarks are undefined and are turned down before anything is locked, which is why
  // the second call can still succeed.
  await lenient.steps.disapprove();
  lenient.steps.remarks.set('');
  await lenient.steps.disapprove();
  expect(lenient.done).toEqual(['Please enter remarks', 'Disapproved', 'refresh', 'closed']);
});

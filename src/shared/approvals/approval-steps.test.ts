import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { ScreenScope } from '../../core/screen-scope';
import { ApprovalSettings, ApprovalSteps } from './approval-steps';

const nobody = { Table: [] };

function decide(reply: unknown, settings: Partial<ApprovalSettings> = {}, row = {}) {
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
  const steps = TestBed.runInInjectionContext(
    () =>
      new ApprovalSteps(screen, signal(row), () => ({
        mayDecide: true,
        refreshTopic: 'refresh',
        approve: { approvers: async () => nobody, send: send('approve'), done: 'Approved' },
        disapprove: { send: send('disapprove'), done: 'Disapproved' },
        ...settings,
      })),
  );
  return { steps, done };
}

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

it('begins with the remarks of an attempt that failed', async () => {
  const row = {};
  const { steps } = decide('Closed for the night', {}, row);
  steps.remarks.set('Too dear');
  await steps.disapprove();
  expect(decide(1, {}, row).steps.remarks()).toBe('Too dear');
  expect(decide(1).steps.remarks()).toBeUndefined();
});

it('tells a refusal in words, also where the server has none', async () => {
  const { steps, done } = decide(0);
  await steps.approve();
  expect(done.at(-1)).toBe('Something Went Wrong');
});

it.each([
  ['use', [['', -1]], 'Approved'],
  ['nobody comes next', [['', 0]], 'Approved'],
  ['stop', [], 'Approval Workflow not defined to approve this transaction'],
] as const)('an only next approver who is nobody: %s', async (onlyNobody, sent, toast) => {
  const approvers = async () => ({ Table: [{ UserID: -1, UserName: '', PlayerID: null }] });
  const send = vi.fn(async () => 1);
  const { steps, done } = decide(1, { approve: { approvers, onlyNobody, send, done: 'Approved' } });
  await steps.approve();
  expect(send.mock.calls).toEqual(sent);
  expect(done[0]).toBe(toast);
});

it('takes emptied remarks where the settings say so, but never untouched ones', async () => {
  const { steps, done } = decide(1);
  steps.remarks.set('');
  await steps.disapprove();
  expect(done).toEqual(['Please enter remarks']);

  const disapprove = { send: async () => 1, done: 'Disapproved', takesEmptied: true };
  const lenient = decide(1, { disapprove });
  await lenient.steps.disapprove();
  lenient.steps.remarks.set('');
  await lenient.steps.disapprove();
  expect(lenient.done).toEqual(['Please enter remarks', 'Disapproved', 'refresh', 'closed']);
});

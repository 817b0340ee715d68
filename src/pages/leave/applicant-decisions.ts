import { inject } from '@angular/core';
import { isNoRefusal, UnusableReply } from '../../core/reply';
import { APPROVE, Decision, Delivery, DISAPPROVE } from '../../shared/approvals/decisions';
import { PeopleDirectory } from '../../shared/people/people-directory';

/**
 * What a supervisor does with an employee's request. Nobody decides after the supervisor, and the employee is
 * told what became of the `request`: "… has approved Leave", "Leave Approval". Every reply that is
 * neither empty nor a refusal counts as done where the delivery says nothing else.
 */
export function applicantDecisions(request: string) {
  const directory = inject(PeopleDirectory);

  const telling =
    (employeeId: number, delivery: Delivery, word: string, heading: string): Decision['prepare'] =>
    async ({ overlays }) => {
      const to = await overlays.whileNeeded(delivery.sending, directory.find(employeeId));
      if (!to) throw new UnusableReply();
      const push = { to, text: `has ${word} ${request}`, heading: `${request} ${heading}` };
      return { isDone: isSomething, ...delivery, push };
    };

  return {
    approval: (employeeId: number, delivery: Delivery): Decision => ({
      button: APPROVE,
      prepare: telling(employeeId, delivery, 'approved', 'Approval'),
    }),
    disapproval: (employeeId: number, delivery: Delivery): Decision => ({
      button: DISAPPROVE,
      acceptsRemarks: Boolean,
      prepare: telling(employeeId, delivery, 'disapproved', 'DisApproval'),
    }),
  };
}

const isSomething = (reply: unknown) => reply !== null && reply !== undefined && isNoRefusal(reply);

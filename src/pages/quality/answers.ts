import { AnswerFlags } from '../../services/check-list-records';
import { Answer, answerOf, says } from '../../shared/check-lists/answer-flags';

/** An unanswered point stands among those that are still to be done, or nobody could open it. */
export const isListedUnder = (point: AnswerFlags, answer: Answer) =>
  says(point, answer) || (answer === 'IsNo' && !answerOf(point));

/** Each point counts once, an unanswered one nowhere. */
export function countAnswers(points: AnswerFlags[]): Record<Answer, number> {
  const counts = { IsYes: 0, IsNo: 0, IsNotApplicable: 0 };
  for (const point of points) {
    const answer = (['IsYes', 'IsNo', 'IsNotApplicable'] as const).find((flag) => says(point, flag));
    if (answer) counts[answer]++;
  }
  return counts;
}

/** Only a NO holds a check list back: unanswered points don't. */
export const hasNo = (points: AnswerFlags[]) => points.some((point) => says(point, 'IsNo'));

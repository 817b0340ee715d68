import { isOne } from '../../core/reply';
import { AnswerFlags } from '../../services/check-list-records';

/** An answer to a check point, by the flag that holds it. */
export type Answer = keyof AnswerFlags;

/** The point editor writes its flags as texts. */
export const says = (point: AnswerFlags, answer: Answer) => isOne(point[answer]) || point[answer] === 'true';

/** Nothing for a point that nobody has answered. Of several flags, the most cautious counts. */
export const answerOf = (point: AnswerFlags) =>
  (['IsNotApplicable', 'IsNo', 'IsYes'] as const).find((answer) => says(point, answer));

/** The three flags of an answer, as booleans or as what `write` makes of them. */
export const flagsOf = (
  answer: Answer,
  write: (isSet: boolean) => boolean | string = Boolean,
): AnswerFlags => ({
  IsYes: write(answer === 'IsYes'),
  IsNo: write(answer === 'IsNo'),
  IsNotApplicable: write(answer === 'IsNotApplicable'),
});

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

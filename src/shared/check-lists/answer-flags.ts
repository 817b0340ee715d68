import { isOne } from '../../core/reply';
import { AnswerFlags } from '../../services/check-list-records';

/** An answer to a check point, by the flag that holds it. */
export type Answer = keyof AnswerFlags;

/** Whether a point has this answer. Its flags may be the texts "true" and "false" as well. */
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

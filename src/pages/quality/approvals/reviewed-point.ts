import { computed, signal } from '@angular/core';
import { DOWNLOAD_ENDPOINT } from '../../../constants/settings';
import { STORED_ROW } from '../../../core/row-state';
import {
  AnswerFlags,
  CheckListRecord,
  CheckPointRecord,
  CheckPointRow,
} from '../../../services/check-list-records';
import { QUALITY_UPLOAD } from '../../../services/iso-service';
import { Answer, flagsOf, says } from '../../../shared/check-lists/answer-flags';
import { Attachment } from '../../../shared/files/attachment';
import { storedPath } from '../../../shared/files/stored-file';
import { postedPoint, SAVED_FOR_LATER } from '../posted-point';

/** A point before its approver: the answer that he may change, and his remarks and two photos for a NO. */
export class ReviewedPoint {
  private readonly answer = signal<Answer | undefined>(undefined);
  /** Undefined until he has typed; emptied again, they count as given. */
  readonly disapproverRemarks = signal<string | undefined>(undefined);
  readonly slots = [photoSlot(), photoSlot()];

  readonly flags = computed((): AnswerFlags => {
    const answer = this.answer();
    return answer ? flagsOf(answer) : this.row;
  });
  readonly isNo = computed(() => says(this.flags(), 'IsNo'));

  constructor(readonly row: CheckPointRow) {}

  changeOptionValue(answer: Answer) {
    this.answer.set(answer);
  }

  lacksRemarks() {
    return this.isNo() && this.disapproverRemarks() === undefined;
  }

  lacksUpload() {
    return this.isNo() && this.slots.some((slot) => slot.state() === 'picked');
  }

  /** A point that is no longer NO still carries his remarks, but not his photos. */
  posted(decidedAt: string, UserID: number) {
    const [first, second] = this.slots.map((slot) => (this.isNo() ? slot.stored() : undefined));
    return {
      ...postedPoint({ ...this.row, ...this.flags() }, { Date: decidedAt, RowState: STORED_ROW, UserID }),
      ApproverRemarks: this.disapproverRemarks(),
      DocumentName1: first?.name ?? null,
      DocumentPath1: first?.path ?? null,
      DocumentType1: first?.type ?? null,
      UploadedDoc1: first ? true : null,
      DocumentName2: second?.name ?? null,
      DocumentPath2: second?.path ?? null,
      DocumentType2: second?.type ?? null,
      UploadedDoc2: second ? true : null,
    };
  }
}

/** These photos are recorded by their full address. */
const photoSlot = () =>
  new Attachment({
    action: QUALITY_UPLOAD,
    pathOf: (fullPath) => DOWNLOAD_ENDPOINT + storedPath(fullPath).replace(/^~/, ''),
  });

const ANY_DATE = '2018-10-22T07:03:06.130Z';

/** The server wants a whole check list with a disapproval, and reads only its points. */
export const createDisapproverModel = (CheckListDetails: CheckPointRecord[]): CheckListRecord => ({
  ID: 0,
  ProjectID: 0,
  ActivityID: 0,
  BlockID: 0,
  FloorID: 0,
  PourID: 0,
  FromDate: ANY_DATE,
  ToDate: ANY_DATE,
  Element: 'string',
  DrawingNo: 'string',
  Coverage: 'string',
  Remarks: 'string',
  StateID: SAVED_FOR_LATER,
  UserID: 0,
  CheckListDetails,
  DocumentDetails: [],
});

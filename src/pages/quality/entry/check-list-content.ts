import { computed, inject, signal } from '@angular/core';
import { NO_records_FOUND } from '../../../constants/identifiers';
import { LOAD_PARAMETERS, NO_CHECKPOINTS_FOUND } from '../../../constants/texts/quality';
import { allOf, loadable } from '../../../core/loadable';
import { dataSet, isNothing, rowsUnless, table } from '../../../core/reply';
import { STORED_ROW } from '../../../core/row-state';
import { firstOfEach } from '../../../core/rows';
import { CheckPointRow, DocumentDetail } from '../../../services/check-list-records';
import { ISOService } from '../../../services/iso-service';
import { countAnswers } from '../answers';

/** A point of the check list that is being filled. */
export interface CheckPoint extends CheckPointRow {
  /** Only a YES gets one. */
  WorkDate?: string | null;
}

/** The points of the form's check list and their photos, which come and go together. */
export class CheckListContent {
  private readonly service = inject(ISOService);

  private readonly offered = loadable({
    fetch: (projectId: number, activityId: number | null) =>
      this.service.getParametersForQualityCheckList(projectId, activityId),
    read: rowsUnless(NO_records_FOUND, table<CheckPointRow>),
    arrived: (points: CheckPointRow[] = []) => this.show(points.map(withType), []),
    overlay: LOAD_PARAMETERS,
    nothing: NO_CHECKPOINTS_FOUND,
  });
  private readonly stored = loadable({
    fetch: (checkListId: number) => this.service.getQualityCheckListByID(checkListId),
    read: dataSet,
    arrived: (reply) =>
      this.show(
        (table<CheckPointRow>(reply, 'Table1') ?? []).map((row) => ({
          ...withType(row),
          WorkDate: row.Date,
        })),
        (table<DocumentDetail>(reply, 'Table2') ?? []).map((row) => ({ ...row, RowState: STORED_ROW })),
      ),
    failureToast: false,
  });
  readonly loads = allOf(this.offered, this.stored);
  /** Nothing can be answered until they have come. */
  readonly areAwaited = computed(() => ['loading', 'failed'].includes(this.loads.state()));

  readonly checkListPoints = signal<CheckPoint[]>([]);
  readonly documents = signal<DocumentDetail[]>([]);
  private activity = '';
  /** What was answered of each activity: who has picked a wrong one finds it again. */
  private readonly answered = new Map<string, [CheckPoint[], DocumentDetail[]]>();

  /** The first point of each type stands for it. */
  readonly typeIDs = computed(() => firstOfEach(this.checkListPoints(), 'ParameterTypeID'));
  readonly counts = computed(() => countAnswers(this.checkListPoints()));

  getParametersForQualityCheckList(projectId: number, activityId: number | null) {
    this.empty();
    this.activity = String([projectId, activityId]);
    const former = this.answered.get(this.activity);
    if (former) this.show(...former);
    else void this.offered.load(projectId, activityId);
  }

  getCheckListDetailByID(checkListId: number) {
    void this.stored.load(checkListId);
  }

  empty() {
    this.offered.reset();
    this.show([], []);
  }

  /** Takes what was answered to a point, and the photos of all points. */
  answer(point: CheckPoint, answer: Partial<CheckPoint>, documents: DocumentDetail[]) {
    const points = this.checkListPoints().map((other) => (other === point ? { ...point, ...answer } : other));
    this.show(points, documents);
    this.answered.set(this.activity, [points, documents]);
  }

  private show(points: CheckPoint[], documents: DocumentDetail[]) {
    this.checkListPoints.set(points);
    this.documents.set(documents);
  }
}

const withType = (point: CheckPointRow): CheckPoint =>
  isNothing(point.ParameterTypeID) ? { ...point, ParameterTypeID: 0, ParameterType: 'General' } : point;

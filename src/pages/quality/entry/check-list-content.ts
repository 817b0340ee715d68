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

/** A point of the check list that is being filled. The point editor changes it in place. */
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
    overlay: LOAD_PARAMETERS,
    nothing: NO_CHECKPOINTS_FOUND,
  });
  private readonly stored = loadable({
    fetch: (checkListId: number) => this.service.getQualityCheckListByID(checkListId),
    read: dataSet,
    failureToast: false,
  });
  readonly loads = allOf(this.offered, this.stored);

  readonly checkListPoints = signal<CheckPoint[]>([]);
  documents: DocumentDetail[] = [];
  /** The activity whose points these are. */
  private activityId: number | null = null;

  /** The first point of each type stands for it. */
  readonly typeIDs = computed(() => firstOfEach(this.checkListPoints(), 'ParameterTypeID'));
  readonly counts = computed(() => countAnswers(this.checkListPoints()));

  /** Points that stand for this activity keep their answers. Another project must `empty` them first. */
  async getParametersForQualityCheckList(projectId: number, activityId: number | null) {
    if (activityId === this.activityId && this.checkListPoints().length) return;
    this.empty();
    this.activityId = activityId;
    if ((await this.offered.load(projectId, activityId)) !== 'there') return;
    this.checkListPoints.set(this.offered.rows().map(withType));
  }

  async getCheckListDetailByID(checkListId: number) {
    if ((await this.stored.load(checkListId)) !== 'there') return;
    const points = table<CheckPointRow>(this.stored.value(), 'Table1') ?? [];
    const documents = table<DocumentDetail>(this.stored.value(), 'Table2') ?? [];
    this.documents = documents.map((document) => ({ ...document, RowState: STORED_ROW }));
    this.checkListPoints.set(points.map((point) => ({ ...withType(point), WorkDate: point.Date })));
  }

  empty() {
    this.offered.reset();
    this.checkListPoints.set([]);
    this.documents = [];
  }
}

const withType = (point: CheckPointRow): CheckPoint =>
  isNothing(point.ParameterTypeID) ? { ...point, ParameterTypeID: 0, ParameterType: 'General' } : point;

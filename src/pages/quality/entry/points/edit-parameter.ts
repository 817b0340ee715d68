/*
 * Lets the user answer one check point and hands the result back to the CheckListContent that the
 * screen was opened with. ngOnInit copies the point's answer, date, remarks and photos into local
 * state, and changes stay there until saveParameter passes them to content.answer. That call
 * updates the signals of the shared content, from which the list of points is drawn. Closing
 * without saving therefore leaves the point as it was.
 */
import { Component, computed, inject, input, OnInit, signal } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { NO_records_FOUND } from '../../../../constants/identifiers';
import { PLEASE_UPLOAD_ALL_IMAGES } from '../../../../constants/texts/common';
import { momentOf, today } from '../../../../core/dates';
import { loadable } from '../../../../core/loadable';
import { rowsUnless, table } from '../../../../core/reply';
import { screenScope } from '../../../../core/screen-scope';
import { DisapprovalRemark } from '../../../../services/check-list-records';
import { ISOService } from '../../../../services/iso-service';
import { FoldSection } from '../../../../shared/cards/fold-section';
import { Cells, InfoCells } from '../../../../shared/cards/info-cells';
import { LoadNotice } from '../../../../shared/cards/load-notice';
import { AnswerButtons } from '../../../../shared/check-lists/answer-buttons';
import { Answer, answerOf, flagsOf } from '../../../../shared/check-lists/answer-flags';
import { untypedControl } from '../../../../shared/fields/controls';
import { FilePicture } from '../../../../shared/files/file-picture';
import { PhotoRows } from '../../../../shared/files/photo-rows';
import { storedPath } from '../../../../shared/files/stored-file';
import { fillForm } from '../../../../shared/forms/entered';
import { FORM_PARTS } from '../../../../shared/forms/form-parts';
import { saveFlow } from '../../../../shared/forms/save-flow';
import { CheckListContent, CheckPoint } from '../check-list-content';
import { PointPhotos } from './point-photos';

/** One check point: its answer, remarks and photos, and what approvers have said against it. */
@Component({
  selector: 'page-EditParameter',
  imports: [FORM_PARTS, AnswerButtons, FilePicture, FoldSection, InfoCells, LoadNotice, PhotoRows],
  templateUrl: './edit-parameter.html',
  styles: `
    .pictures {
      display: grid;
      grid-template-columns: repeat(2, 100px);
      gap: 8px;
      --picture-height: 100px;
    }
    .pictures:not(:empty) {
      margin-top: 8px;
    }
  `,
})
export default class EditParameter implements OnInit {
  private readonly service = inject(ISOService);
  private readonly screen = screenScope('EditParameter');
  protected readonly flow = saveFlow(this.screen);

  readonly content = input.required<CheckListContent>();
  readonly Parameter = input.required<CheckPoint>();
  readonly StartDate = input.required<string>();

  /**
   * The work date is disabled because it follows from the answer: ngOnInit and changeOptionValue
   * set it, the user doesn't type it.
   */
  protected readonly editParameterFormGroup = new FormGroup({
    workDate: new FormControl<string | null>({ value: null, disabled: true }),
    remarks: untypedControl(),
  });
  private readonly option = signal<Answer | undefined>(undefined);
  protected readonly photos = new PointPhotos();
  protected readonly disapprovals = loadable({
    fetch: (checkListId: number, parameterId: number) =>
      this.service.getDisApproveRemarks(checkListId, parameterId),
    read: rowsUnless(NO_records_FOUND, table<DisapprovalRemark>),
    failureToast: false,
  });

  /** Empty while no answer is chosen. */
  protected readonly flags = computed(() => {
    const option = this.option();
    // The empty object matters on saving: spread over the point, it leaves the flags that the
    // point already had instead of clearing them.
    return option ? flagsOf(option, String) : {};
  });
  protected readonly heading = computed((): Cells => [
    { width: 12, text: this.Parameter().ParameterType, tone: 'strong' },
    { width: 12, text: this.Parameter().ParameterName },
  ]);
  /**
   * An address that is null or empty adds no picture, so a row with only DocumentPath2 has exactly
   * one.
   */
  protected readonly objections = computed(() =>
    this.disapprovals.rows().map((row) => ({
      cells: [
        { width: 12, icon: 'person', text: row.UserName, tone: 'strong' },
        { width: 12, icon: 'create', text: row.ApproverRemarks },
      ] satisfies Cells,
      // Their addresses name a host, which is not to be trusted.
      pictures: [row.DocumentPath1, row.DocumentPath2].flatMap((address) =>
        address ? [storedPath(address)] : [],
      ),
    })),
  );

  ngOnInit() {
    const point = this.Parameter();
    // Has to come before the form is filled, since the work date depends on the option. A YES
    // takes the point's WorkDate or else its Date; a point on NO starts with null even if it has a
    // Date.
    this.option.set(answerOf(point));
    fillForm(this.editParameterFormGroup, {
      workDate: (this.option() === 'IsYes' && (point.WorkDate || point.Date)) || null,
      remarks: point.Remarks ?? null,
    });
    this.photos.takeFrom(this.content().documents(), point);
    // Without the ID of a check list there is nothing to ask for, so no load is started.
    if (point.QualityCheckListID) void this.disapprovals.load(point.QualityCheckListID, point.ParameterID);
  }

  /**
   * Choosing YES dates the work today and replaces a date that was there before; any other answer
   * clears it. Going from YES to NO and back thus loses the former date.
   */
  protected changeOptionValue(option: Answer) {
    this.option.set(option);
    this.editParameterFormGroup.controls.workDate.setValue(option === 'IsYes' ? momentOf(today()) : null);
  }

  protected readonly saveParameter = this.flow.action(() => {
    this.flow.check(this.photos.allUploaded(), PLEASE_UPLOAD_ALL_IMAGES);
    const [content, point] = [this.content(), this.Parameter()];
    // The raw value is needed here, as the plain one would lack the disabled work date.
    const { workDate, remarks } = this.editParameterFormGroup.getRawValue();
    // The content finds the point by identity, so this must be the very object that was passed in;
    // a copy would match nothing and the answer would be lost. The third argument replaces the
    // whole list of documents, so it has to include the photos of the other points.
    content.answer(
      point,
      { WorkDate: workDate, Remarks: remarks, ...this.flags() },
      this.photos.mergedInto(content.documents(), point, this.screen.user().UserID),
    );
    this.flow.close();
  });
}

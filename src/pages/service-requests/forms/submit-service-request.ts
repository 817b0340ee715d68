/*
 * Shows the earlier repair reports of a request and gathers a new one from the form, the photos
 * and the duration worked out from the two times. On opening, the history is loaded for each
 * request, the status choices just for an open one. The stored photos go into the same list as the
 * new ones, so one model carries both. Submitting waits for the history, asks the user, builds the
 * model, checks and sends it; then come the pushes, the toast, the event for the lists and the
 * closing.
 */
import { Component, computed, inject, input, OnInit, signal } from '@angular/core';
import { FormGroup, Validators } from '@angular/forms';
import { LoadingDLSApprovals, PLEASE_UPLOAD_ALL_IMAGES } from '../../../constants/texts/common';
import {
  LOADING_SUBMIT_SERVICE_REQUEST_ALERT,
  SERVICE_REQUEST_REPORT_SUBMITTED,
  SUBMIT_SERVICE_REQUEST_REPORT_ALERT,
} from '../../../constants/texts/service-requests';
import { loadable } from '../../../core/loadable';
import { rowsIfAny, table } from '../../../core/reply';
import { screenScope } from '../../../core/screen-scope';
import {
  AssignedRequestRow,
  RepairHistoryRow,
  RepairReport,
  RepairStatusRow,
  ServiceRequestService,
  StoredPhotoRow,
} from '../../../services/service-request-service';
import { FoldSection } from '../../../shared/cards/fold-section';
import { phrase } from '../../../shared/cards/format';
import { InfoCells } from '../../../shared/cards/info-cells';
import { LoadNotice } from '../../../shared/cards/load-notice';
import { requiredControl, untypedControl } from '../../../shared/fields/controls';
import { hoursText, watchTimeRange } from '../../../shared/fields/time-range';
import { PhotoFile } from '../../../shared/files/photo-list';
import { PhotoRows } from '../../../shared/files/photo-rows';
import { FORM_PARTS } from '../../../shared/forms/form-parts';
import { saveFlow } from '../../../shared/forms/save-flow';
import { AFTER_REPORT, isOpen } from '../assigning';
import { ownHistoryCard, reportHeader } from '../request-cells';
import { createDocumentModel, requestPhotos, UploadType } from './request-photos';
import { atProject, subjectOf, telling } from './telling';

/** A mechanic reads the earlier reports of a request and, while it is open, reports his own work. */
@Component({
  selector: 'page-SubmitServiceRequest',
  imports: [FORM_PARTS, FoldSection, InfoCells, LoadNotice, PhotoRows],
  templateUrl: './submit-service-request.html',
  styles: `
    [fixed] {
      max-height: 30vh;
      padding: 10px 16px;
      overflow-y: auto;
    }
  `,
})
export default class SubmitServiceRequest implements OnInit {
  private readonly service = inject(ServiceRequestService);
  private readonly screen = screenScope('SubmitServiceRequest');
  private readonly telling = telling(this.screen);
  protected readonly flow = saveFlow(this.screen);

  readonly Request = input.required<AssignedRequestRow>();

  protected readonly minutes = [0, 5, 10, 20, 30, 40, 50, 55];
  protected readonly images = requestPhotos('Uploading...');
  /**
   * The length of the repair as text, set by the watcher in the constructor. Null means that the
   * two times give no duration, and the submit check then refuses the report.
   */
  protected readonly repairDuration = signal<string | null>(null);
  /**
   * The duration is no control of this group, so a valid form alone does not prove that there is
   * one. Remarks have no validator and may stay empty.
   */
  protected readonly form = new FormGroup({
    status: requiredControl<RepairStatusRow>(),
    startTime: untypedControl(Validators.required),
    endTime: untypedControl(Validators.required),
    repairDate: untypedControl(Validators.required),
    remarks: untypedControl(),
  });

  protected readonly repairStatusTypes = loadable({
    fetch: () => this.service.getRepairStatusTypes(),
    // The value of a choice is the whole row, not its ID: the report sends `ID`, while the push
    // names `RepairType`.
    read: (reply) => rowsIfAny<RepairStatusRow>(reply).map((row) => ({ label: row.RepairType, value: row })),
  });
  /** Whatever the server answers without the tables is an empty history. */
  protected readonly history = loadable({
    // `Request` is a required input and has no value while the fields are set up; it may be read
    // here because the fetch first runs from `ngOnInit`.
    fetch: () => this.service.getServiceRequestRepairHistory(this.Request().ID1),
    // Each table falls back to an empty array by itself, so a reply with reports but without
    // `Table1` still shows its reports.
    read: (reply: unknown) => ({
      reports: table<RepairHistoryRow>(reply) ?? [],
      photos: table<StoredPhotoRow>(reply, 'Table1') ?? [],
    }),
    // The photos of the earlier reports are posted again with the new one.
    arrived: (history) =>
      this.images.load(history?.photos ?? [], ({ FileName, fileType, FilePath }) => ({
        FileName,
        FileContentType: fileType,
        FilePath,
      })),
    overlay: LoadingDLSApprovals,
    failureToast: false,
  });

  protected readonly header = computed(() => reportHeader(this.Request()));
  /**
   * Empty until a history has arrived, so the template can go through it at any time.
   */
  protected readonly repairHistory = computed(() => this.history.value()?.reports.map(ownHistoryCard) ?? []);
  protected readonly isOpen = computed(() => isOpen(this.Request()));
  protected readonly storedName = ({ FileName }: PhotoFile) => FileName;

  constructor() {
    // A change that leaves no valid range comes in as undefined and clears the old text; otherwise
    // a stale duration could pass the check in `submit`.
    watchTimeRange(this.form.controls.startTime, this.form.controls.endTime, (minutes) =>
      this.repairDuration.set(minutes === undefined ? null : hoursText(minutes)),
    );
  }

  ngOnInit() {
    // The status choices serve the new report alone, which just an open request takes. The history
    // is needed in both cases.
    if (this.isOpen()) void this.repairStatusTypes.load();
    void this.history.load();
  }

  protected readonly submit = this.flow.action(async () => {
    // The arrival of the history fills `images` with the stored photos. A model built before that
    // would be sent without them.
    await this.flow.need(this.history);
    await this.flow.ask('', SUBMIT_SERVICE_REQUEST_REPORT_ALERT);
    const report = this.createModel();
    // Tested besides the form because the duration lives in its own signal; null and an empty text
    // both fail here.
    this.flow.check(this.form.valid && report.RepairDuration, 'Please fill necessary details first');
    this.flow.check(report.StartTime !== report.EndTime, 'Start time and End time cannot be same !!');
    // Nothing is awaited between building the model and this check, so both see the photos in the
    // same state.
    this.flow.check(this.images.allUploaded(), PLEASE_UPLOAD_ALL_IMAGES);
    // Everything below tells others of a stored report, so it has to stay behind this await: if
    // sending rejects, no push, toast or event follows.
    await this.flow.send(LOADING_SUBMIT_SERVICE_REQUEST_ALERT, () =>
      this.service.insertServiceRequestRepairHistory(report),
    );

    const { ProjectID, ProjectName, ProductName, ServiceTypeID } = this.Request();
    const subject = subjectOf(ProductName, ServiceTypeID);
    // Read from the form once more, since the report holds the ID of the status and not its name.
    const status = this.form.value.status?.RepairType;
    // The assigners are handed over as a promise, so fetching them delays neither the toast nor
    // the closing.
    this.telling.tell(this.telling.assigners(ProjectID), {
      heading: 'Action on your Service Request',
      deed: phrase`has attended Service Request ${atProject(ProjectName)} for ${subject}. Status - ${status}`,
    });
    this.screen.toast(SERVICE_REQUEST_REPORT_SUBMITTED);
    // The list of assigned requests listens for this event and fetches its rows again.
    this.screen.publish(AFTER_REPORT);
    this.flow.close();
  });

  /**
   * Runs before the checks and so has to cope with a half-filled form: a missing status becomes
   * null. The signed-in user is both the operator and the one who acted, and empty remarks are
   * sent as null.
   */
  private createModel(): RepairReport {
    const { ID1, ProjectID, ServiceTypeID, AssignedDate = null } = this.Request();
    const { status, startTime, endTime, repairDate, remarks } = this.form.getRawValue();
    const { UserID } = this.screen.user();
    return {
      ServiceRequestID: ID1,
      OperatorID: UserID,
      ProjectID,
      RepairStatus: status?.ID ?? null,
      StartTime: startTime,
      EndTime: endTime,
      RepairDate: repairDate,
      RepairDuration: this.repairDuration(),
      ServiceTypeID,
      ActionedBy: UserID,
      Remarks: remarks || null,
      RequestDate: AssignedDate,
      documentDetails: createDocumentModel(this.images, {
        requestId: ID1,
        uploadType: UploadType.report,
        userId: UserID,
      }),
    };
  }
}

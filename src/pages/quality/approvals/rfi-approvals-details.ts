/*
 * Shows one pending check list to its approver and sends his decision to the server. The load
 * turns each row into a ReviewedPoint, which holds his answer, remarks and photos until he
 * decides. approve and disapproveRFI first check these points by different rules, then build the
 * posted details from them and pass the request to send. That method keeps the entries while the
 * request is under way and drops them once it has succeeded; only then does finish tell the user
 * and close the screen.
 */
import { Component, computed, inject, Injector, input, OnInit, runInInjectionContext } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { APPORVAL_STATUSID } from '../../../constants/identifiers';
import { ERROR_MESSAGE, PLEASE_UPLOAD_ALL_IMAGES } from '../../../constants/texts/common';
import {
  APPROVING_RFI,
  DISAPPROVEDQC,
  DISAPPROVINGQC,
  LoadingQCApprovals,
  MARK_ALL_POINTS_YES,
  RFI_APPROVED_SUCCESSFULLY,
  SAVING_QC,
} from '../../../constants/texts/quality';
import { loadable } from '../../../core/loadable';
import { dataSet, table } from '../../../core/reply';
import { fingerprint } from '../../../core/rows';
import { screenScope } from '../../../core/screen-scope';
import { CheckPointRow, PendingCheckList } from '../../../services/check-list-records';
import { ISOService } from '../../../services/iso-service';
import { namesNoPeople } from '../../../shared/approvals/next-approver';
import { mustStillWait } from '../../../shared/approvals/still-waits';
import { Tried } from '../../../shared/approvals/tried';
import { CardList } from '../../../shared/cards/card-list';
import { RowOf } from '../../../shared/cards/row-of';
import { dateText, phrase } from '../../../shared/cards/format';
import { Cells, InfoCells } from '../../../shared/cards/info-cells';
import { AnswerButtons } from '../../../shared/check-lists/answer-buttons';
import { TextField } from '../../../shared/fields/text-field';
import { FilePicture } from '../../../shared/files/file-picture';
import { SingleAttachment } from '../../../shared/files/single-attachment';
import { saveFlow } from '../../../shared/forms/save-flow';
import { StandingWords } from '../../../shared/forms/standing-words';
import { ScreenFrame } from '../../../shared/frames/screen-frame';
import { AppIcon } from '../../../shared/icons/app-icon';
import { createDisapproverModel, ReviewedPoint } from './reviewed-point';

/**
 * Lives at module level, so the entries outlast the screen: send puts the points in before the
 * request, and reviewed looks them up when the check list is loaded again.
 */
const triedPoints = new Tried<ReviewedPoint[]>();

/** Where an approver passes a check list, or sends it back with the points that he refuses. */
@Component({
  selector: 'velmora-RFIApprovalsDetails',
  imports: [
    AnswerButtons,
    AppIcon,
    CardList,
    FilePicture,
    InfoCells,
    IonButton,
    RowOf,
    ScreenFrame,
    SingleAttachment,
    StandingWords,
    TextField,
  ],
  templateUrl: './rfi-approvals-details.html',
  styles: `
    .review {
      display: grid;
      gap: 10px;
      margin-top: 10px;
    }
    .slots {
      display: grid;
      grid-template-columns: 1fr 1fr;
      gap: 8px;
    }
    p {
      margin: 0;
      font-size: 0.875rem;
    }
    .label {
      color: var(--ink-soft);
    }
  `,
})
export default class RFIApprovalsDetails implements OnInit {
  /**
   * Kept for reviewed, which creates points when a reply arrives. By then the injection context of
   * the constructor is gone.
   */
  private readonly injector = inject(Injector);
  private readonly service = inject(ISOService);
  private readonly screen = screenScope('RFIApprovalsDetails');
  protected readonly flow = saveFlow(this.screen);

  readonly approval = input.required<PendingCheckList>();

  private readonly checkList = loadable({
    fetch: (checkListId: number) => this.service.getQualityCheckListByID(checkListId),
    // The optional call leaves the points undefined when the reply has no Table1. That differs
    // from an empty table, which gives an empty array and no toast.
    read: (reply) =>
      dataSet(reply) && {
        points: table<CheckPointRow>(reply, 'Table1')?.map((row) => this.reviewed(row)),
      },
    // One that comes without its table of points can be decided on, but the approver hears of it.
    arrived: (checkList?: { points?: ReviewedPoint[] }) => {
      if (checkList && !checkList.points) this.screen.toast(ERROR_MESSAGE);
    },
    overlay: LoadingQCApprovals,
  });
  protected readonly rfiItems = this.checkList.part(({ points }) => points);

  /**
   * A check list marked NonMandatory may be decided by whoever opens it. Otherwise
   * PendingApprovalFor must equal the user's name exactly, upper and lower case included.
   */
  protected readonly mayDecide = computed(() => {
    const { PendingApprovalFor, Mandatory } = this.approval();
    return PendingApprovalFor === this.screen.user().UserName || Mandatory === 'NonMandatory';
  });
  /**
   * The entry for Coverage is false instead of a cell when the value is null or undefined; an
   * empty text still gives a cell.
   */
  protected readonly header = computed((): Cells => {
    const row = this.approval();
    return [
      { icon: 'barcode', text: row.QualityCheckListCode, tone: 'strong' },
      { icon: 'calendar', text: dateText(row.CreatedDate) },
      { icon: 'construct', text: row.ActivityName },
      { icon: 'business', text: row.SectionName },
      { icon: 'list', text: row.FloorName },
      { icon: 'location', text: row.PartName },
      { icon: 'clipboard', text: row.DrawingNumber },
      { icon: 'cube', text: row.Element },
      row.Coverage != null && { icon: 'map', text: row.Coverage },
      { icon: 'person', text: row.CreatedBy },
    ];
  });

  ngOnInit() {
    // A required input has no value yet while the fields are initialised, so the load can't start
    // before this hook.
    void this.checkList.load(this.approval().ID);
  }

  protected readonly card = ({ row }: ReviewedPoint): Cells => [
    { width: 12, text: row.ParameterName, tone: 'strong' },
    { width: 8, text: row.ParameterType },
    { width: 4, text: dateText(row.Date) },
  ];

  protected readonly approve = this.flow.action(async () => {
    const { ID, ProjectID, EntityID, ActivityID } = this.approval();
    const { UserID } = this.screen.user();
    // The points must be there before the next check: an empty list contains no NO and would pass
    // it.
    await this.flow.need(this.rfiItems);
    // The answer chosen on this screen goes before the stored one, so a point that came as NO and
    // was switched to YES passes. Unanswered points don't hold the approval back.
    this.flow.check(!this.rfiItems.rows().some((point) => point.isNo()), MARK_ALL_POINTS_YES, '.refused');
    // The choice is used twice: its UserID goes into the request, and the same person is notified
    // afterwards.
    const next = await this.flow.chooseApprover({
      choosing: SAVING_QC,
      approvers: () => this.service.getNextApprover(ProjectID, EntityID, UserID, ActivityID),
      nobody: namesNoPeople,
      onlyNobody: 'nobody comes next',
    });
    // Built before send starts to wait, so the request carries the answers and the time of this
    // moment.
    const record = { CheckListDetails: this.createDetailsModel() };
    const approve = () =>
      this.service.changeApprovalForQualityCheckList(
        ID,
        ProjectID,
        EntityID,
        APPORVAL_STATUSID,
        null,
        UserID,
        next.UserID,
        ActivityID,
        record,
      );
    // Awaited before the rest, because a rejected request ends the action here: nobody is notified
    // and the screen stays open with its entries.
    await this.send(APPROVING_RFI, approve);
    this.flow.notify(
      next,
      'has approved Quality Checklist. Quality Checklist is waiting for your approval',
      'New Quality Checklist Approval',
    );
    this.finish(RFI_APPROVED_SUCCESSFULLY);
  });

  /**
   * Sending back takes at least one NO, remarks on every NO, and no photo of a NO that is picked
   * but not uploaded. Photos themselves are optional, as an empty slot passes. With point A on YES
   * and point B on NO without remarks, the first check passes and the second one names B.
   */
  protected readonly disapproveRFI = this.flow.action(async () => {
    const { ProgramRowID, EntityID } = this.approval();
    await this.flow.need(this.rfiItems);
    const points = this.rfiItems.rows();
    const unexplained = points.find((point) => point.lacksRemarks());
    this.flow.check(
      points.some((point) => point.isNo()),
      'Please update Disapporval Points',
    );
    // The text is put together before the check runs, even when no point lacks remarks, hence the
    // optional chaining.
    this.flow.check(
      !unexplained,
      phrase`Please add Disapporval Remarks for ${unexplained?.row.ParameterName}`,
      '.unexplained',
    );
    this.flow.check(!points.some((point) => point.lacksUpload()), PLEASE_UPLOAD_ALL_IMAGES);
    const record = createDisapproverModel(this.createDetailsModel());
    // Unlike the approval, this request names the transaction by ProgramRowID and not by ID.
    const disapprove = () =>
      this.service.disApproveTransaction(ProgramRowID, EntityID, null, this.screen.user().UserID, record);
    await this.send(DISAPPROVINGQC, disapprove);
    this.finish(DISAPPROVEDQC);
  });

  /** As the approver has last tried to send it, unless the point has been corrected since. */
  private reviewed(row: CheckPointRow) {
    // A kept point is taken up again only if its row still has the same fingerprint. A row that
    // has changed gets a new ReviewedPoint, without the former answer, remarks and photos.
    const isSame = (point: ReviewedPoint) => fingerprint(point.row) === fingerprint(row);
    return (
      triedPoints.get(this.screen, this.approval())?.find(isSame) ??
      runInInjectionContext(this.injector, () => new ReviewedPoint(row))
    );
  }

  private createDetailsModel() {
    // Taken once, so all points of a decision get the same moment. Every point is posted, not only
    // the refused ones.
    const now = new Date().toISOString();
    return this.rfiItems.rows().map((point) => point.posted(now, this.screen.user().UserID));
  }

  /** What was entered is kept until the server has taken it. */
  private async send(waiting: string, decide: () => Promise<unknown>) {
    // Keeping comes before the first await, so a failure in either of the next two steps leaves
    // the entries for another try. The line that forgets them is reached only when both have
    // passed.
    triedPoints.keep(this.screen, this.approval(), this.rfiItems.rows());
    await mustStillWait(this.screen, this.checkList);
    await this.flow.send(waiting, decide, { once: true });
    triedPoints.forget(this.screen, this.approval());
  }

  private finish(toast: string) {
    this.screen.toast(toast);
    // RFIApprovals names the same topic as its refreshTopic, so the two texts must stay equal.
    this.screen.publish('RFIApprovalsLoaded');
    this.flow.close();
  }
}

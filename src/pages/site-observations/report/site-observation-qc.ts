/*
 * Shows the quality observations between two days, optionally for one project, in pages with their
 * photos. The form's values go to the report load, and its arrival starts a second load that
 * fetches the photos for the rows found. Paging happens on the client: the rows feed a computed
 * page that follows the page signal, so turning a page sends no request. Cards pick their photos
 * out of the one photo load by observation number.
 */
import { Component, computed, ElementRef, inject, signal, viewChild } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { IonButton } from '@ionic/angular/ion-button';
import { CloserType_Report } from '../../../constants/identifiers';
import { DATA_NOT_FOUND } from '../../../constants/texts/common';
import { loadable } from '../../../core/loadable';
import { dataSet, rowsUnless, sameId, table } from '../../../core/reply';
import { screenScope } from '../../../core/screen-scope';
import { ISOService } from '../../../services/iso-service';
import { QUALITY, ReportPhotoRow, SiteObservationQCReportRow } from '../../../services/site-records';
import { CardList } from '../../../shared/cards/card-list';
import { RowOf } from '../../../shared/cards/row-of';
import { dateText } from '../../../shared/cards/format';
import { Cells, detailLine } from '../../../shared/cards/info-cells';
import { LoadNotice } from '../../../shared/cards/load-notice';
import { textControl } from '../../../shared/fields/controls';
import { DateField } from '../../../shared/fields/date-field';
import { FilePicture } from '../../../shared/files/file-picture';
import { clearOnChange } from '../../../shared/forms/entered';
import { ScreenFrame } from '../../../shared/frames/screen-frame';
import { ProjectChoice, projectsOfPage } from '../../../shared/projects/project-choice';
import { ProjectSelect } from '../../../shared/projects/project-select';
import { pageOf, reportDay } from './report-rules';

/** The quality observations of a stretch of days, eight to a page, each with its photos. */
@Component({
  selector: 'site-observation-qc',
  imports: [
    CardList,
    DateField,
    FilePicture,
    IonButton,
    LoadNotice,
    ProjectSelect,
    ReactiveFormsModule,
    RowOf,
    ScreenFrame,
  ],
  templateUrl: './site-observation-qc.html',
  styles: `
    .part {
      display: grid;
      gap: 8px;
    }
    .foot-buttons {
      align-items: center;
    }
    .foot-buttons span {
      padding-inline: 4px;
      font-weight: 600;
    }
  `,
})
export default class SiteObservationQcComponent {
  private readonly isoService = inject(ISOService);
  protected readonly screen = screenScope('SiteObservationQcComponent');
  private readonly results = viewChild.required<ElementRef<HTMLElement>>('results');

  protected readonly minDate = '2016-06-12';
  protected readonly siteObservationGroup = new FormGroup({
    fromDate: textControl(Validators.required),
    toDate: textControl(Validators.required),
    projectID: new FormControl<number | null>(null),
  });
  protected readonly project = new ProjectChoice({
    source: projectsOfPage('RptSiteObservationQC.aspx', CloserType_Report),
    control: this.siteObservationGroup.controls.projectID,
  });

  protected readonly report = loadable({
    // The form's days are rewritten just before the request: "2024-03-05" leaves as "2024-3-5".
    fetch: (from: string, to: string, projectId: number | null) =>
      this.isoService.getSiteObservationQuality(reportDay(from), reportDay(to), projectId, QUALITY),
    // Three outcomes: the server's notice of no data, a reply that is no data set and passes on as
    // a falsy value, or the rows. A data set without a table counts as an empty report.
    read: (reply) =>
      reply === DATA_NOT_FOUND
        ? 'nothing there'
        : dataSet(reply) && { rows: table<SiteObservationQCReportRow>(reply) ?? [] },
    // Rows 3, 7 and 12 ask for the photos of "3,7,12" in one request covering every page. With no
    // rows the joined text is empty and no request is made. The photo loadable is declared further
    // down, which works because this callback runs only after construction.
    arrived: (found?: { rows: SiteObservationQCReportRow[] }) => {
      const ids = found?.rows.map(({ ID }) => ID).join(',');
      if (ids) void this.siteObservationDocument.load(ids);
    },
    nothing: DATA_NOT_FOUND,
  });
  /**
   * After a failed load the list is empty, whatever value the loadable may still hold.
   */
  private readonly siteObservationList = computed(() =>
    this.report.state() === 'failed' ? [] : (this.report.value()?.rows ?? []),
  );
  protected readonly siteObservationDocument = loadable({
    fetch: (ids: string) => this.isoService.GetSiteObservationQCReportDocumentForQuality(ids),
    read: rowsUnless(DATA_NOT_FOUND, table<ReportPhotoRow>),
    failureToast: false,
  });
  private readonly cp = signal(1);
  /**
   * The signal holds the page wished for, and pageOf lowers it to the last one there is: a wish
   * for page 3 of 10 rows shows page 2.
   */
  protected readonly page = computed(() => pageOf(this.siteObservationList(), this.cp()));

  protected readonly card = (row: SiteObservationQCReportRow): Cells => [
    { width: 12, icon: 'cube', text: row.ProjectName, tone: 'strong' },
    { label: 'Date', text: dateText(row.AuditDate) },
    { label: 'Update', text: dateText(row.LastModifiedDate) },
    { label: 'Activity :', text: row.ActivityName },
    { label: 'Area :', text: row.SectionName },
    { label: 'Floor :', text: row.FloorName },
    { label: 'Observation Type :', text: row.ObservationType },
    detailLine('Observation :', row.Observation),
    detailLine('Responsible Person :', row.ResponsiblePerson),
    { label: 'Status :', text: row.Status },
    { label: 'Created By :', text: row.CreatedBy },
  ];

  constructor() {
    clearOnChange(this.siteObservationGroup, this.report);
  }

  protected photosOf({ ID }: SiteObservationQCReportRow) {
    // The load holds the photos of the whole report, so each card filters out its own. The
    // optional access tolerates an empty entry.
    return this.siteObservationDocument.rows().filter((photo) => sameId(photo?.SiteObservationID, ID));
  }

  protected showSiteObservationReport() {
    const { fromDate, toDate, projectID } = this.siteObservationGroup.getRawValue();
    void this.report.load(fromDate, toDate, projectID);
  }

  protected turn(pages: number) {
    // Counts from the page shown, not from the signal, which may lie beyond the end: with 5 wished
    // for and 2 shown, one step back gives 1. The limit works only upwards, so the caller must not
    // turn back from page 1.
    this.cp.set(this.page().number + pages);
    // Brings the start of the results back into view, since the buttons may leave the reader far
    // down the old page.
    this.results().nativeElement.scrollIntoView();
  }
}

/*
 * Lists the policy documents for the signed-in employee and hands a chosen one to the download
 * service. The rows are loaded once on init; the path and file name of a row then come back
 * through routeToPolicyDetail, which prepares the path and starts the download.
 */
import { Component, inject, OnInit } from '@angular/core';
import { MIMETypes } from '../../../constants/identifiers';
import { HRMS_DOWNLOAD_ENDPOINT } from '../../../constants/settings';
import { loadable } from '../../../core/loadable';
import { rowsIfAny } from '../../../core/reply';
import { screenScope } from '../../../core/screen-scope';
import { CommonService } from '../../../services/common-service';
import { LoadNotice } from '../../../shared/cards/load-notice';
import { Downloads } from '../../../shared/files/downloads';
import { ScreenFrame } from '../../../shared/frames/screen-frame';
import { AppIcon } from '../../../shared/icons/app-icon';

interface HRPolicyRow {
  DocumentName: string;
  /**
   * May be null, so whoever uses it has to provide for a policy without a path.
   */
  DocumentPath: string | null;
  FileName: string;
}

/** The company's policies for its employees; a tap downloads one and opens it. */
@Component({
  selector: 'page-HRPolicy',
  imports: [AppIcon, LoadNotice, ScreenFrame],
  templateUrl: './hr-policy.html',
  styleUrl: './hr-policy.css',
})
export default class HRPolicy implements OnInit {
  private readonly commonService = inject(CommonService);
  private readonly downloads = inject(Downloads);
  private readonly screen = screenScope('HRPolicy');

  /**
   * The employee is read when the fetch runs, so the request goes out for whoever is the user
   * then.
   */
  protected readonly policyData = loadable({
    fetch: () => this.commonService.getHRPolicyData(this.screen.user().EmployeeID!),
    read: rowsIfAny<HRPolicyRow>,
    failureToast: false,
  });

  ngOnInit() {
    void this.policyData.load();
  }

  /** The server keeps every policy as a PDF, whatever its name says, and may write a "~" anywhere in its path. */
  protected routeToPolicyDetail(documentPath: string | null, fileName: string) {
    // Given a string, replace removes just the first match: "~/Docs/Leave.pdf" becomes
    // "/Docs/Leave.pdf". A null path is passed on as an empty one.
    void this.downloads.downloadAndOpen(
      { filePath: documentPath?.replace('~', '') ?? '', fileName },
      {
        base: HRMS_DOWNLOAD_ENDPOINT,
        mediaType: MIMETypes.pdf,
        unopened: (failure) => failure.message,
      },
    );
  }
}

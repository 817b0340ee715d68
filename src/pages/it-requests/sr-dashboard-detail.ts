/*
 * Shows one service request, its closure and the files of both, without any control that changes
 * them. The request arrives as an input, and the cells are computed from it. The two file holders
 * are filled once, when the component starts.
 */
import { Component, computed, input, OnInit } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { screenScope } from '../../core/screen-scope';
import { withoutPlaceholders } from '../../services/it-service-request-service';
import { InfoCells } from '../../shared/cards/info-cells';
import { ScreenFrame } from '../../shared/frames/screen-frame';
import { closureLines, requestWithStatus } from './request-cells';
import { requestAttachment, RequestFile, storedAs } from './request-file';

/** One request with its closure, only to be read. No screen opens it at present. */
@Component({
  selector: 'page-SRDashboardDetail',
  imports: [InfoCells, IonButton, RequestFile, ScreenFrame],
  template: `
    <screen-frame title=" Service Request Details ">
      <div class="card form-fields">
        <info-cells [cells]="details()" />
        <request-file [of]="attachment" />
        <info-cells [cells]="closure()" />
        <request-file label="Closure File Name" [of]="closureFile" />
      </div>
      <div footer class="foot-buttons">
        <ion-button expand="block" (click)="screen.closeSelf()"> Back </ion-button>
      </div>
    </screen-frame>
  `,
})
export default class SRDashboardDetail implements OnInit {
  protected readonly screen = screenScope('SRDashboardDetail');

  /**
   * The transform runs before anything below reads the row, so cells and files work from the same
   * converted value.
   */
  readonly ServiceRequest = input.required({ transform: withoutPlaceholders });

  protected readonly details = computed(() => requestWithStatus(this.ServiceRequest()));
  protected readonly closure = computed(() => closureLines(this.ServiceRequest()));
  protected readonly attachment = requestAttachment();
  protected readonly closureFile = requestAttachment();

  /**
   * A required input cannot be read in the constructor or in a field's initializer, so the files
   * wait for this hook. It runs once: a later change of the input would renew the cells but not
   * the files.
   */
  ngOnInit() {
    const { Attachment, ClosureAttachment } = this.ServiceRequest();
    // The value is passed a second time as the name, so it is shown with its folders: 'a/b.pdf'
    // stays 'a/b.pdf', where the default would show 'b.pdf'.
    if (Attachment != null) this.attachment.set(storedAs(Attachment, Attachment));
    if (ClosureAttachment != null) this.closureFile.set(storedAs(ClosureAttachment, ClosureAttachment));
  }
}

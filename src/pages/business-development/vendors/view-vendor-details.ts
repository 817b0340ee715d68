/*
 * Loads the full record of the vendor whose list row was passed in, and keeps it in one loadable
 * from which the documents are derived.
 */
import { Component, input, OnInit } from '@angular/core';
import { isDeleted } from '../../../core/row-state';
import { screenScope } from '../../../core/screen-scope';
import { VendorListRow } from '../../../services/vendor-directory-service';
import { LoadNotice } from '../../../shared/cards/load-notice';
import { FilePicture } from '../../../shared/files/file-picture';
import { ScreenFrame } from '../../../shared/frames/screen-frame';
import { ContactLink } from '../../../shared/people/contact-link';
import { storedVendor } from './stored-vendor';

/** One vendor, to be read, called or written to. */
@Component({
  selector: 'page-ViewVendorDetails',
  imports: [ContactLink, FilePicture, LoadNotice, ScreenFrame],
  templateUrl: './view-vendor-details.html',
  styleUrl: './view-vendor-details.css',
})
export default class ViewVendorDetails implements OnInit {
  protected readonly screen = screenScope('ViewVendorDetails');

  readonly VendorDetails = input.required<VendorListRow>();

  protected readonly stored = storedVendor();
  /**
   * Documents marked as deleted are left out. When the reply has no Table2 the result is
   * undefined, not an empty list.
   */
  protected readonly documents = this.stored.part(({ Table2 }) => Table2?.filter((row) => !isDeleted(row)));

  /**
   * A required input throws when read before Angular has set it, so the load starts here and not
   * in the constructor.
   */
  ngOnInit() {
    void this.stored.load(this.VendorDetails().ID);
  }
}

/*
 * Builds the loadable with which the vendor form and the vendor details screen both fetch a vendor
 * by ID.
 */
import { inject } from '@angular/core';
import { VENDOR_DIRECTORY } from '../../../constants/texts/business-development';
import { loadable } from '../../../core/loadable';
import { Id } from '../../../core/records';
import { dataSet, wordsOf } from '../../../core/reply';
import { VendorDetailSet, VendorDirectoryService } from '../../../services/vendor-directory-service';

/** The load of one vendor with its categories and documents. */
export function storedVendor(arrived?: (tables: Partial<VendorDetailSet>) => void) {
  // inject() works only in an injection context, so call storedVendor from a field initializer or
  // a constructor.
  const service = inject(VendorDirectoryService);
  return loadable({
    fetch: (id: Id) => service.getVendorByID(id),
    read: dataSet<VendorDetailSet>,
    overlay: VENDOR_DIRECTORY.LOADING_VENDOR_DETAILS,
    failureToast: wordsOf,
    // Undefined tables become an empty object, so a callback can destructure them without a check.
    arrived: (tables = {}) => arrived?.(tables),
  });
}

import { computed, inject } from '@angular/core';
import { Permissions } from '../../../core/permissions';
import { HomeTile } from '../../../shared/homes/tile-grid';

/** The tiles that the user sees: those of a server page only while it is among his pages. */
export function listedTiles(tiles: (HomeTile & { page?: string })[]) {
  const permissions = inject(Permissions);
  return computed(() => tiles.filter(({ page }) => !page || permissions.checkPageListed(`${page}.aspx`)));
}

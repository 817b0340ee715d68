/*
 * Fetches the lists from which a slip row takes its labour type, location, activity and unit, and
 * finds a chosen record in them by its id. The lists are independent of one another, and load()
 * asks for them all at once.
 */
import { inject } from '@angular/core';
import { loadable } from '../../../core/loadable';
import { Id } from '../../../core/records';
import { tableIfAny } from '../../../core/reply';
import { withId } from '../../../core/rows';
import { DepartmentalLabourService } from '../../../services/departmental-labour-service';
import {
  ItemCategoryRow,
  LabourCategoryRow,
  LabourLocationRow,
  LabourUnitRow,
} from '../../../services/labour-slip-records';

/** What a row can name. */
export class RowLookUps {
  /**
   * inject() needs an injection context, so the object has to be created in one, as RowEditor does
   * in a field initialiser.
   */
  private readonly service = inject(DepartmentalLabourService);

  readonly labourTypes = loadable({
    fetch: () => this.service.getLabourCategoryType(),
    read: tableIfAny<LabourCategoryRow>,
  });
  readonly locations = loadable({
    fetch: (projectId: Id) => this.service.getLocationForLabourSlipDetails(projectId),
    read: tableIfAny<LabourLocationRow>,
  });
  readonly activityCategories = loadable({
    fetch: () => this.service.getActivityCategoriesForLabourSlipDetails(),
    read: tableIfAny<ItemCategoryRow>,
  });
  readonly UOMS = loadable({
    fetch: () => this.service.getUOMForLabourSlipDetails(),
    // The units are read from the table named Table1 of the reply.
    read: (reply) => tableIfAny<LabourUnitRow>(reply, 'Table1'),
  });

  /**
   * Of the four, the locations alone depend on the project.
   */
  load(projectId: Id): Promise<unknown> {
    return Promise.all([
      this.labourTypes.load(),
      this.locations.load(projectId),
      this.activityCategories.load(),
      this.UOMS.load(),
    ]);
  }
}

/** The chosen record. A row keeps its own where the lists no longer offer it. */
export const chosenOf = <Row extends { ID: number | null }>(
  offered: Row[],
  id: unknown,
  own: Row | undefined,
) => withId(offered, id) ?? own;

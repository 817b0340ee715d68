import { inject, Injectable } from '@angular/core';
import { Path, path } from '../core/path';
import { Id } from '../core/records';
import { ServerClient } from '../core/server-client';
import { OperatorLogModel } from './log-book-records';

/** The category type that the server's machines are listed under. */
export const MACHINE_CATEGORIES = 2;

/** The operators' log books and what they name. No call fails: the error comes in place of the reply. */
@Injectable({ providedIn: 'root' })
export class PlantMachineryService {
  private readonly server = inject(ServerClient);

  getOperatorLogBooks(projectId: Id, userId: Id) {
    return this.get(path`PlantMachinery/GetOperatorLogBook/${projectId}/${userId}`);
  }

  /** A creator or a category of 0 stands for all. */
  getFilteredOperatorLogBooks(projectId: Id, creatorUserId: Id, categoryId: Id) {
    return this.get(
      path`PlantMachinery/GetFilteredOperatorLogBook/${projectId}/${creatorUserId}/${categoryId}`,
    );
  }

  getOperatorLogBookByID(logBookId: Id) {
    return this.get(path`PlantMachinery/GetOperatorLogBookByID/${logBookId}`);
  }

  GetEquipmentByCategoryID(categoryId: Id, projectId: Id, date: string) {
    return this.get(path`PlantMachinery/GetEquipmentByCategoryID/${categoryId}/${projectId}/${date}`);
  }

  getEquipmentCategory(categoryType: number) {
    return this.get(path`PlantMachinery/GetEquipmentCategory/${categoryType}`);
  }

  getOperators() {
    return this.get(path`PlantMachinery/GetOperatorsForOperatorLog/`);
  }

  getReadingforEquipment(equipmentId: Id) {
    return this.get(path`PlantMachinery/GetReadingByEquipmentID/${equipmentId}`);
  }

  getReadingforEquipmentByDate(equipmentId: Id, date: string) {
    return this.get(path`PlantMachinery/GetReadingByEquipmentIDforLogBook/${equipmentId}/${date}`);
  }

  getUnitMeasurements(companyId: Id) {
    return this.get(path`PlantMachinery/GetUnitMeasurementsForMobileApp/${companyId}`);
  }

  getProjectsForWorkDescription(equipmentId: Id) {
    return this.get(path`PlantMachinery/GetProjectsForWorkDescription/${equipmentId}`);
  }

  getEquipmentWorkDescriptionByCategoryID(categoryId: Id) {
    return this.get(path`PlantMachinery/GetEquipmentWorkDescriptionByCategoryID/${categoryId}`);
  }

  /** Answers the log book's identifier, or a message. */
  insertOperatorLogBook(model: OperatorLogModel) {
    return this.server.post('wholeError', path`PlantMachinery/InsertOperatorLogBook/`, model);
  }

  updateOperatorLogBook(model: OperatorLogModel) {
    return this.server.post('wholeError', path`PlantMachinery/UpdateOperatorLogBook/`, model);
  }

  getRMMasterForMobileApp() {
    return this.get(path`PlantMachinery/GetRMMasterForMobileApp`);
  }

  getBreakdownMaintanceByCategoryID(breakdownType: string, categoryId: Id) {
    return this.get(path`PlantMachinery/GetBreakdownMaintanceByCategoryID/${breakdownType}/${categoryId}`);
  }

  getEquipmentSubPartByEquipmentID(equipmentId: Id) {
    return this.get(path`PlantMachinery/GetEquipmentSubPartByEquipmentID/${equipmentId}`);
  }

  /** Answers the empty text where the equipment has no log book on that day, else a message. */
  duplicateOperatorLogBook(equipmentId: Id, date: string) {
    return this.get(path`PlantMachinery/CheckDuplicateLogBook/${equipmentId}/${date}`);
  }

  getPreviousOperatorLogBook(equipmentId: Id, projectId: Id) {
    return this.get(path`PlantMachinery/GetPreviousOperatorLogBook/${equipmentId}/${projectId}`);
  }

  getOperatorLogbookDataForApproval(userId: Id) {
    return this.get(path`PlantMachinery/GetOperatorLogbookDataForApproval/${userId}`);
  }

  private get(address: Path) {
    return this.server.get('wholeError', address);
  }
}

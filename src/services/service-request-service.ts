import { inject, Injectable } from '@angular/core';
import { path } from '../core/path';
import { Flag, Id } from '../core/records';
import { ServerClient } from '../core/server-client';

/** One employee of the company, and how to reach him. */
export interface EmployeeDirectoryRow {
  ID: number;
  UserID: number;
  /** The push service's name for his phone. */
  PlayerID: string | null;
  EmployeeName: string;
}

/** One request, as the lists give it and hand it on. Most fields belong to some types or to a later step only. */
export interface ServiceRequestRow {
  ID: Id;
  ProjectID: Id;
  ProjectName?: string | null;
  RequestCode?: string | null;
  RequestDate?: string | null;
  ServiceTypeID: Id;
  TypeName?: string | null;
  StateID?: Id | null;
  ProductName?: string | null;
  EquipmentName?: string | null;
  Remarks?: string | null;
  /** The requester's user identifier, and his name. */
  CreatedBy?: Id | null;
  CreatedBy1?: string | null;
  CreatedDate?: string | null;
  RepairStatusName?: string | null;
  RepairDate?: string | null;
  RepairDuration?: string | number | null;
  RequiredDate?: string | null;
  DesignationName?: string | null;
  Numbers?: number | null;
  CategoryName?: string | null;
}

/** A request on an employee's own list. Here `ID1` names the request. */
export interface AssignedRequestRow extends ServiceRequestRow {
  ID1: Id;
  EquipmentCode?: string | null;
  AssignedDate?: string | null;
}

/** Somebody or something assigned to a request. */
export interface AssigneeRow {
  /** The assignment's identifier, once the server has it. */
  AOID?: Id | null;
  /** An employee, as `ManpowerID` is. */
  OperatorID?: Id | null;
  ManpowerID?: Id | null;
  MachineryID?: Id | null;
  EmployeeName?: string | null;
  EquipmentName?: string | null;
  Remarks?: string | null;
  IsRemoved?: Flag | null;
  /** The same in the server's words; in the details only. */
  Removed?: string | null;
  UserID?: number | null;
  PlayerID?: string | null;
}

export type OperatorAssignment = Omit<AssigneeRow, 'AOID' | 'Removed' | 'UserID' | 'PlayerID'> & {
  ID: Id;
  ServiceRequestID: Id;
  AssignedDate: string;
  AssignedBy: number;
  ServiceTypeID: Id;
  RequestDate?: string | null;
};

export interface RepairStatusRow {
  ID: Id;
  RepairType: string;
}

export interface RepairHistoryRow {
  OperatorName?: string | null;
  RepairType?: string | null;
  StartTimeForMobile?: string | null;
  EndTimeForMobile?: string | null;
  RepairDuration?: string | number | null;
  Remarks?: string | null;
  CreatedDate?: string | null;
}

export interface StoredPhotoRow {
  FileName: string | null;
  fileType: string | null;
  FilePath: string | null;
}

export interface ServiceRequestDocument {
  ID: 0;
  ServiceRequestHeaderID: Id;
  FileName: string | null;
  FileContentType: string | null;
  FilePath: string | null;
  UploadType: number;
  RowState: number;
  UserID: number;
}

export interface ServiceRequestModel {
  ID: 0;
  ProjectID: Id | null;
  RequestCode: null;
  RequestDate: string;
  EquipmentID: Id | null;
  ProductID: Id | null;
  Identifier: number;
  ServiceTypeID: Id | null;
  Remarks: string | null;
  RepairStatus: 0;
  RequiredDate: string | null;
  DesignationID: Id | null;
  Numbers: number | null;
  EquipmentCategoryID: Id | null;
  RepairTime: 'NULL';
  RepairDuration: 0;
  StateID: number;
  UserID: number;
  operatorDetails: [];
  documentDetails: ServiceRequestDocument[];
}

export interface RepairReport {
  ServiceRequestID: Id;
  /** The reporter's user identifier, where an assignment has the employee's. */
  OperatorID: number;
  ProjectID: Id;
  RepairStatus: Id | null;
  StartTime: string | null;
  EndTime: string | null;
  RepairDate: string | null;
  RepairDuration: string | null;
  ServiceTypeID: Id;
  ActionedBy: number;
  Remarks: string | null;
  RequestDate: string | null;
  documentDetails: ServiceRequestDocument[];
}

/** Service requests for plant and machinery. No call fails: a failure comes as the reply. */
@Injectable({ providedIn: 'root' })
export class ServiceRequestService {
  private readonly server = inject(ServerClient);

  insertServiceRequest(model: ServiceRequestModel) {
    return this.server.post('wholeError', path`ServiceRequest/InsertServiceRequest/`, model);
  }

  getServiceRequestTypes() {
    return this.server.get('wholeError', path`ServiceRequest/GetServiceRequestTypes/`);
  }

  getServiceRequestByProject(projectId: Id) {
    return this.server.get('wholeError', path`ServiceRequest/GetServiceRequestByProject/${projectId}`);
  }

  getServiceRequestByID(serviceRequestId: Id) {
    return this.server.get('wholeError', path`ServiceRequest/GetServiceRequestByID/${serviceRequestId}`);
  }

  getServiceRequestOperators(serviceRequestId: Id) {
    return this.server.get('wholeError', path`ServiceRequest/GetServiceRequestOperators/${serviceRequestId}`);
  }

  insertServiceRequestOperators(rows: OperatorAssignment[]) {
    return this.server.post('wholeError', path`ServiceRequest/InsertServiceRequestOperators/`, rows);
  }

  updateServiceRequestOperator(rows: OperatorAssignment[]) {
    return this.server.post('wholeError', path`ServiceRequest/UpdateServiceRequestOperator/`, rows);
  }

  getAssignedServiceRequest(employeeId: number) {
    return this.server.get('wholeError', path`ServiceRequest/GetAssignedServiceRequest/${employeeId}`);
  }

  getUnassignedServiceRequest(userId: number) {
    return this.server.get('wholeError', path`Dashboard/GetUnassignedServiceRequest/${userId}`);
  }

  getRepairStatusTypes() {
    return this.server.get('wholeError', path`ServiceRequest/GetRepairStatusTypes/`);
  }

  submitServiceRequestReport(report: RepairReport) {
    return this.server.post('wholeError', path`ServiceRequest/SubmitServiceRequestReport/`, report);
  }

  getEmployeesForServiceRequest() {
    return this.server.get('wholeError', path`ServiceRequest/GetEmployeesForServiceRequest/`);
  }

  getProductsForServiceRequest(projectId: Id) {
    return this.server.get('wholeError', path`ServiceRequest/GetProductsForServiceRequest/${projectId}`);
  }

  getEquipmentByItemCategoryID(itemId: Id, projectId: Id) {
    return this.server.get(
      'wholeError',
      path`ServiceRequest/GetEquipmentByItemCategoryID/${itemId}/${projectId}`,
    );
  }

  getProjectsForServiceRequest(userId: Id) {
    return this.server.get('wholeError', path`ServiceRequest/GetProjectsForServiceRequest/${userId}`);
  }

  checkAssignMechanicPermission(companyId: Id, userId: Id, closureType: number, pageName: string) {
    return this.server.get(
      'wholeError',
      path`Common/GetProjectsByCompanywiseAndPagewiseUserID/${companyId}/${userId}/${closureType}/${pageName}`,
    );
  }

  insertServiceRequestRepairHistory(report: RepairReport) {
    return this.server.post('wholeError', path`ServiceRequest/InsertServiceRequestRepairHistory/`, report);
  }

  getServiceRequestRepairHistory(serviceRequestId: Id) {
    return this.server.get(
      'wholeError',
      path`ServiceRequest/GetServiceRequestRepairHistory/${serviceRequestId}`,
    );
  }

  getAssignMechanicPermissionUsers(projectId: Id) {
    return this.server.get(
      'wholeError',
      path`Common/GetUsersByProjectAndPagewise/${projectId}/AssignMechanic.aspx`,
    );
  }

  getEquipmentForServiceRequest() {
    return this.server.get('wholeError', path`ServiceRequest/GetEquipmentsForServiceRequest`);
  }

  getDesignations(companyId: Id) {
    return this.server.get('wholeError', path`ServiceRequest/GetDesignations?CompanyID=${companyId}`);
  }

  getEquipmentCategory(categoryType: number) {
    return this.server.get('wholeError', path`PlantMachinery/GetEquipmentCategory/${categoryType}`);
  }
}

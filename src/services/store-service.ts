/*
 * Turns typed arguments into the server's routes for indents, reconciliations and stock, and hands
 * back what the client returns without reading or reshaping it. No result is kept between calls,
 * so a caller that has changed something must fetch its lists again. Approval decisions are sent
 * with `get` too, their values standing in the URL, so a `get` here is not necessarily free of
 * effects and must not be repeated casually. The mode given first differs from route to route;
 * changing it changes what the callers have to handle.
 */
import { inject, Injectable } from '@angular/core';
import { path, remarksInPath } from '../core/path';
import { Id } from '../core/records';
import { ServerClient } from '../core/server-client';
import { CommonService } from './common-service';
import { IndentReconciliationRequest, MaterialIndentModel } from './store-records';

/** Indents, their reconciliations, and what the stores hold. */
@Injectable({ providedIn: 'root' })
export class StoreService {
  private readonly server = inject(ServerClient);
  private readonly common = inject(CommonService);

  getProductForSearch() {
    return this.server.get('errorBody', path`Store/GetProductsForApplication`);
  }

  getProductsForMRIS(userId: number) {
    return this.server.get('fails', path`MRIS/GetProductsForMRIS/${userId}`);
  }

  getMRISApprovals(userId: number) {
    return this.server.get('errorBody', path`MRIS/GetMRISApprovals/${userId}`);
  }

  getMIApprovals(userId: Id) {
    return this.server.get('fails', path`Store/GetIndentApprovals/${userId}`);
  }

  getMIApprovalDetail(indentId: Id) {
    return this.server.get('fails', path`Store/GetIndentApprovalDetails/${indentId}`);
  }

  getMIAuditTrail(indentId: Id) {
    return this.server.get('fails', path`Store/GetAuditTrailForIndent/${indentId}`);
  }

  /**
   * The values fill the route by position and share the type `Id`, so swapped arguments still
   * compile. Project 7, user 12, indent 340 and category 5 must end up as 7/12/340/5.
   */
  getNextApproverForIndent(projectId: Id, userId: Id, indentId: Id, categoryId: Id) {
    return this.server.get(
      'fails',
      path`Store/GetNextApproverForIndent/${projectId}/${userId}/${indentId}/${categoryId}`,
    );
  }

  /**
   * The remarks stand in the middle of the route and may be null or empty, hence `remarksInPath`:
   * a bare empty text would leave two slashes side by side and blur which value is which. The next
   * approver comes last, after the user who acts.
   */
  changeIndentApproval(
    indentId: Id,
    approvalStatusId: Id,
    remarks: string | null,
    actionedUserId: Id,
    nextApproverUserId: Id,
  ) {
    return this.server.get(
      'fails',
      path`Store/ChangeIndentApproval/${indentId}/${approvalStatusId}/${remarksInPath(remarks)}/${actionedUserId}/${nextApproverUserId}`,
    );
  }

  /**
   * Here the remarks are a named query value, so an empty text cannot displace its neighbours and
   * `remarksInPath` is not used. Unlike in `changeIndentApproval`, null is not accepted.
   */
  disApproveIndent(indentId: Id, remarks: string, actionedBy: Id) {
    return this.server.get(
      'fails',
      path`Store/DisApproveIndent?OldIndentID=${indentId}&DisApprovalRemarks=${remarks}&ActionedBy=${actionedBy}`,
    );
  }

  takeIndentReference(projectId: Id, indentId: Id) {
    return this.server.get(
      'fails',
      path`Store/GetUsersForIndentApprovalTakeReference/${projectId}/${indentId}`,
    );
  }

  applyIndentTakeReference(indentId: Id, approvalStatusId: Id, userId: Id, referrerUserId: Id) {
    return this.server.get(
      'fails',
      path`Store/DoTakeRefrenceApproval/${indentId}/${approvalStatusId}/${userId}/${referrerUserId}`,
    );
  }

  /** An approver asks by the indent's item category, its creator by the first item's secondary category. */
  getMIApprovers(projectId: Id, userId: Id, indentId: Id, itemCategoryId: Id) {
    return this.getNextApproverForIndent(projectId, userId, indentId, itemCategoryId);
  }

  /**
   * The parameter list is derived from `changeIndentApproval`, so a change of that signature
   * reaches the callers of this method without an edit here.
   */
  applyIndentApproval(...args: Parameters<StoreService['changeIndentApproval']>) {
    return this.changeIndentApproval(...args);
  }

  /** Goes to the purchase order's action; indents are approved by `applyIndentApproval`. */
  changeMaterialIndentApproval(
    indentId: Id,
    approvalStatusId: Id,
    remarks: string | null,
    actionedUserId: Id,
    nextApproverUserId: Id,
  ) {
    return this.server.get(
      'fails',
      path`Purchase/ChangePurchaseOrderApproval/${indentId}/${approvalStatusId}/${remarksInPath(remarks)}/${actionedUserId}/${nextApproverUserId}`,
    );
  }

  /**
   * Differs from `getStockRegisterProjects` only in the page name at the end of the route. That
   * name is part of the request, so keep it exactly, suffix included.
   */
  getMaterialIndentProjects(companyId: Id, userId: Id) {
    return this.server.get(
      'fails',
      path`Common/GetProjectsByCompanywiseAndPagewiseUserID/${companyId}/${userId}/MaterialPurchaseIndent.aspx`,
    );
  }

  getIndentType() {
    return this.server.get('fails', path`Store/GetIndentType`);
  }

  getItemCatagories(indentTypeId: Id, projectId: Id, userId: Id) {
    return this.server.get('fails', path`Store/GetItemCategories/${indentTypeId}/${projectId}/${userId}`);
  }

  getIndentItem(indentTypeId: Id, itemCategoryId: Id) {
    return this.server.get('fails', path`Store/GetItemNames/${indentTypeId}/${itemCategoryId}`);
  }

  getEquipmentsForMaterialIndent(projectId: Id) {
    return this.server.get('fails', path`Store/GetEquipmentsForMaterialIndent/${projectId}`);
  }

  getUOMofItem(itemId: Id) {
    return this.server.get('fails', path`Store/GetUOMByItemId/${itemId}`);
  }

  /**
   * The date goes out as the caller wrote it. Nothing here formats it, so the caller must bring
   * the form that the server expects.
   */
  getAvailabelQuantityForIndent(itemId: Id, uomId: Id, projectId: Id, indentDate: string) {
    return this.server.get(
      'fails',
      path`Store/GetAvailableQuantityForIndent/${itemId}/${uomId}/${projectId}/${indentDate}`,
    );
  }

  /**
   * Takes the same model as `updateMaterialindentPurchase`. Nothing here looks at `record.ID` to
   * tell a new indent from an existing one, so the caller has to pick the right method.
   */
  addMaterialindentPurchase(record: MaterialIndentModel) {
    return this.server.post('fails', path`Store/AddMaterialPurchaseIndent`, record);
  }

  updateMaterialindentPurchase(record: MaterialIndentModel) {
    return this.server.post('fails', path`Store/UpdateMaterialPurchaseIndent/`, record);
  }

  getMaterialPurchaseindents(projectId: Id) {
    return this.server.get('fails', path`Store/GetMaterialPurchaseIndents/${projectId}`);
  }

  /** The four values go to the server in their order; what they mean is its own affair. */
  inActiveMaterialPurchaseIndent(a: Id, b: Id, c: Id, d: Id) {
    return this.server.get('wholeError', path`Store/InactiveMaterialPurchaseIndent/${a}/${b}/${c}/${d}`);
  }

  getIRApprovals(userId: Id) {
    return this.server.get('errorBody', path`Store/GetIndentReconilationApprovals/${userId}`);
  }

  getIRApprovalDetail(transactionId: Id) {
    return this.server.get('errorBody', path`Store/GetIndentReconilationDetails/${transactionId}`);
  }

  updateIndentReconcilation(record: IndentReconciliationRequest) {
    return this.server.post('fails', path`Store/UpdateIndentReconilationDetails/`, record);
  }

  /**
   * The one method here that ends in `CommonService` rather than in a request of its own; its
   * parameters follow `changeApprover`.
   */
  updateApprover(...args: Parameters<CommonService['changeApprover']>) {
    return this.common.changeApprover(...args);
  }

  /**
   * The route names a transaction in general, so the entity goes along with the identifier. The
   * mode is also not that of `disApproveIndent`, so the two refusals cannot share their error
   * handling unexamined.
   */
  disapproveIndentReconcilation(transactionId: Id, entityId: Id, remarks: string, actionedBy: Id) {
    return this.server.get(
      'errorBody',
      path`Store/DisApproveTransaction?ID=${transactionId}&EntityID=${entityId}&DisApprovalRemarks=${remarks}&ActionedBy=${actionedBy}`,
    );
  }

  getStockRegisterProjects(companyId: Id, userId: Id) {
    return this.server.get(
      'fails',
      path`Common/GetProjectsByCompanywiseAndPagewiseUserID/${companyId}/${userId}/ReportMaterialStock.aspx`,
    );
  }

  getProductType() {
    return this.server.get('fails', path`Store/GetProductType`);
  }

  /**
   * Seven values by position, with the product after the dates. The two dates are both plain
   * strings, so exchanging them compiles and asks for a reversed period. The project alone may be
   * null, and it is put into the route without a check here.
   */
  getStockRegisterreport(
    projectId: Id | null,
    productTypeId: Id,
    fromDate: string,
    toDate: string,
    productId: Id,
    reportType: Id,
    userId: Id,
  ) {
    return this.server.get(
      'fails',
      path`Store/GetStockRegister/${projectId}/${productTypeId}/${fromDate}/${toDate}/${productId}/${reportType}/${userId}`,
    );
  }

  getSearchProductDetail(userId: Id, productId: Id, storeType: Id) {
    return this.server.get('fails', path`Store/GetSearchProductStock/${userId}/${productId}/${storeType}`);
  }

  /**
   * The project identifiers arrive already joined in one string and fill a single segment; the
   * caller does the joining.
   */
  getPrimaryCategoriesForMultisite(userId: Id, flag: string, projectIds: string) {
    return this.server.get(
      'fails',
      path`Store/GetPrimaryCategoriesForMultisite/${userId}/${flag}/${projectIds}`,
    );
  }

  getProductsForMultisite(userId: Id, flag: string, projectIds: string, primaryCategoryIds: string) {
    return this.server.get(
      'fails',
      path`Store/GetProductNameForMultisite/${userId}/${flag}/${projectIds}/${primaryCategoryIds}`,
    );
  }

  /**
   * The order is not that of the two methods above: there the user comes first and the flag
   * second, here the three lists lead and the user stands fifth, before both flags.
   */
  getMultisiteSparableDetails(
    projectIds: string,
    primaryCategoryIds: string,
    productIds: string,
    stageId: Id,
    userId: Id,
    flag1: string,
    flag2: string,
  ) {
    return this.server.get(
      'fails',
      path`Store/GetMultisiteSparableDetails/${projectIds}/${primaryCategoryIds}/${productIds}/${stageId}/${userId}/${flag1}/${flag2}`,
    );
  }
}

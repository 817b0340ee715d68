import { APPROVER_NOT_FOUND } from '../../../constants/identifiers';
import { isOne } from '../../../core/reply';
import { saysNobody } from '../../../shared/approvals/next-approver';

/** The server's page whose rights and projects hold for indents. */
export const INDENT_PAGE = 'MaterialPurchaseIndent.aspx';

/** The ways in which the server says that an indent has no next approver. */
export const namesNobody = (reply: unknown) => reply === APPROVER_NOT_FOUND || saysNobody(reply);

/** The lists show this flag as it comes, so it may be a word. */
export const isCritical = (flag: unknown) => isOne(flag) || /^(yes|true)$/i.test(String(flag));

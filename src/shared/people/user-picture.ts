import { PROFILEPIC_ENDPOINT } from '../../constants/settings';
import { UserContext } from '../../core/records';

/** The address of a user's picture; the app's own where the user has none. */
export const userPicture = (user: UserContext | undefined) =>
  user?.ImageInfoFileName
    ? `${PROFILEPIC_ENDPOINT}${user.EmployeeID}/${encodeURIComponent(user.ImageInfoFileName)}`
    : './assets/img/user.png';

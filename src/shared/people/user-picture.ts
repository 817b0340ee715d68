import { PROFILEPIC_ENDPOINT } from '../../constants/settings';
import { UserContext } from '../../core/records';

const NO_PICTURE = './assets/img/user.png';

/** The address of a user's picture; the app's own where the user has none. */
export const userPicture = (user: UserContext | undefined) =>
  user?.ImageInfoFileName
    ? `${PROFILEPIC_ENDPOINT}${user.EmployeeID}/${encodeURIComponent(user.ImageInfoFileName)}`
    : NO_PICTURE;

/** The same for a row that names the whole path below the pictures' base. */
export const employeePicture = (path: string | null | undefined) =>
  path ? PROFILEPIC_ENDPOINT + path.split(/[/\\]/).map(encodeURIComponent).join('/') : NO_PICTURE;

import LoginPagePage from './sign-in/login-page';

/** The login comes with the app; every other screen is fetched when it is first opened. */
export const shellScreens = {
  CHANGEPASSWORDPage: () => import('./sign-in/change-password'),
  ForgotPassword: () => import('./sign-in/forgot-password'),
  ImageModal: () => import('../../shared/files/image-modal'),
  LoginPagePage: () => Promise.resolve({ default: LoginPagePage }),
  NotificationComponent: () => import('./notification'),
  UpdateModal: () => import('./update-modal'),
  WelcomeModalPage: () => import('./welcome-modal'),
};

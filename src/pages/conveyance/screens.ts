export const conveyanceScreens = {
  ConveyancereportComponent: () => import('./conveyance-report'),
};

export const requisitionSlipsScreens = {};

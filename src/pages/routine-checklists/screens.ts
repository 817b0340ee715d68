/**
 * Maps each screen's name to a dynamic import that runs when called.
 */
export const routineChecklistsScreens = {
  AddRoutineChecklist: () => import('./entry/add-routine-checklist'),
  RoutineChecklist: () => import('./routine-checklist'),
  ViewRoutineChecklist: () => import('./view-routine-checklist'),
};

export const routineChecklistsScreens = {
  AddRoutineChecklist: () => import('./add-routine-checklist'),
  RoutineChecklist: () => import('./routine-checklist'),
  ViewRoutineChecklist: () => import('./view-routine-checklist'),
};

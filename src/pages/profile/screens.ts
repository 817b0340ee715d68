/**
 * Maps screen names to dynamic imports, so a page's code is requested only when its entry is
 * called; NoticeList opens two of them by these names.
 */
export const profileScreens = {
  AnnouncementDetailPage: () => import('./notices/announcement-detail'),
  AnnouncementPage: () => import('./notices/announcement'),
  NewsDetail: () => import('./notices/news-detail'),
  NewsPage: () => import('./notices/news'),
  ProfilePage: () => import('./profile'),
  SuggestionPage: () => import('./suggestions'),
  VelmoraProjectsPage: () => import('./notices/company-home'),
  ViewSearchResult: () => import('./employee-search'),
};

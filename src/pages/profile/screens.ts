export const profileScreens = {
  AnnouncementDetailPage: () => import('./notices/announcement-detail'),
  AnnouncementPage: () => import('./notices/announcement'),
  NewsDetail: () => import('./notices/news-detail'),
  NewsPage: () => import('./notices/news'),
};

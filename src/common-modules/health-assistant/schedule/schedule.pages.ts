export { PlaceholderPage as ScheduleListPage } from '@shared/placeholder/placeholder.page';
export { PlaceholderPage as ScheduleDetailPage } from '@shared/placeholder/placeholder.page';
export { PlaceholderPage as ScheduleUpdatePage } from '@shared/placeholder/placeholder.page';

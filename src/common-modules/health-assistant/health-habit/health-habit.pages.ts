export { PlaceholderPage as HealthHabitListPage } from '@shared/placeholder/placeholder.page';
export { PlaceholderPage as HealthHabitDetailPage } from '@shared/placeholder/placeholder.page';
export { PlaceholderPage as HealthHabitUpdatePage } from '@shared/placeholder/placeholder.page';

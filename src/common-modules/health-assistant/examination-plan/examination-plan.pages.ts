export { PlaceholderPage as ExaminationPlanListPage } from '@shared/placeholder/placeholder.page';
export { PlaceholderPage as ExaminationPlanDetailPage } from '@shared/placeholder/placeholder.page';
export { PlaceholderPage as ExaminationPlanUpdatePage } from '@shared/placeholder/placeholder.page';

export { PlaceholderPage as ExaminationPlanIndexTreePage } from '@shared/placeholder/placeholder.page';

export { PlaceholderPage as PatientStatisticsPage } from '@shared/placeholder/placeholder.page';

export { PlaceholderPage as HealthPlanReportPage } from '@shared/placeholder/placeholder.page';

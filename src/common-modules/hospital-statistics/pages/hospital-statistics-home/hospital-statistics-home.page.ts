export { PlaceholderPage as HospitalStatisticsHomePage } from '@shared/placeholder/placeholder.page';

export { PlaceholderPage as SelfDiagnosisHomePage } from '@shared/placeholder/placeholder.page';

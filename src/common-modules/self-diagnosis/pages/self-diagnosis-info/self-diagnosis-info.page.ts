export { PlaceholderPage as SelfDiagnosisInfoPage } from '@shared/placeholder/placeholder.page';

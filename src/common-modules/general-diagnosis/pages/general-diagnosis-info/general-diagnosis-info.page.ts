export { PlaceholderPage as GeneralDiagnosisInfoPage } from '@shared/placeholder/placeholder.page';

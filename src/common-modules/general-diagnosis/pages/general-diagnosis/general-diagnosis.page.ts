export { PlaceholderPage as GeneralDiagnosisPage } from '@shared/placeholder/placeholder.page';

export { PlaceholderPage as GeneralDiagnosisDrugPage } from '@shared/placeholder/placeholder.page';

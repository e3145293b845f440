export { PlaceholderPage as UpdatePatientDataPage } from '@shared/placeholder/placeholder.page';

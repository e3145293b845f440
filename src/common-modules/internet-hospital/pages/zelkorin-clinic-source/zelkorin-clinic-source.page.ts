export { PlaceholderPage as ZelkorinClinicSourcePage } from '@shared/placeholder/placeholder.page';

export { PlaceholderPage as InformationDetailPage } from '@shared/placeholder/placeholder.page';

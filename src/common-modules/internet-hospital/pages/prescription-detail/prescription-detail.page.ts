export { PlaceholderPage as PrescriptionDetailPage } from '@shared/placeholder/placeholder.page';

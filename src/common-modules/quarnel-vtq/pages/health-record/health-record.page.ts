export { PlaceholderPage as VtqHealthRecordPage } from '@shared/placeholder/placeholder.page';

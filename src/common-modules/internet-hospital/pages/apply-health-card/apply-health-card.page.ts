export { PlaceholderPage as ApplyHealthCardPage } from '@shared/placeholder/placeholder.page';

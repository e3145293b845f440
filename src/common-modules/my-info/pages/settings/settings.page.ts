export { PlaceholderPage as SettingsPage } from '@shared/placeholder/placeholder.page';

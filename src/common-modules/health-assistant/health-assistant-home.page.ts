export { PlaceholderPage as HealthAssistantHomePage } from '@shared/placeholder/placeholder.page';

export { PlaceholderPage as WaitingConsultingDetailPage } from '@shared/placeholder/placeholder.page';

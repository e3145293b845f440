export { PlaceholderPage as BindBankCardStepOnePage } from '@shared/placeholder/placeholder.page';

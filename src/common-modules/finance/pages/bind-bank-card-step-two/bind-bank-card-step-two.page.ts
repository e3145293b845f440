export { PlaceholderPage as BindBankCardStepTwoPage } from '@shared/placeholder/placeholder.page';

/*
 * Maps the finance paths to pages that are loaded on first visit, and types what those pages hand
 * to each other. A guard stands before each page that cannot work without its params. The two
 * interfaces below add the finance pages to the app-wide tables, so that a push, the params a page
 * reads and the answer it gives are checked against the same key.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import type { Id } from '@core/http/server-reply';
import { needs } from '@core/navigation/needs';
import type { BankCard, BankData, BankMatch, BranchDirectoryItem } from './finance';

/**
 * The redirect needs the full match, because an empty path is a prefix of every address and would
 * otherwise catch them all.
 */
const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'finance-home' },
  {
    path: 'account-detail',
    loadComponent: () => import('./pages/account-detail/account-detail.page').then((file) => file.AccountDetailPage),
  },
  {
    path: 'bank-select',
    canActivate: [needs('bankList')],
    // The page reads its params without a check, so the guard is what keeps it from opening
    // without them.
    loadComponent: () => import('./pages/bank-select/bank-select.page').then((file) => file.BankSelectPage),
  },
  {
    path: 'bank-card-select',
    loadComponent: () =>
      import('./pages/bank-card-select/bank-card-select.page').then((file) => file.BankCardSelectPage),
  },
  {
    path: 'bank-province-select',
    canActivate: [needs('bankId')],
    loadComponent: () =>
      import('./pages/bank-province-select/bank-province-select.page').then((file) => file.BankProvinceSelectPage),
  },
  {
    path: 'bank-city-select',
    canActivate: [needs('provinceId', 'bankId')],
    loadComponent: () =>
      import('./pages/bank-city-select/bank-city-select.page').then((file) => file.BankCitySelectPage),
  },
  {
    path: 'bank-branch-select',
    canActivate: [needs('bankId', 'cityId', 'provinceId')],
    // By now all three ids are gathered: the province page adds one to the bank's, the city page
    // another.
    loadComponent: () =>
      import('./pages/bank-branch-select/bank-branch-select.page').then((file) => file.BankBranchSelectPage),
  },
  {
    path: 'finance-home',
    loadComponent: () => import('./pages/finance-home/finance-home.page').then((file) => file.FinanceHomePage),
  },
  {
    path: 'withdraw',
    loadComponent: () => import('./pages/withdraw/withdraw.page').then((file) => file.WithdrawPage),
  },
  {
    path: 'bind-bank-card-step-one',
    loadComponent: () =>
      import('./pages/bind-bank-card-step-one/bind-bank-card-step-one.page').then(
        (file) => file.BindBankCardStepOnePage,
      ),
  },
  {
    path: 'bind-bank-card-step-two',
    canActivate: [needs('bankData')],
    // Only the card is required. The list of banks is left out when the number fits just one.
    loadComponent: () =>
      import('./pages/bind-bank-card-step-two/bind-bank-card-step-two.page').then(
        (file) => file.BindBankCardStepTwoPage,
      ),
  },
];

/**
 * Merges into the interfaces of that module; the keys are the route paths with "finance/" before
 * them.
 */
declare module '@core/navigation/page-params' {
  interface PageParams {
    'finance/bank-select': { bankList: BankMatch[] };
    'finance/bank-card-select': { bankCardId?: Id };
    'finance/bank-province-select': { bankId: Id };
    'finance/bank-city-select': { bankId: Id; provinceId: Id };
    'finance/bank-branch-select': { bankId: Id; provinceId: Id; cityId: Id };
    'finance/bind-bank-card-step-two': { bankData: BankData; list?: BankMatch[] };
  }

  // The province entry holds a branch, not a province: the answer comes from the last page of that
  // way, yet goes to whoever opened the first.
  interface PageAnswers {
    'finance/bank-card-select': { bankCard: BankCard };
    'finance/bank-select': { bankCard: BankMatch };
    'finance/bank-province-select': BranchDirectoryItem;
  }
}

/** What doctors earn: their income, the bank cards it goes to, and the withdrawals. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class FinanceModule {}

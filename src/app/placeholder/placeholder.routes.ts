import type { Routes } from '@angular/router';
import { PlaceholderPage } from './placeholder.page';

export const placeholderRoutes: Routes = [{ path: '**', component: PlaceholderPage }];

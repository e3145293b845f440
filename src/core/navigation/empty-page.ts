import { Component } from '@angular/core';
import type { Route } from '@angular/router';

/** Shows for a moment while every other page is taken away. */
@Component({ selector: 'empty-page', template: '' })
class EmptyPage {}

export const EMPTY_PAGE = '/empty-page';

export const emptyPageRoute: Route = { path: EMPTY_PAGE.slice(1), component: EmptyPage };

import { HttpContextToken } from '@angular/common/http';

/** The request passes the interceptor untouched: its reply is no envelope of the platform's. */
export const UNEXAMINED = new HttpContextToken(() => false);

/** A reply that says "not logged in" fails the request instead of starting a re-login. */
export const WITHOUT_RELOGIN = new HttpContextToken(() => false);

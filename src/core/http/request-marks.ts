import { HttpContextToken } from '@angular/common/http';

/** The interceptor leaves the request alone, since its reply is not one of the platform's envelopes. */
export const UNEXAMINED = new HttpContextToken(() => false);

/** A reply that says "not logged in" fails the request instead of starting a re-login. */
export const WITHOUT_RELOGIN = new HttpContextToken(() => false);

import {
  HttpContext,
  HttpErrorResponse,
  type HttpEvent,
  type HttpHandler,
  type HttpInterceptor,
  type HttpRequest,
  HttpResponse,
} from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { CommonLoginProvider } from '@core/login/common-login-provider';
import { LoginStateProvider } from '@core/login/login-state-provider';
import { AlertUtils } from '@core/overlays/alert-utils';
import { ToastUtils } from '@core/overlays/toast-utils';
import { type Observable, catchError, map, switchMap, throwError } from 'rxjs';
import { UNEXAMINED, WITHOUT_RELOGIN } from './request-marks';
import { RequestFailure, type ServerReply } from './server-reply';

type Result = Observable<HttpEvent<unknown>>;

/** Gives what the caller gets in place of the failure, or nothing, which leaves the failure to the next resolver. */
type FailureResolver = (
  failure: RequestFailure,
  request: HttpRequest<unknown>,
  next: HttpHandler,
) => Result | undefined;

const NOT_LOGGED_IN = 401;

/** Turns every reply that is no success into a failure, and tells the user what the server has to say. */
@Injectable()
export class BaseHttpInterceptor implements HttpInterceptor {
  private readonly alertUtils = inject(AlertUtils);
  private readonly toastUtils = inject(ToastUtils);
  private readonly resolvers = this.buildResolvers();

  intercept(request: HttpRequest<unknown>, next: HttpHandler): Result {
    return request.context.get(UNEXAMINED) ? next.handle(request) : this.examine(request, next);
  }

  protected examine(request: HttpRequest<unknown>, next: HttpHandler): Result {
    return next.handle(request).pipe(
      map((event) => {
        if (!(event instanceof HttpResponse)) return event;
        const reply = event.body as ServerReply | null;
        if (reply?.httpCode === 200) return event;
        throw new RequestFailure(reply ?? {});
      }),
      catchError((error) => this.resolve(RequestFailure.of(error), request, next)),
    );
  }

  protected buildResolvers(): FailureResolver[] {
    return [
      (failure) => this.serverUpdate(failure),
      (failure) => this.serverMessage(failure),
      (failure) => throwError(() => failure),
    ];
  }

  private resolve(failure: RequestFailure, request: HttpRequest<unknown>, next: HttpHandler): Result {
    for (const resolver of this.resolvers) {
      const result = resolver(failure, request, next);
      if (result) return result;
    }
    return throwError(() => failure);
  }

  private serverUpdate(failure: RequestFailure): Result | undefined {
    if (!(failure.cause instanceof HttpErrorResponse && failure.cause.status === 404)) return undefined;
    void this.alertUtils.showAlert({ message: '系统更新中请稍后再试', buttons: ['知道了'] });
    return throwError(() => failure);
  }

  private serverMessage(failure: RequestFailure): Result | undefined {
    const { httpCode, message, msg } = failure.body;
    if (httpCode === undefined || httpCode === NOT_LOGGED_IN) return undefined;
    if (message || msg) void this.toastUtils.showToast((message || msg)!);
    return throwError(() => failure);
  }
}

/** Adds the renewal of a lapsed session: log in again in the background, then send the request once more. */
@Injectable()
export class AppHttpInterceptor extends BaseHttpInterceptor {
  private readonly loginStateProvider = inject(LoginStateProvider);
  private readonly commonLoginProvider = inject(CommonLoginProvider);

  protected override buildResolvers(): FailureResolver[] {
    return [(failure, request, next) => this.relogin(failure, request, next), ...super.buildResolvers()];
  }

  private relogin(failure: RequestFailure, request: HttpRequest<unknown>, next: HttpHandler): Result | undefined {
    if (failure.body.httpCode !== NOT_LOGGED_IN || request.context.get(WITHOUT_RELOGIN)) return undefined;
    return this.commonLoginProvider.autoRelogin().pipe(
      catchError((error) => this.logOut(RequestFailure.of(error))),
      switchMap(() => this.repeat(request, next)),
    );
  }

  /** A session that is refused right after its renewal is lost; any other refusal is up to the caller. */
  private repeat(request: HttpRequest<unknown>, next: HttpHandler): Result {
    const repeated = request.clone({ context: new HttpContext().set(WITHOUT_RELOGIN, true) });
    return this.examine(repeated, next).pipe(
      catchError((error: RequestFailure) =>
        error.body.httpCode === NOT_LOGGED_IN ? this.logOut(error) : throwError(() => error),
      ),
    );
  }

  private logOut(failure: RequestFailure): Observable<never> {
    this.loginStateProvider.updateLogoutState();
    return throwError(() => failure);
  }
}

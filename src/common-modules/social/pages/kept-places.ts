/*
 * Defines bare pages, each with a heading and empty content, and the routes that lead to them. The
 * pages hold no state and call nothing; the route table at the end is what ties them to their
 * paths.
 */
import { Component } from '@angular/core';
import type { Routes } from '@angular/router';
import { AppSharedModule } from '@shared/app-shared.module';

/* Pages that only keep their addresses: nothing in the app opens them. */

@Component({
  selector: 'social-msg-page',
  imports: [AppSharedModule],
  template: '<ion-header heading="SocialMsgPage" /><ion-content />',
})
export class SocialMsgPage {}

/**
 * Here, as on the other pages, the heading is a fixed text that nothing derives from the class, so
 * renaming the class leaves the screen as it is.
 */
@Component({
  selector: 'social-msg-chat-page',
  imports: [AppSharedModule],
  template: '<ion-header heading="SocialMsgChatPage" /><ion-content />',
})
export class SocialMsgChatPage {}

@Component({
  selector: 'social-reply-info-page',
  imports: [AppSharedModule],
  template: '<ion-header heading="SocialReplyInfoPage" /><ion-content />',
})
export class SocialReplyInfoPage {}

@Component({
  selector: 'social-reply-me-list-page',
  imports: [AppSharedModule],
  template: '<ion-header heading="SocialReplyMeListPage" /><ion-content />',
})
export class SocialReplyMeListPage {}

/**
 * The heading leaves out the "Social" with which the class name begins.
 */
@Component({
  selector: 'social-setting-tag-list-page',
  imports: [AppSharedModule],
  template: '<ion-header heading="SettingTagListPage" /><ion-content />',
})
export class SocialSettingTagListPage {}

@Component({
  selector: 'tag-select-list-page',
  imports: [AppSharedModule],
  template: '<ion-header heading="TagSelectListPage" /><ion-content />',
})
export class SocialTagSelectListPage {}

/**
 * The paths are what must stay stable: an address such as 'social5' reaches its page only through
 * its entry here. The numbers have gaps and do not follow from the class names, so neither can be
 * worked out from the other.
 */
export const keptPlaces: Routes = [
  { path: 'social1', component: SocialMsgPage },
  { path: 'social3', component: SocialMsgChatPage },
  { path: 'social5', component: SocialReplyInfoPage },
  { path: 'social9', component: SocialReplyMeListPage },
  { path: 'social16', component: SocialSettingTagListPage },
  { path: 'social23', component: SocialTagSelectListPage },
];

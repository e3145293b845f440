/*
 * Follows a medical term from the server's text to the page it opens. The provider is called
 * directly for the markup and the id text, then a small host component renders the directive and
 * taps its links, and last KnowledgePages opens entries with a mocked push. The id text ties the
 * steps together: the provider writes the entries into it, and the directive reads them back from
 * it on a tap.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { type KeywordLinkContent, KeywordLinkContentDirective } from './keyword-link-content.directive';
import { type KeywordEntry, KeywordLinkProvider, type KeywordMatch } from './keyword-link-provider';
import { KnowledgePages } from './knowledge-pages';

const entry = (keyword: string, id = 1): KeywordEntry => ({
  keyword,
  matched: [{ id, name: keyword, type: 'disease' }],
});

describe('links around keywords', () => {
  const provider = new KeywordLinkProvider();
  /** [keyword→id] stands for a link. */
  const linked = (html: string, ...keywords: KeywordEntry[]) =>
    provider
      .markupConvert(html, keywords)
      .replace(/<a class="zelkorin-link-anchor" id="(\d*)[^"]*">(.*?)<\/a>/g, '[$2→$1]');

  // The empty strings that split leaves keep free text at even positions and links at odd ones, so
  // no keyword is sought inside an earlier link. "1#0##1" becomes ["1#", link, "##1"] after "0",
  // then ["", link, "#", link, "##", link, ""] after "1".
  it.each<[string, KeywordEntry[], string]>([
    ['糖尿病肾病', [entry('糖尿病', 1), entry('糖尿病肾病', 2)], '[糖尿病→1]肾病'],
    ['糖尿病肾病，糖尿病', [entry('糖尿病肾病', 2), entry('糖尿病', 1)], '[糖尿病肾病→2]，[糖尿病→1]'],
    ['HBA1C HbA1c', [entry('HbA1c')], 'HBA1C [HbA1c→1]'],
    ['钙(Ca$&+) Ca', [entry('(Ca$&+)')], '钙[(Ca$&+)→1] Ca'],
    ['1#0##1', [entry('0', 5), entry('1', 6), entry('#', 7)], '[1→6][#→7][0→5][#→7][#→7][1→6]'],
    ['<b title="钙">钙</b>&nbsp;nbsp', [entry('钙'), entry('nbsp', 2)], '<b title="钙">[钙→1]</b>&nbsp;[nbsp→2]'],
    ['<a href="x">高\n<b>钙</b></a>钙<a>钙</a>', [entry('钙')], '<a href="x">高\n<b>钙</b></a>[钙→1]<a>[钙→1]</a>'],
    ['血糖<3.9时头晕，血糖>7', [entry('头晕')], '血糖<3.9时[头晕→1]，血糖>7'],
    [
      '钙',
      [
        { keyword: '', matched: [] },
        { keyword: '钙', matched: [] },
      ],
      '[钙→]',
    ],
    ['', [entry('钙')], ''],
  ])('%s', (html, keywords, result) => expect(linked(html, ...keywords)).toBe(result));

  it('carry their entries', () => {
    const items = [
      { id: 12, name: '糖尿病', type: 'disease' },
      { id: 7, name: '二甲双胍', type: 'drug' },
    ];
    expect(provider.formIdStr(items)).toBe('12;attr;糖尿病;attr;disease&item&7;attr;二甲双胍;attr;drug');
    expect(provider.parseIdStr(provider.formIdStr(items))).toEqual(items);
    expect(provider.parseIdStr('')).toEqual([{ id: 0, name: undefined, type: undefined }]);
  });
});

@Component({
  imports: [KeywordLinkContentDirective],
  template: '<div keywordLinkContent [content]="content" (linkClick)="tapped = $event"></div>',
})
class HostComponent {
  content?: KeywordLinkContent;
  tapped?: KeywordMatch[];
}

describe('a text with keyword links', () => {
  // The content is set before the first detectChanges, which runs the directive's ngOnChanges and
  // so fills the div.
  const show = (content?: KeywordLinkContent) => {
    const fixture = TestBed.createComponent(HostComponent);
    fixture.componentInstance.content = content;
    fixture.detectChanges();
    return { host: fixture.componentInstance, element: fixture.nativeElement.firstChild as HTMLElement };
  };

  // formMarkup writes quotes, angle brackets and ampersands as numeric references, or the name
  // would end the id attribute early. The browser decodes them once: "&amp;" is written as
  // "&#38;amp;" and reads "&amp;" again in the id.
  it('tells the entries of a tapped link, whatever their names hold', () => {
    const matched = [
      { id: 1, name: '所谓"甲亢" <b>&amp;', type: 'disease' },
      { id: 2, name: 'T3', type: 'index' },
    ];
    const { host, element } = show({ sourceHtml: '<p>您的甲亢</p>', keywords: [{ keyword: '甲亢', matched }] });
    // This click bubbles to the directive too, but its target lacks the link's class, so nothing
    // is emitted.
    element.querySelector('p')!.click();
    expect(host.tapped).toBeUndefined();
    element.querySelector('a')!.click();
    expect([element.textContent, host.tapped]).toEqual(['您的甲亢', matched]);
  });

  it('runs nothing of the server’s text and keeps its markup', () => {
    const sourceHtml =
      '<h3>一</h3><img src="x" onerror="alert(1)"><script>alert(1)</script><a href="javascript:alert(1)">二</a><style>*{}</style>';
    // Without keywords the text skips markupConvert but still passes DOMPurify: script and style
    // go with their content, while the anchor stays without its href.
    expect(show({ sourceHtml }).element.innerHTML).toBe('<h3>一</h3><img src="x"><a>二</a>');
    expect(show({ keywords: [entry('一')] }).element.innerHTML).toBe('');
    expect(show().element.innerHTML).toBe('');
  });
});

it('a tapped term opens the page of its first entry, and no page where there is none', () => {
  const push = vi.fn();
  TestBed.configureTestingModule({ providers: [{ provide: AppNavController, useValue: { push } }] });
  const pages = TestBed.inject(KnowledgePages);
  // The mock is cleared for each kind, so its first call belongs to that kind, or is undefined
  // where openLink returned early.
  const openings = ['disease', 'index', 'drug', 'hospital', undefined].map((type) => {
    push.mockClear();
    pages.openLink(
      [
        { id: 7, name: '甲', type },
        { id: 8, type: 'drug' },
      ],
      'group/inquiry',
    );
    return push.mock.calls[0];
  });
  // Here the entry is undefined, and the guard in openLink keeps this from throwing.
  pages.openLink([], 'group/inquiry');
  const params = (type: string) => ({ info: { show_id: 7, show_msg: '甲', type }, backUrl: 'group/inquiry' });
  expect(openings).toEqual([
    ['pelkin-bot/pelkin-detail/7', params('disease')],
    ['pelkin-bot/pelkin-detail/7', params('index')],
    ['pelkin-bot/drug-info/7', params('drug')],
    undefined,
    undefined,
  ]);
});

const sides = ['top', 'right', 'bottom', 'left'];

/** All that the parts of a signed document are drawn with. Copying every style would make megabytes of a page. */
const drawnWith = [
  ...'display flex-grow flex-shrink flex-basis flex-direction flex-wrap align-items justify-content column-gap row-gap'.split(
    ' ',
  ),
  ...'box-sizing min-height background-color color opacity appearance list-style-type overflow-wrap'.split(' '),
  ...'font-family font-size font-weight line-height letter-spacing text-align text-indent white-space'.split(' '),
  ...'border-top-left-radius border-top-right-radius border-bottom-left-radius border-bottom-right-radius'.split(' '),
  ...sides.flatMap((side) => [
    `margin-${side}`,
    `padding-${side}`,
    `border-${side}-width`,
    `border-${side}-style`,
    `border-${side}-color`,
  ]),
];

/** Whose size does not follow from what is in them. */
const sized = 'canvas, input, svg, textarea';

/**
 * A part of a page as an SVG picture, percent-encoded: its text, what the user has typed and drawn there, and nothing that
 * has to be loaded from elsewhere. For parts that are made of plain elements without background pictures.
 */
export function documentPicture(region: HTMLElement): string {
  const { width, height } = region.getBoundingClientRect();
  const copy = drawnCopy(region) as HTMLElement;
  copy.style.margin = '0';
  copy.style.width = `${width}px`;
  copy.style.boxSizing = 'border-box';
  const content = new XMLSerializer().serializeToString(copy);
  return encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">` +
      '<foreignObject x="0" y="0" width="100%" height="100%" externalResourcesRequired="true">' +
      `${content}</foreignObject></svg>`,
  );
}

function drawnCopy(node: Node): Node {
  if (!(node instanceof Element)) return node.cloneNode();
  const copy = plainElementFor(node);
  if (node instanceof HTMLCanvasElement) copy.setAttribute('src', node.toDataURL());
  if (node instanceof HTMLInputElement) copy.setAttribute('value', node.value);
  const style = getComputedStyle(node);
  const names = node.matches(sized) ? [...drawnWith, 'width', 'height'] : drawnWith;
  // What is drawn inside a picture says itself how.
  if (!(node instanceof SVGElement) || node instanceof SVGSVGElement) {
    copy.setAttribute('style', names.map((name) => `${name}:${style.getPropertyValue(name)}`).join(';'));
  }
  if (node instanceof HTMLTextAreaElement) {
    copy.textContent = node.value;
    return copy;
  }
  // A button beside a field is the page's, not the document's.
  const isDrawn = (child: Node) => (child instanceof Element ? !child.matches('ion-button') : child instanceof Text);
  copy.append(...[...node.childNodes].filter(isDrawn).map(drawnCopy));
  return copy;
}

function plainElementFor(element: Element): HTMLElement | SVGElement {
  if (element instanceof HTMLCanvasElement) return new Image();
  if (element instanceof HTMLTextAreaElement) return document.createElement('div');
  return element.cloneNode() as HTMLElement | SVGElement;
}

/** The cloud's few pages of its own: the door, the invitation page and the legal pages. */
import { createHash } from 'node:crypto';
import type { ServerResponse } from 'node:http';
import { CORS } from './http.ts';
import { LEGAL } from './legal.ts';

const STYLE = `:root{color-scheme:light dark}
body{margin:0;font:17px/1.55 -apple-system,"Segoe UI",system-ui,Roboto,"Noto Sans",sans-serif;background:#f2f5fa;color:#131a2a}
main{max-width:38rem;margin:0 auto;padding:3.5rem 1.25rem}
h1{font-size:2rem;line-height:1.2;margin:0 0 1rem}
h2{font-size:1.1rem;margin:2rem 0 .25rem}
p{margin:.5rem 0}
a{color:#155bd6}
@media(prefers-color-scheme:dark){body{background:#0c1122;color:#e9edf7}a{color:#7db0ff}}`;

/** Takes an invitation to the messenger. The card stands behind the "#", which no browser sends to a server. */
const INVITATION = `location.replace('/web/#i=' + location.hash.replace(/^#/, ''));`;

const digest = (text: string): string => `'sha256-${createHash('sha256').update(text).digest('base64')}'`;

function answerPage(
  response: ServerResponse,
  lang: string,
  title: string,
  body: string,
  script: string,
): void {
  response.writeHead(200, {
    ...CORS,
    'Content-Type': 'text/html; charset=utf-8',
    'Cache-Control': 'no-cache',
    'Content-Security-Policy': `default-src 'none'; base-uri 'none'; form-action 'none'; style-src ${digest(STYLE)}; script-src ${script ? digest(script) : "'none'"}`,
  });
  response.end(
    `<!doctype html><html lang="${lang}"><head><meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>${title}</title><style>${STYLE}</style></head><body><main><h1>${title}</h1>${body}</main>${script && `<script>${script}</script>`}</body></html>`,
  );
}

/** Answers "/", "/i/" and the legal pages; false for any other path. */
export function serveSite(path: string, response: ServerResponse): boolean {
  if (path === '/') {
    const links = '<p><a href="/web/">Open the messenger</a></p><h2 id="download">Download</h2>';
    const rest = '<p>The list of programs kept here: <a href="/download/latest.json">latest.json</a></p>';
    answerPage(response, 'en', 'Xavo Radovoriz', links + rest, '');
    return true;
  }
  if (path === '/i' || path === '/i/') {
    const link = '<p><a href="/web/">Open the messenger</a></p>';
    answerPage(response, 'en', 'An invitation to Xavo', link, INVITATION);
    return true;
  }
  const [, lang = '', kind = ''] = /^\/([a-z]{2})\/([a-z]+)\/?$/.exec(path) ?? [];
  const page = LEGAL.get(`${lang}/${kind}`);
  if (!page) return false;
  const paragraphs = page.sections.map(([title, text]) => `<h2>${title}</h2><p>${text}</p>`).join('');
  answerPage(response, lang, page.title, paragraphs, '');
  return true;
}

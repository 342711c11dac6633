/*
 * Renders small HTML pages with Hono's `html` template, which escapes plain strings but inserts
 * nested `html` results as markup. Content is made first, for example by `linkList`, and
 * `sitePage` then wraps it. The title is given once and used for both the tab and the heading.
 */
import { html } from 'hono/html';

type Html = ReturnType<typeof html>;

/**
 * Inserted as a plain string and so escaped: a quote, `&` or `>` in these rules would reach the
 * browser as an entity, which CSS doesn't decode.
 */
const STYLE = `
  body { font: 15px/1.5 system-ui, sans-serif; color: #434761; max-width: 40em; margin: auto; padding: 15px }
  h1 { font-size: 22px; color: #12477a }
  a { color: #12477a }
  table { width: 100%; border-collapse: collapse }
  td, .links li { padding: 12px 0; border-bottom: 1px solid #e4e7ee }
  .links { list-style: none; padding: 0 }
  .links a { display: block; text-decoration: none }
  input, button { font: inherit; padding: 8px 12px }
`;

/** A plain web page for a phone's screen. */
export const sitePage = (title: string, content: Html) =>
  html`<!doctype html>
    <html lang="en">
      <head>
        <meta name="viewport" content="width=device-width" />
        <title>${title}</title>
        <style>
          ${STYLE}
        </style>
      </head>
      <body>
        <h1>${title}</h1>
        ${content}
      </body>
    </html>`;

/**
 * The template joins the array without commas. No links give an empty `<ul>`.
 */
export const linkList = (links: [label: string, address: string][]) =>
  html`<ul class="links">
    ${links.map(([label, address]) => html`<li><a href="${address}">${label}</a></li>`)}
  </ul>`;

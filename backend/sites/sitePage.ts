import { html } from 'hono/html';

type Html = ReturnType<typeof html>;

/** A page of a web site, as plain as a phone's window allows. */
export const sitePage = (title: string, content: Html) =>
  html`<!doctype html>
    <html lang="en">
      <head>
        <meta name="viewport" content="width=device-width" />
        <title>${title}</title>
      </head>
      <body style="font: 16px/1.5 sans-serif; max-width: 40em; margin: auto; padding: 1em">
        <h1>${title}</h1>
        ${content}
      </body>
    </html>`;

export const linkList = (links: [label: string, address: string][]) =>
  html`<ul style="padding-left: 1em; line-height: 2.5">
    ${links.map(([label, address]) => html`<li><a href="${address}">${label}</a></li>`)}
  </ul>`;

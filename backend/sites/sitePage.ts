export const escapeHtml = (text: string) =>
  text.replace(/[&<>"']/g, sign => `&#${sign.charCodeAt(0)};`);

/** A plain page of the sites around the app; the body is markup, the title is text. */
export const sitePage = (title: string, body: string) => `<!doctype html>
<html lang="en">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<link rel="icon" href="data:,">
<title>${escapeHtml(title)}</title>
<style>
  * { box-sizing: border-box }
  body { margin: 0; min-height: 100vh; display: grid; place-items: center; padding: 24px;
    background: linear-gradient(160deg, #f4f6fc, #dfe8ff); color: #344356;
    font: 16px/24px Rubik, system-ui, sans-serif }
  main { width: 100%; max-width: 440px; padding: 32px; border-radius: 24px; background: #fff;
    box-shadow: 0 8px 32px #1253fa1a }
  img { display: block; width: 72px; height: 72px; margin-bottom: 20px; border-radius: 18px }
  h1 { margin: 0 0 8px; font-size: 24px; line-height: 30px }
  p { margin: 0 0 16px; color: #5c6977 }
  p:last-child { margin: 0 }
  a { color: #1253fa }
</style>
</head>
<body>${body}</body>
</html>`;

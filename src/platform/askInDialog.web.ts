interface Question<Button extends string> {
  title: string;
  text?: string;
  field?: HTMLElement;
  /** The first one stands out. */
  buttons: readonly Button[];
  colour?: string;
}

function create<Tag extends keyof HTMLElementTagNameMap>(
  tag: Tag,
  style: Partial<CSSStyleDeclaration>,
  ...content: (Node | string)[]
): HTMLElementTagNameMap[Tag] {
  const element = document.createElement(tag);
  Object.assign(element.style, style);
  element.append(...content);
  return element;
}

/**
 * Shows a dialog above the whole app, as the system and other apps do on a phone. Resolves to the pressed
 * button; to null if the dialog is closed without one, and in unit tests, which have no page.
 */
export function askInDialog<Button extends string>(
  question: Question<Button>,
): Promise<Button | null> {
  if (!globalThis.document?.body) return Promise.resolve(null);
  const { title, text = '', field, buttons, colour = '#12477a' } = question;
  const heading = create('h2', { margin: '0', fontSize: '18px', color: colour }, title);
  const message = create('p', { margin: '12px 0', whiteSpace: 'pre-line' }, text);
  const row = create('div', {
    display: 'flex',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    gap: '8px',
    marginTop: '16px',
  });
  const dialog = create(
    'dialog',
    {
      width: 'min(320px, 80vw)',
      padding: '20px',
      border: 'none',
      borderRadius: '12px',
      boxShadow: '0 8px 32px rgba(0, 0, 0, 0.3)',
      font: '15px/1.4 Inter-Regular, sans-serif',
      color: '#333',
    },
    heading,
    message,
    ...(field ? [field] : []),
    row,
  );
  dialog.setAttribute('aria-label', title);
  return new Promise((resolve) => {
    const answer = (button: Button | null) => {
      dialog.remove();
      resolve(button);
    };
    buttons.forEach((button, index) => {
      const isMain = index === 0;
      const look = {
        padding: '10px 16px',
        border: `1px solid ${colour}`,
        borderRadius: '6px',
        background: isMain ? colour : 'white',
        color: isMain ? 'white' : colour,
        font: 'inherit',
        cursor: 'pointer',
      };
      const element = create('button', look, button);
      element.addEventListener('click', () => answer(button));
      row.append(element);
    });
    dialog.addEventListener('cancel', () => answer(null));
    document.body.append(dialog);
    dialog.showModal();
  });
}

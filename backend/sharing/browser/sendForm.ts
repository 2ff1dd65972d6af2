/** Sends the fields of a form as JSON, and answers what came back. */
export async function sendForm<Answer>(form: HTMLFormElement) {
  const answer = await fetch(form.action, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify(Object.fromEntries(new FormData(form))),
  });
  if (!answer.ok) throw new Refused(answer.status);
  return (await answer.json()) as Answer;
}

export class Refused extends Error {
  constructor(public status: number) {
    super(String(status));
  }
}

/** One run at a time; the button says so, and what went wrong is told beside it. */
export function onSubmit(run: (form: HTMLFormElement) => Promise<void>) {
  const form = document.querySelector<HTMLFormElement>('form');
  if (!form) return;
  const [button, said] = [form.querySelector('button')!, form.querySelector('.said')!];
  form.addEventListener('submit', async event => {
    event.preventDefault();
    if (button.ariaBusy === 'true') return;
    button.ariaBusy = 'true';
    said.textContent = '';
    try {
      await run(form);
    } catch (error) {
      const refusal = error instanceof Refused ? form.dataset[`on${error.status}`] : undefined;
      said.textContent = refusal ?? form.dataset.failed ?? '';
    }
    button.ariaBusy = 'false';
  });
  // Pressed before, the browser would send it by itself, with all its fields in the address.
  button.disabled = false;
}

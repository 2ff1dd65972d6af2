import { signInAs } from '../accounts/sessions';
import { fillScenario } from '../scenarios/scenarios';
import type { Backend, RegisterRoutes } from '../server/Backend';
import { bodyOf, isRecord, queryOf, textOf, wholeNumber } from '../server/input';
import { Refusal } from '../server/Refusal';
import type { Rule } from './Rules';
import { changeState, stateAsSent } from './stateViews';

/** For tests and for trying things by hand. */
export const controlRoutes: RegisterRoutes = (app, backend) => {
  const { store, outbox, requestLog, rules } = backend;

  app.post('/__dev/reset', async request => {
    const scenario = textOf(bodyOf(request).scenario ?? 'demo', 'scenario');
    resetTo(scenario, backend);
    return { scenario };
  });

  app.get('/__dev/requests', async request => ({
    requests: requestLog.after(wholeNumber(queryOf(request).after ?? 0, 'after')),
  }));

  app.post('/__dev/rules', async request => ({
    id: rules.add(bodyOf(request) as unknown as Rule),
  }));
  app.delete('/__dev/rules', async () => {
    rules.remove();
    return {};
  });
  app.get<{ Params: { id: string } }>('/__dev/rules/:id', async request => ({
    held: rules.heldBy(Number(request.params.id)),
  }));
  app.delete<{ Params: { id: string } }>('/__dev/rules/:id', async request => {
    const { id } = request.params;
    if (!rules.remove(Number(id))) throw new Refusal(404, `There is no rule ${id}.`);
    return {};
  });

  app.get('/__dev/state', async () => stateAsSent(backend));
  app.patch('/__dev/state', async request => {
    const changes = bodyOf(request);
    if (!Object.values(changes).every(isRecord)) {
      throw new Refusal(400, 'Send {collection: {id: record or null}}.');
    }
    return changeState(changes as Record<string, Record<string, unknown>>, backend);
  });

  app.post('/__dev/sign-in', async request => {
    const email = textOf(bodyOf(request).email, 'email');
    const user = store.users.find(each => each.email === email);
    if (!user) throw new Refusal(404, `Nobody has the e-mail address "${email}".`);
    return { token: signInAs(user.id, store) };
  });

  app.get('/__dev/outbox', async () => ({ messages: outbox.messages }));
};

function resetTo(scenario: string, backend: Backend) {
  fillScenario(scenario, backend);
  backend.rules.remove();
  backend.outbox.clear();
  backend.requestLog.clear();
}

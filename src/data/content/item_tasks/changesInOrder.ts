import { currentSession } from '@/core/http/authorization';

/**
 * Changes of one record leave one after another, so that none overtakes an earlier one. Those that
 * still wait at a sign-out never leave: they would go out in the name of the next user.
 */
export function changesInOrder() {
  const newest = new Map<number, Promise<unknown>>();

  return async function inOrder<Answer>(id: number, send: () => Promise<Answer>): Promise<Answer> {
    const session = currentSession();
    const sendAfter = async (before?: Promise<unknown>) => {
      await before?.catch(() => undefined);
      if (session !== currentSession()) throw new Error('The user has signed out');
      return send();
    };
    const answer = sendAfter(newest.get(id));
    newest.set(id, answer);
    try {
      return await answer;
    } finally {
      if (newest.get(id) === answer) newest.delete(id);
    }
  };
}

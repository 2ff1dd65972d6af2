import { currentSession } from '@/core/http/authorization';
import { createTurns } from '@/platform/storage/createTurns';

/**
 * Changes of one record leave one after another, so that none overtakes an earlier one. Those that
 * still wait at a sign-out never leave: they would go out in the name of the next user.
 */
export function changesInOrder() {
  const turns = new Map<number, ReturnType<typeof createTurns>>();
  return <Answer>(id: number, send: () => Promise<Answer>) => {
    const session = currentSession();
    const inTurn = turns.get(id) ?? createTurns();
    turns.set(id, inTurn);
    return inTurn(async () => {
      if (session !== currentSession()) throw new Error('The user has signed out');
      return send();
    });
  };
}

import { call, select, take } from 'typed-redux-saga';
import { isNavigationStackDisplayedSelector } from '@/core/activity/appActivitySelectors';
import { setIsNavigationStackDisplayed } from '@/core/activity/appActivitySlice';
import { EAuthFlowType, EAuthFormType } from '@/data/accounts/auth_form/authFormRecords';
import { openAwaitedCode } from '@/flows/openers/openAuthForms';
import { keptFor } from '@/platform/storage/keptFor';
import type { RootState } from '@/root/store/rootReducer';

const awaited = keptFor(15 * 60 * 1000, 'awaited-code');

const { ENTER_CODE_EMAIL, ENTER_CODE_PHONE } = EAuthFormType;

/**
 * Who reads the code in a mail or message leaves the page for it, and phones close that meanwhile.
 * Passwords aren't kept.
 */
export function* keepAwaitedCode() {
  const { currentForm, currentFlow, email, phone } = yield* select(
    ({ authForm }: RootState) => authForm,
  );
  const sentTo =
    currentForm === ENTER_CODE_EMAIL
      ? { email }
      : currentForm === ENTER_CODE_PHONE
        ? { phone }
        : undefined;
  if (sentTo) yield* call(awaited.keep, { ...sentTo, flow: currentFlow });
  else yield* call(awaited.drop);
}

export function* bringBackAwaitedCode() {
  const { email, phone, flow: kept } = yield* call(awaited.find);
  const flow = Object.values(EAuthFlowType).find(each => each === kept);
  if (!flow) return;
  // A form that a link asks for is opened after this one.
  if (!(yield* select(isNavigationStackDisplayedSelector))) {
    yield* take(setIsNavigationStackDisplayed);
  }
  openAwaitedCode({ flow, email: String(email ?? ''), phone: String(phone ?? '') });
}

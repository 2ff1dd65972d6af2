import { call, select, take } from 'typed-redux-saga';
import { isNavigationStackDisplayedSelector } from '@/core/activity/appActivitySelectors';
import { setIsNavigationStackDisplayed } from '@/core/activity/appActivitySlice';
import { EAuthFlowType, EAuthFormType } from '@/data/accounts/auth_form/authFormRecords';
import { openAwaitedCode } from '@/flows/openers/openAuthForms';
import { deviceStorage } from '@/platform/storage/deviceStorage';
import type { RootState } from '@/root/store/rootReducer';

const KEY = 'awaited-code';

/** After that its code is worth nothing, ms. */
const VALID_MS = 15 * 60 * 1000;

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
  if (sentTo) {
    const kept = JSON.stringify({ ...sentTo, flow: currentFlow, since: Date.now() });
    yield* call(deviceStorage.setItem, KEY, kept);
  } else {
    yield* call(deviceStorage.removeItem, KEY);
  }
}

export function* bringBackAwaitedCode() {
  const { email, phone, flow, since } = JSON.parse(
    (yield* call(deviceStorage.getItem, KEY)) ?? '{}',
  );
  const isValid = Object.values(EAuthFlowType).includes(flow) && Date.now() - since < VALID_MS;
  if (!isValid) return;
  // A form that a link asks for is opened after this one.
  if (!(yield* select(isNavigationStackDisplayedSelector))) {
    yield* take(setIsNavigationStackDisplayed);
  }
  openAwaitedCode({ flow, email: String(email ?? ''), phone: String(phone ?? '') });
}

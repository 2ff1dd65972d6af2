import { useEffect, type ComponentType } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { useSelector } from 'react-redux';
import { AccessCodeForm } from '@/accounts/access_code/AccessCodeForm';
import { EAuthFormType } from '@/accounts/auth_form/authFormRecords';
import { currentFormSelector } from '@/accounts/auth_form/authFormSelectors';
import { FORM_ID } from '@/accounts/form_parts/formId';
import { AuthForm } from '@/accounts/landing/AuthForm';
import { InitialForm } from '@/accounts/landing/InitialForm';
import { Transition } from '@/ui/widgets/Transition';
import { lazyForms } from './lazyForms';

const forms: Partial<Record<EAuthFormType, ComponentType>> = {
  [EAuthFormType.INITIAL]: InitialForm,
  [EAuthFormType.ACCESS_CODE]: AccessCodeForm,
  ...lazyForms,
};

/** From this window width on, forms stand in the middle of its height. */
const ROOMY = 600;

/** Fades each form in. */
export function CurrentForm() {
  const currentForm = useSelector(currentFormSelector);
  const isRoomy = useWindowDimensions().width >= ROOMY;
  const hasChosen = currentForm !== EAuthFormType.INITIAL;
  useEffect(() => {
    // The next form opens at once.
    if (hasChosen) Object.values(lazyForms).forEach(form => form.preload());
  }, [hasChosen]);

  const Form = forms[currentForm] ?? AuthForm;
  return (
    <Transition
      key={currentForm}
      testID={FORM_ID}
      states={states}
      state={1}
      from={0}
      duration={400}
      style={isRoomy && styles.middle}
    >
      <Form />
    </Transition>
  );
}

const states = [{ opacity: 0 }, { opacity: 1 }];

const styles = StyleSheet.create({ middle: { marginVertical: 'auto' } });

import { StyleSheet, useWindowDimensions } from 'react-native';
import { useSelector } from 'react-redux';
import { EAuthFormType } from '@/data/accounts/auth_form/authFormRecords';
import { currentFormSelector } from '@/data/accounts/auth_form/authFormSelectors';
import { FORM_ID } from '@/screens/sign_in/form_parts/formId';
import { InitialForm } from '@/screens/sign_in/landing/InitialForm';
import { Transition } from '@/ui/widgets/Transition';
import { lazyForms } from './lazyForms';

const forms = { ...lazyForms, [EAuthFormType.INITIAL]: InitialForm };

/** From this window width on, forms stand in the middle of its height. */
const ROOMY = 600;

/** Fades each form in. */
export function CurrentForm() {
  const currentForm = useSelector(currentFormSelector);
  const isRoomy = useWindowDimensions().width >= ROOMY;
  const Form = forms[currentForm];
  return (
    <Transition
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

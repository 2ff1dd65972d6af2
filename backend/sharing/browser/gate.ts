import './clicks';
import { onSubmit, sendForm } from './sendForm';

/** In front of a closed item: the form opens it. */
onSubmit(async form => {
  await sendForm(form);
  location.reload();
});

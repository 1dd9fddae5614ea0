import { refreshListLeft } from '../kit/listLeft';
import { orToast, toast } from '../kit/toast';
import { addRecipes } from './calls';
import type { FromRecipes } from './records';
import { addedText } from './words';

/** Puts recipes' ingredients on the list and says how it went. Returns whether it went through. */
export const shopFor = (wanted: FromRecipes) =>
  orToast(async () => {
    toast(addedText((await addRecipes(wanted)).added));
    void refreshListLeft();
  });

import { fieldSelector } from '@/core/state/fieldSelector';
import type { AuthFormState } from './authFormSlice';

const field = fieldSelector((state: { authForm: AuthFormState }) => state.authForm);

export const currentFlowSelector = field('currentFlow');
export const currentFormSelector = field('currentForm');
export const accessCodeSelector = field('accessCode');
export const emailFormSelector = field('email');
export const passwordFormSelector = field('password');
export const phoneFormSelector = field('phone');
export const firstNameSelector = field('firstName');
export const lastNameSelector = field('lastName');
export const isAuthDataMissingSelector = field('isAuthDataMissing');
export const isTermsConditionsVisibleSelector = field('isTermsConditionsVisible');
export const recoveryTokenSelector = field('recoveryToken');
export const userSelectedCountryCodeSelector = field('userSelectedCountryCode');

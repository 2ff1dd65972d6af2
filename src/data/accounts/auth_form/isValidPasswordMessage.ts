/** What is wrong with a new password, in English as shown; "" when nothing is. */
export function isValidPasswordMessage(password = ''): string {
  if (!password) return "Password shouldn't be empty";
  if (password.length < 8) return 'Password must contain at least 8 characters';
  if (!/[0-9]/.test(password)) return 'Password must contain number';
  if (!/[A-Z]/.test(password)) return 'Password must contain uppercase letter';
  return '';
}

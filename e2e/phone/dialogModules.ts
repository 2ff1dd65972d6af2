import type { PhoneSystem } from './PhoneSystem';

type Buttons = Partial<Record<'buttonPositive' | 'buttonNegative' | 'buttonNeutral', string>>;
type Texts = { title?: string; message?: string };

/** The system's own dialogs and share sheets: journeys press their buttons like the app's. */
export function dialogModules({ show }: PhoneSystem): Record<string, object> {
  const androidButtons = { buttonPositive: -1, buttonNegative: -2, buttonNeutral: -3 };
  const actions = { buttonClicked: 'buttonClicked', dismissed: 'dismissed' };
  return {
    DialogManagerAndroid: {
      getConstants: () => ({ ...androidButtons, ...actions }),
      showAlert(
        { title = '', message = '', ...buttons }: Texts & Buttons,
        _fail: () => void,
        act: (action: string, key: number) => void,
      ) {
        const keys = Object.keys(androidButtons) as (keyof Buttons)[];
        show({
          texts: [title, message],
          buttons: keys.flatMap(key => {
            const text = buttons[key];
            const press = () => act(actions.buttonClicked, androidButtons[key]);
            return text ? { text, press } : [];
          }),
        });
      },
    },
    AlertManager: {
      alertWithArgs(
        { title = '', message = '', buttons }: Texts & { buttons: Record<number, string>[] },
        act: (id: number) => void,
      ) {
        const all = buttons.flatMap(button => Object.entries(button));
        show({
          texts: [title, message],
          buttons: all.map(([id, text]) => ({ text, press: () => act(Number(id)) })),
        });
      },
    },
    ShareModule: { share: async () => ({ action: 'sharedAction' }) },
    ActionSheetManager: {
      showShareActionSheetWithOptions: (
        _shared: object,
        _fail: () => void,
        done: (isShared: boolean) => void,
      ) => done(true),
    },
  };
}

/** The provider's answer goes on by itself; without scripts its button sends it. */
document.forms[0].submit();

export {};

const x =
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 240 240"><rect width="240" height="240" fill="#cde"/></svg>';
export const logos = { vesks: x, quillfern: x, brindlewick: x, pellwick: x, tansyholt: x };

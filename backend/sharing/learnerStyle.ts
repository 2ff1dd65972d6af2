export const learnerStyle = `
* { scrollbar-width: thin; scrollbar-color: #c3c9d4 transparent }
* { box-sizing: border-box }
:root { color-scheme: light }
body { --ground: #fff; --card: #f4f6fc; --blue: #1253fa; margin: 0; height: 100dvh; display: grid;
  place-items: center; background: #eef2fb; color: #313235; font: 16px/24px Rubik, system-ui, sans-serif }
main { position: relative; display: flex; flex-direction: column; width: 100%; height: 100%; max-width: 560px;
  overflow: hidden; background: var(--ground) center / cover }
@media (min-width: 600px) and (min-height: 560px) {
  main { height: min(100dvh - 48px, 860px); border-radius: 24px; box-shadow: 0 8px 32px #1253fa1a } }
main.quiz { background: var(--quiz) center / cover }
main.quiz p, main.quiz .choice, main.quiz textarea { color: inherit } main.quiz .choice, main.quiz textarea { color: #313235 }
header { padding: 12px 16px 8px }
.bars { display: flex; gap: 4px }
.bars i { flex: 1; height: 4px; border-radius: 2px; background: #cdd1d4 }
.bars i.on { background: var(--blue) }
h1 { margin: 10px 0 0; font-size: 17px; line-height: 22px; font-weight: 600; overflow: hidden;
  text-overflow: ellipsis; white-space: nowrap }
h2 { overflow-wrap: anywhere; margin: 0 0 8px; font-size: 24px; line-height: 31px; font-weight: 600; text-wrap: balance }
p { margin: 0 0 16px; color: #5c6977 }
.step { flex: 1; min-height: 0; overflow: auto; padding: 12px 16px 24px }
.step[hidden], [hidden] { display: none }
.stage { display: grid; grid: 100% / 100%; place-items: center; overflow: hidden; padding: 0; background: #10141c }
.stage > * { width: 100%; height: 100%; border: 0; object-fit: contain }
.stage p { height: auto; padding: 32px; color: #fff; text-align: center }
.middle { display: flex; flex-direction: column; justify-content: safe center; text-align: center }
.middle > * { flex: none }
.cover { width: 100%; max-height: 34vh; margin-bottom: 20px; border-radius: 16px; object-fit: cover }
fieldset { display: grid; gap: 10px; margin: 16px 0; padding: 0; border: 0 }
.choice { display: flex; gap: 12px; align-items: center; min-height: 56px; padding: 12px 16px; cursor: pointer;
  border: 1.5px solid #dee1e3; border-radius: 16px; background: #fff }
.choice:has(:checked) { border-color: var(--blue); background: #eaf1ff }
.choice.good { border-color: #1b8a4b; background: #e5f6ec }
.choice.bad { border-color: #b53333; background: #fbecec }
.choice input { flex: none; width: 20px; height: 20px; margin: 0; accent-color: var(--blue) }
[dir=rtl] textarea:placeholder-shown { direction: rtl }
textarea, .field { display: block; width: 100%; padding: 14px 16px; border: 1.5px solid #dee1e3; border-radius: 16px;
  background: #fff; color: inherit; font: inherit; resize: vertical }
.field { margin-bottom: 12px; height: 52px }
label.name { display: block; margin-bottom: 6px; font-size: 14px; text-align: start }
.said { min-height: 24px; margin: 12px 0; color: inherit; font-weight: 500 }
.cards { display: grid; gap: 12px }
.card { padding: 24px 20px; border-radius: 16px; font-size: 20px; line-height: 28px; color: #1d2733;
  white-space: pre-wrap; overflow-wrap: anywhere }
.lessons { display: grid; gap: 8px; margin: 0; padding: 0; list-style: none }
.lessons button { display: flex; gap: 12px; align-items: center; width: 100%; padding: 8px; border: 0;
  border-radius: 12px; background: var(--card); color: inherit; font: inherit; text-align: start }
.lessons button:disabled { opacity: 1 }
.lessons span { min-width: 0; overflow-wrap: anywhere }
.lessons img, .lessons i { flex: none; width: 44px; height: 44px; border-radius: 8px; object-fit: cover;
  background: #dbe1f6 }
footer { display: flex; gap: 10px; padding: 12px 16px max(16px, env(safe-area-inset-bottom)) }
button { cursor: pointer } button:disabled { cursor: default }
.button { flex: 1; min-height: 50px; padding: 0 24px; border: 0; border-radius: 25px; background: var(--blue);
  color: #fff; font: 500 16px/20px Rubik, system-ui, sans-serif }
.button:disabled { background: #e8e8e8; color: #6a6a6a }
.button.quiet { flex: none; background: #fff; color: var(--blue); box-shadow: inset 0 0 0 1.5px #d9d9d9 }
:focus-visible { outline: 3px solid #5685fd; outline-offset: 2px }
.shared { display: flex; gap: 14px; align-items: center; margin-bottom: 24px; padding: 12px; border-radius: 16px;
  background: var(--card); text-align: start }
.shared img { flex: none; width: 56px; height: 76px; border-radius: 10px; object-fit: cover }
.shared b, .shared span { display: block; overflow-wrap: anywhere } .shared b { font-weight: 600 }
.shared span { color: #5c6977; font-size: 14px }
.forgotten { margin: -4px 0 0; text-align: end; font-size: 14px }
.roads { display: flex; flex-wrap: wrap; justify-content: center; gap: 4px 20px; margin: 8px 0 0 }
.forgotten a, .roads a { padding: 8px 0; color: var(--blue); font-weight: 500; text-decoration: none } :is(.forgotten, .roads) a:hover { text-decoration: underline }
.score { font-size: 56px; line-height: 64px; font-weight: 700; color: var(--blue) }
`;

import type { Suggestions } from './processingPlan';

interface Transcript {
  lines: string[];
  suggestions: Suggestions;
}

type Sentence = Record<string, string> & { en: string };

/** Videos are not really listened to: each upload "says" the next of these. */
const spoken: { sentences: Sentence[]; suggestions: Suggestions }[] = [
  {
    sentences: [
      {
        en: 'Hello, and welcome to the team.',
        es: 'Hola, te damos la bienvenida al equipo.',
        he: 'שלום, וברוכים הבאים לצוות.',
        fr: "Bonjour et bienvenue dans l'équipe.",
        de: 'Hallo und willkommen im Team.',
        pt: 'Olá e boas-vindas à equipa.',
      },
      {
        en: 'Every morning begins with a short walk around the shop.',
        es: 'Cada mañana empieza con una vuelta corta por la tienda.',
        he: 'כל בוקר מתחיל בסיבוב קצר בחנות.',
        fr: 'Chaque matin commence par un petit tour du magasin.',
        de: 'Jeder Morgen beginnt mit einem kurzen Rundgang durch den Laden.',
        pt: 'Todas as manhãs começam com uma volta curta pela loja.',
      },
      {
        en: 'Look at the floor, the lights and the emergency exit.',
        es: 'Mira el suelo, las luces y la salida de emergencia.',
        he: 'בדקו את הרצפה, את התאורה ואת יציאת החירום.',
        fr: 'Regardez le sol, les lumières et la sortie de secours.',
        de: 'Schau auf den Boden, die Lampen und den Notausgang.',
        pt: 'Olha para o chão, as luzes e a saída de emergência.',
      },
      {
        en: 'If something is in the way, move it before we open.',
        es: 'Si algo estorba, quítalo antes de abrir.',
        he: 'אם משהו חוסם את הדרך, הזיזו אותו לפני הפתיחה.',
        fr: "Si quelque chose gêne, déplacez-le avant l'ouverture.",
        de: 'Wenn etwas im Weg steht, räum es weg, bevor wir öffnen.',
        pt: 'Se algo estiver no caminho, tira-o antes de abrirmos.',
      },
    ],
    suggestions: {
      name: 'The morning round',
      cover_keyword: 'shop',
      summary: [
        'Walk around the shop before it opens.',
        'Check the floor, the lights and the emergency exit.',
        'Clear whatever is in the way.',
      ],
      question: {
        open: { question: 'What would you look at first on your morning round?' },
        mcq: {
          question: 'What has to be clear before the shop opens?',
          answers: [
            { text: 'The emergency exit', is_correct: true },
            { text: 'The car park', is_correct: false },
            { text: 'The staff room', is_correct: false },
          ],
        },
        survey: {
          question: 'How long does your morning round take?',
          answers: [
            { text: 'Under five minutes', is_correct: false },
            { text: 'Five to ten minutes', is_correct: false },
            { text: 'Longer', is_correct: false },
          ],
        },
      },
    },
  },
  {
    sentences: [
      {
        en: 'A good boot is only as good as its lacing.',
        es: 'Una buena bota vale lo que vale su atado.',
        he: 'נעל טובה היא טובה רק כמו השריכה שלה.',
        fr: 'Une bonne chaussure ne vaut que par son laçage.',
        de: 'Ein guter Stiefel ist nur so gut wie seine Schnürung.',
        pt: 'Uma boa bota só é boa se estiver bem apertada.',
      },
      {
        en: 'Loosen all laces first and push the heel right back.',
        es: 'Afloja primero todos los cordones y lleva el talón hasta atrás.',
        he: 'שחררו קודם את כל השרוכים ודחפו את העקב עד הסוף.',
        fr: 'Desserrez tous les lacets et calez bien le talon.',
        de: 'Lockere zuerst alle Schnürsenkel und schieb die Ferse ganz nach hinten.',
        pt: 'Alarga primeiro todos os atacadores e encosta bem o calcanhar.',
      },
      {
        en: 'Pull firmly over the instep, and gently at the top.',
        es: 'Tira con fuerza sobre el empeine y con suavidad arriba.',
        he: 'הדקו היטב מעל גב כף הרגל, ובעדינות למעלה.',
        fr: 'Serrez bien sur le cou-de-pied, et doucement en haut.',
        de: 'Zieh über dem Spann fest an und oben nur leicht.',
        pt: 'Aperta com força sobre o peito do pé e de leve em cima.',
      },
      {
        en: 'Walk a few steps downhill: your toes must not touch.',
        es: 'Baja unos pasos: los dedos no deben tocar.',
        he: 'לכו כמה צעדים במורד: האצבעות לא צריכות לגעת.',
        fr: 'Descendez de quelques pas : les orteils ne doivent pas toucher.',
        de: 'Geh ein paar Schritte bergab: Die Zehen dürfen nicht anstoßen.',
        pt: 'Desce alguns passos: os dedos não podem tocar.',
      },
    ],
    suggestions: {
      name: 'Lacing boots that hold',
      cover_keyword: 'boots',
      summary: [
        'Loosen all laces and push the heel back.',
        'Firm over the instep, gentle at the top.',
        'Test it downhill.',
      ],
      question: {
        open: { question: 'Which boots give your customers the most trouble, and why?' },
        mcq: {
          question: 'Where do the laces have to be firm?',
          answers: [
            { text: 'Over the instep', is_correct: true },
            { text: 'At the very top', is_correct: false },
            { text: 'Over the toes', is_correct: false },
          ],
        },
        survey: {
          question: 'How do you lace your own boots?',
          answers: [
            { text: 'The same all the way', is_correct: false },
            { text: 'With a knot over the instep', is_correct: false },
          ],
        },
      },
    },
  },
];

export const transcripts: Transcript[] = spoken.map(({ sentences, suggestions }) => ({
  lines: sentences.map(({ en }) => en),
  suggestions,
}));

/** Every known sentence with its translations. */
export const phrases = new Map(
  spoken.flatMap(({ sentences }) => sentences.map(sentence => [sentence.en, sentence])),
);

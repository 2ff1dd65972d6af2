/** What learners wrote, by vesk: answers to its open question, and remarks in its discussion. */
export const learnersWords: Record<number, { answers?: string[]; remarks?: string[] }> = {
  301: {
    remarks: [
      'The part about the hip belt finally made sense.',
      'Could you show it with the small model, too?',
      'Tried it this morning with three customers. Works!',
      'What do you do when the torso length is between two sizes?',
    ],
  },
  302: {
    remarks: ['Now I know why my picnics end in the rain.', 'Which map do we print for the dock?'],
  },
  304: {
    remarks: [
      'We count in the wrong order at the dock. Not any more.',
      'Does this go for the aluminium ones, too?',
      'Please show how to turn the boat onto the rack.',
      'My back says thank you.',
      'Can we get a second pair of padded racks for Lakeside?',
    ],
  },
  307: {
    remarks: [
      'The meeting point is behind the bike shed now, isn’t it?',
      'Good that somebody says it: leave the till.',
      'Who takes the visitors’ list outside?',
    ],
  },
  308: {
    answers: [
      'My grandfather’s rucksack',
      'A wool blanket that has been to every camp since 1987. It smells of smoke, one corner is burnt and nobody may wash it. My children learned to walk on it, and when we open the car boot and it is there, everybody knows that the holidays have begun. I have bought lighter ones, warmer ones and one that folds into its own pocket. They are all in the cellar. The blanket lies on the sofa.',
      'The stove.\nThe kettle.\nThe dented cup.',
      'My old headlamp, see the picture.',
      'הסכין של אבא',
      'Boots. Resoled three times.',
    ],
    remarks: ['How long does one tin last?', 'Ours hangs in the shop window now.'],
  },
  310: {
    remarks: [
      'Best first week I ever had.',
      'The coffee is on the second floor, behind the tents.',
    ],
  },
  312: {
    answers: [
      'A spare pair of socks',
      'Something warm.\nSomething dry.\nSomething sweet.',
      'Chocolate, for whoever gets quiet',
      'My old headlamp, see the picture.',
      'A whistle',
    ],
    remarks: ['The spare one saved us on Friday.', 'Do we charge them at the dock or in the shop?'],
  },
  314: { remarks: ['Two minutes? I need five.', 'The brake check belongs first.'] },
  324: { remarks: ['Next year with more shade, please.', 'The lake was warm.'] },
  328: {
    answers: ['“Take your time. The stoves are warm today.”', 'I ask where the next trip goes.'],
  },
  342: {
    answers: [
      'איך עבר עליכם הבוקר?',
      'אני כאן בשבילכם',
      'סבלנות, וחיוך',
      'קודם כול שם, אחר כך טופס',
    ],
    remarks: ['ניסינו הבוקר, עובד', 'אפשר לתלות את זה בקבלה?'],
  },
};

/** Where nothing was written for a vesk. */
export const anyRemarks = {
  en: [
    'Short and clear, thank you.',
    'Watched it twice. Good one.',
    'Can we have this as a poster?',
  ],
  he: ['תודה, עזר לי מאוד', 'קצר וברור', 'אפשר להדפיס את זה?'],
};

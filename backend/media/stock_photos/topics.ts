/** What photos show, in the words of the app's languages: en, es, fr, de, pt, he. */
const words = {
  aurora: 'aurora northern polar boreal aurore boréale nordlicht polarlicht זוהר צפוני',
  balloons: 'balloon balloons globo globos ballon ballons luftballon balão balões בלון בלונים',
  beach: 'beach coast sand playa costa arena plage côte sable strand küste praia areia חוף חול',
  bicycle:
    'bicycle bike cycling bicicleta ciclismo vélo cyclisme fahrrad rad radfahren אופניים רכיבה',
  books:
    'book books library reading libro libros biblioteca leer livre livres bibliothèque lecture buch bücher bibliothek lesen livro livros ler ספר ספרים ספרייה קריאה',
  boots:
    'boot boots shoe shoes bota botas zapato zapatos chaussure chaussures botte stiefel schuh schuhe sapato sapatos מגף מגפיים נעל נעליים',
  breakfast:
    'breakfast morning desayuno mañana petit-déjeuner matin frühstück morgen pequeno-almoço manhã ארוחת בוקר',
  camping:
    'camp camping tent outdoor acampar tienda campamento tente zelt zelten draußen acampamento barraca tenda מחנאות אוהל קמפינג',
  canoe:
    'canoe canoes canoeing kayak paddle canoa piragua remo canoë canoé pagaie kanu kajak paddeln canoagem caiaque קאנו סירה חתירה קיאק',
  city: 'city town building skyline ciudad edificio ville bâtiment stadt gebäude cidade edifício עיר בניין בניינים',
  clothes: 'clothes clothing fashion ropa moda vêtements mode kleidung roupa בגדים אופנה',
  clouds: 'cloud clouds nube nubes nuage nuages wolke wolken nuvem nuvens ענן עננים',
  coffee:
    'coffee cup cappuccino break café taza pausa tasse kaffee pause chávena xícara קפה ספל הפסקה',
  colours:
    'colour colours color colors colorful colores couleur couleurs farbe farben bunt cor cores צבע צבעים צבעוני',
  computer:
    'computer keyboard technology software ordenador teclado tecnología ordinateur clavier technologie tastatur technik computador tecnologia מחשב מקלדת טכנולוגיה',
  creativity:
    'creative creativity art design creativo arte créatif kreativ kunst criativo יצירתיות אמנות עיצוב',
  delivery:
    'delivery shipping logistics entrega envío logística livraison lieferung versand logistik envio משלוח אספקה',
  desert: 'desert dune dunes desierto duna désert wüste düne deserto מדבר דיונה דיונות',
  field:
    'field farm countryside campo granja champ campagne ferme feld bauernhof quinta fazenda שדה חווה',
  flowers:
    'flower flowers lavender flor flores lavanda fleur fleurs lavande blume blumen lavendel פרח פרחים לבנדר',
  fog: 'fog mist niebla brouillard brume nebel nevoeiro neblina ערפל',
  food: 'food cooking kitchen comida cocina nourriture cuisine essen kochen küche cozinha אוכל בישול מטבח',
  forest:
    'forest tree trees wood woods bosque árbol forêt arbre wald baum bäume floresta árvore יער עץ עצים',
  fruit:
    'fruit fruits orange lemon vitamin fruta frutas naranja limón citron obst zitrone frucht laranja limão פרי פירות תפוז לימון',
  health:
    'health healthy wellness safety salud sano seguridad santé sécurité gesundheit gesund sicherheit saúde segurança בריאות בטיחות',
  ideas:
    'idea ideas brainstorm innovation idées idée idee ideen innovación ideia ideias inovação רעיון רעיונות חדשנות',
  lake: 'lake lago lac see seen lagoa אגם',
  learning:
    'learning learn training course education aprender formación curso educación apprendre formation cours éducation lernen schulung kurs bildung aprendizagem formação educação למידה ללמוד הדרכה קורס',
  lights: 'light lights luz luces lumière lumières licht lichter luzes אור אורות',
  medicine:
    'medicine pill pills pharmacy hospital medicina pastilla farmacia médicament pilule pharmacie medizin tablette apotheke medicamento comprimido farmácia תרופה תרופות כדור בית מרקחת',
  mountain:
    'mountain mountains hiking peak montaña senderismo montagne randonnée berg berge wandern gipfel montanha caminhada הר הרים טיול',
  nature: 'nature landscape naturaleza paisaje paysage natur landschaft natureza paisagem טבע נוף',
  night: 'night evening noche soirée nuit nacht abend noite לילה ערב',
  office:
    'office work desk business meeting oficina trabajo reunión bureau travail réunion büro arbeit schreibtisch besprechung escritório trabalho reunião משרד עבודה שולחן פגישה עסקים',
  parcel:
    'parcel box package boxes paquete caja colis carton boîte paket karton schachtel pacote caixa encomenda חבילה קופסה ארגז',
  party:
    'party celebration birthday event fiesta celebración cumpleaños fête anniversaire événement feier fest geburtstag festa celebração aniversário מסיבה חגיגה יום הולדת אירוע',
  planning:
    'plan planning project strategy schedule planificación proyecto estrategia projet stratégie planung projekt strategie planeamento projeto estratégia תכנון פרויקט אסטרטגיה תוכנית',
  plants:
    'plant plants leaf leaves green planta hoja verde plante feuille vert pflanze pflanzen blatt blätter grün folha צמח צמחים עלה עלים ירוק',
  school:
    'school class student escuela clase école classe étudiant schule klasse schüler escola aula בית ספר כיתה תלמיד',
  sea: 'sea ocean wave mar océano ola mer océan vague meer ozean welle oceano onda ים אוקיינוס גל',
  selling:
    'sales selling customer service retail ventas cliente servicio vente client verkauf kunde handel vendas serviço מכירות לקוח לקוחות שירות',
  shop: 'shop store shelf market tienda estante mercado magasin boutique étagère laden geschäft regal loja prateleira חנות מדף שוק',
  sky: 'sky cielo ciel himmel céu שמיים',
  sport: 'sport sports fitness deporte deportes esporte desporto ספורט כושר',
  stars: 'star stars space estrella estrellas étoile étoiles stern sterne estrela כוכב כוכבים חלל',
  success:
    'success goal winner motivation happy éxito meta succès but réussite erfolg ziel glücklich sucesso objetivo הצלחה יעד מוטיבציה',
  sunset:
    'sunset sunrise sun atardecer amanecer sol coucher lever soleil sonnenuntergang sonnenaufgang sonne pôr-do-sol nascer שקיעה זריחה שמש',
  team: 'team people together friends group welcome colleagues equipo gente juntos amigos grupo bienvenida équipe gens ensemble amis groupe bienvenue leute zusammen freunde gruppe willkommen equipe equipa pessoas צוות אנשים יחד חברים קבוצה ברוכים',
  travel:
    'travel holiday trip journey viaje vacaciones voyage vacances reise urlaub viagem férias נסיעה חופשה מסע',
  walking:
    'walk walking path step caminar paso marche chemin pas gehen weg schritt caminhar passo הליכה צעד דרך',
  water: 'water agua eau wasser água מים',
  winter:
    'winter snow ice cold invierno nieve hielo hiver neige glace schnee eis inverno neve gelo חורף שלג קרח',
  writing:
    'write writing notebook pen note notes escribir cuaderno nota écrire cahier stylo schreiben heft stift notiz escrever caderno caneta כתיבה מחברת עט פתק',
};

export type Topic = keyof typeof words;

/** Without capitals, accents and vowel points. */
export const simplify = (text: string) =>
  text
    .toLowerCase()
    .normalize('NFD')
    .replace(/[\u0300-\u036f\u0591-\u05c7]/g, '');

const topics = Object.entries(words).map(([topic, text]) => ({
  topic: topic as Topic,
  words: simplify(text).split(' '),
}));

/** Fewer letters begin too many words. */
const MIN_BEGINNING = 4;
const LONGEST_ENDING = 2;

/** "canoe" and "canoes", "wander" and "wandern". */
const isForm = (word: string, known: string) =>
  word === known ||
  (word.length >= MIN_BEGINNING && known.startsWith(word)) ||
  (known.length >= MIN_BEGINNING &&
    word.startsWith(known) &&
    word.length <= known.length + LONGEST_ENDING);

/** The topics that a word names. */
export const topicsOf = (word: string) =>
  topics
    .filter(({ words: known }) => known.some(each => isForm(word, each)))
    .map(({ topic }) => topic);

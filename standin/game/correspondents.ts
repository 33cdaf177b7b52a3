import type { Role } from "./Role";

/** How somebody writes: what they begin with, what they answer to which words, and to anything else. */
interface Voice {
  readonly greetings: readonly string[];
  readonly answers: readonly (readonly [words: RegExp, answer: string])[];
  readonly others: readonly string[];
}

const marriage = /婚|親事|嫁|娶|媳|婿|提親/;
const children = /孩|兒|女|子嗣|後裔|孫/;
const money = /銀|錢|價|貨|生意|買|賣|帳|賬/;
const food = /茶|酒|飯|吃|宴|糕|魚/;
const health = /安|病|身體|保重|康/;

/** A neighbour's number tells which of these is his. */
const voices: readonly Voice[] = [
  {
    // She knows everything about everybody.
    greetings: [
      "親家！你可聽說了？城東趙家的公子翻牆摘杏，摔進了自家的染缸，如今走到哪兒都是一抹靛藍。你千萬別說是我講的！",
      "親家，前日見你家門前停了三輛馬車，是來談生意的，還是來說親的？我一夜沒睡好，快回信告訴我！",
    ],
    answers: [
      [
        marriage,
        "哎呀，親事！我就知道！哪家的？多大了？屬什麼？你且別聲張，我先替你打聽打聽，三天之內連他祖父打不打呼嚕都問得出來。",
      ],
      [children, "孩子們像誰我最清楚：眼睛像你，嘴巴像我，能說！下回帶來住幾日，我把城裡的故事從頭講一遍。"],
      [money, "說到銀子，你可別往外傳——錢莊的何掌櫃昨兒換了三把新鎖，我看哪，是賺大了！"],
    ],
    others: [
      "你的信我讀了三遍，又唸給隔壁聽了一遍。放心，就只有隔壁，還有隔壁的隔壁。",
      "就這些？親家，你信裡一定還藏著什麼沒說。不急，我後天親自上門來問！",
    ],
  },
  {
    // He was a soldier and still saves on words.
    greetings: ["橋修好了。路通。有事，傳信。有酒，傳人。", "北邊下雪。貨晚三日。勿念。"],
    answers: [
      [food, "酒，有。肉，有。來。"],
      [money, "價可。貨到付銀。不賒。"],
      [marriage, "好事。日子定了說一聲。我帶刀——切喜糕用的。"],
      [health, "能吃，能睡，能打。你也保重。"],
    ],
    others: ["信到。已閱。可。", "知道了。話不多，情在。"],
  },
  {
    // He makes a poem of everything.
    greetings: [
      "橋頭柳色又新，獨坐無聊，得句曰：「春水初生，親家未來，鴨先來了。」末句欠佳，望賜教。",
      "昨夜月好，臨窗研墨欲寄相思，墨未乾，貓已過。紙上梅花數朵，實乃貓足，請勿見笑。",
    ],
    answers: [
      [food, "讀君此信，如飲新茶，舌底生津。附詩半首：「一壺煮盡江南雨——」下半首待君攜酒來換。"],
      [money, "銀錢之事，俗則俗矣，然無銀則無紙，無紙則無詩。故此事極雅，在下深以為然。"],
      [marriage, "「紅燭照橋兩岸親」，好句！為配此句，這門親事非結不可。"],
    ],
    others: [
      "來信字字珠璣，已裱好掛於書房。唯第三行有一墨點，甚是孤高，在下對它看了半日。",
      "君問歸期未有期……咦，君並未問。無妨，詩已寫成，一併奉上。",
    ],
  },
  {
    // He counts every coin, and what this letter has cost him.
    greetings: [
      "親家安好。本欲長敘，然紙價又漲兩文，故此信只寫半張。另半張隨信附上，望你回信時用。",
      "府上上月借去的竹梯，若已用畢，盼歸還。若未用畢，亦盼歸還。",
    ],
    answers: [
      [money, "談錢好，談錢不傷情，少給才傷情。你報的數，我減一成，再抹個零頭，便是一家人的價了。"],
      [food, "請我吃飯？幾時？在何處？我從今日起便不吃早飯，免得屆時浪費。"],
      [marriage, "親事甚好！聘禮從簡，嫁妝從豐，酒席嘛……可否與你家下月的壽宴併作一桌？"],
    ],
    others: [
      "信收到了。你的信封完好，我翻過來又用了一次，你瞧瞧，可是看不出來？",
      "一封信五文，你我往來十封，便是半百。情義無價，但我記了帳。",
    ],
  },
  {
    // She thinks of dinner, and of yours, too.
    greetings: [
      "親家，新蒸的桂花糕給你留了一籠，又怕涼了，我先替你吃了。下一籠一定留住，你快些來！",
      "昨日燉了一鍋蓮藕排骨，香得街口的衙役都走錯了門。這方子我只傳親家：火要小，話要少，湯才清。",
    ],
    answers: [
      [food, "說到吃的，你可算問對人了！先備三斤鮮魚、一把嫩薑，其餘的別動，等我來動手。"],
      [
        health,
        "身子不爽利就喝薑棗茶，早一碗晚一碗。還不好，就再添一碗雞湯。世上沒有一碗湯治不好的病，若有，便兩碗。",
      ],
      [children, "孩子瘦了沒有？瘦了就送我這兒來，住半個月，保管你在門口認不出他。"],
    ],
    others: [
      "信我看了，看時鍋裡正燜著肉，有一處被油點糊了，可是什麼要緊事？再寫一遍吧，我不掀鍋了。",
      "你忙歸忙，飯要按時吃。隨信一包芝麻糖，若路上化了，舔信封也是一樣的。",
    ],
  },
  {
    // Young, loud, and always about to make a fortune.
    greetings: [
      "大哥大嫂！我想到一樁穩賺不賠的買賣：把冬天的雪存到夏天賣！如今只差一座冰窖，還有雪，還有本錢！",
      "我買船了！雖然是半艘，但是前半艘！等賺了錢就把後半艘也買下來！",
    ],
    answers: [
      [money, "本錢的事您放心，上回的已經快要開始準備回來了！這回一定成，我連慶功宴的菜單都寫好了！"],
      [marriage, "親事？！我？！我連船都只有半艘！……那個，對方會划船嗎？"],
      [health, "我好得很！昨天從桅杆上掉下來，正好掉在賣棉花的船上，順便談成了一筆棉花生意！"],
    ],
    others: [
      "您的信我收到了！一個字一個字都是金玉良言！我這就照著做——對了，您說的是做什麼來著？",
      "哈哈哈看完信我又有了新主意！先不說，說了就不驚喜了！您最近別去東碼頭就是！",
    ],
  },
];

const voiceOf = ({ id }: Role) => voices[Number(id) % voices.length] as Voice;
const turn = (list: readonly string[], count: number) => list[count % list.length] as string;

export const greetingOf = (writer: Role, count = 0) => turn(voiceOf(writer).greetings, count);

/** What somebody answers to a letter. Where no word tells what it is about, `count` picks a general answer. */
export function answerOf(writer: Role, letter: string, count: number): string {
  const { answers, others } = voiceOf(writer);
  return answers.find(([words]) => words.test(letter))?.[1] ?? turn(others, count);
}

// Which design a building has.
import { dice } from "../draw";
import { ramps } from "../look";
import * as business from "./businesses";
import type { Design } from "./Design";
import { cityGate, garden, gateway, pavilion, plot, pond, trainingGround } from "./gardens";
import { bank, castle, pier, prison, senate, temple } from "./landmarks";
import { blossom, ginkgo, lampPost, pot, rock, tree } from "./props";
import { ruin } from "./ruin";

const { rose, gold, plum, cinnabar } = ramps;

/** Houses of the town itself don't grow: they are large from the start. */
const grown =
  (design: Design): Design =>
  (level, seed) =>
    design(level + 4, seed);

/** The design is found by a word in the building's name; the first match holds. */
const designs: readonly [words: RegExp, design: Design][] = [
  [/磨坊/, business.mill],
  [/伐木/, business.lumberyard],
  [/獵/, business.hunters],
  [/塾|學/, business.school],
  [/雜貨/, business.grocer],
  [/茶/, business.teaGarden],
  [/窯|瓷/, business.pottery],
  [/鏢/, business.escort],
  [/書/, business.printers],
  [/綢|布|織/, business.draper],
  [/酒/, business.brewery],
  [/鐵/, business.smithy],
  [/武館/, business.fencing],
  [/藥|醫/, business.apothecary],
  [/珠寶/, business.jeweller],
  [/錢莊/, bank],
  [/府邸/, castle],
  [/倉/, grown(business.warehouse)],
  [/牢|獄/, prison],
  [/元老院/, senate],
  [/公會|會館/, grown(business.guildHall)],
  [/演武/, trainingGround],
  [/宴/, grown(business.feastHall)],
  [/衙/, business.office],
  [/城門|驛/, cityGate],
  [/牌坊/, gateway],
  [/古跡|遺/, ruin],
  [/廟|寺|塔|閣/, temple],
  [/碼頭|港|渡/, pier],
  [/樓/, grown(business.riverInn)],
  [/田/, plot],
  [/亭/, pavilion],
  [/池/, pond],
  [/燈/, garden([0.5, 0.5, lampPost(), 1.3])],
  [/石/, garden([0.4, 0.4, rock("lake", 1.5)], [0.74, 0.74, pot(rose), 0.7])],
  [
    /花|牡丹|圃/,
    garden([0.3, 0.5, pot(rose), 1.2], [0.55, 0.3, pot(plum), 1.2], [0.7, 0.72, pot(cinnabar), 1.2]),
  ],
  [/招財/, garden([0.5, 0.5, ginkgo(), 1.1], [0.78, 0.78, pot(gold), 0.6])],
  [/桃|梅|櫻/, garden([0.5, 0.5, blossom()])],
  [/樹|木/, garden([0.5, 0.5, tree()])],
];

/** The design for a building's name. Names without such a word always get the same house for the same seed. */
export const designFor = (name: string, seed: string): Design =>
  designs.find(([words]) => words.test(name))?.[1] ?? business.anyHouse(dice(seed)());

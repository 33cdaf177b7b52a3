// The face lies around (0, 0): chin at 98, parting at -84. All other parts of a person hang on these measures.
import { disc, down, glow, line, mix, oval, put, round, shape } from "../draw";
import type { Person } from "./Person";

const mirrored = (body: string) => body + put("scale(-1 1)", body);

function outline({ sex, age, face }: Person): string {
  if (age === "child")
    return "M-78 -10C-82 38 -62 74 -34 86C-14 94 14 94 34 86C62 74 82 38 78 -10C78 -76 44 -108 0 -108C-44 -108 -78 -76 -78 -10z";
  const cheek = (sex === "man" ? 74 : 71) - face * 5;
  const jaw = (sex === "man" ? 40 : 29) - face * 8;
  const chin = 98 + face * 4;
  return `M${-cheek} -16C${-cheek - 2} 32 ${-jaw - 26} 66 ${-jaw} ${chin - 13}C${-jaw * 0.5} ${chin + 1} ${jaw * 0.5} ${chin + 1} ${jaw} ${chin - 13}C${jaw + 26} 66 ${cheek + 2} 32 ${cheek} -16C${cheek} -80 40 -110 0 -110C-40 -110 ${-cheek} -80 ${-cheek} -16z`;
}

const bothEyes = (eye: string) => put("translate(37 10)", eye) + put("translate(-37 10) scale(-1 1)", eye);
const lashOf = ({ hair }: Person) => mix(hair[3], "#1a0f10", 0.5);

/** The right eye around its middle; the outer corner points to the right. */
function eye(person: Person): string {
  const { sex, age, skin, temper, eyes } = person;
  const lash = lashOf(person);
  const [iris, pupil] = eyes < 0.5 ? ["#7a4a2c", "#2a1512"] : ["#5c4340", "#1d1418"];
  if (age === "child") {
    return (
      oval(0, 2, 12, 15, down(pupil, iris, "#b98050")) +
      oval(0, 3, 6, 8, pupil) +
      disc(-4, -4, 4, "#fff") +
      disc(4, 8, 2, "#fff", 'opacity=".7"') +
      line("M-15 -4Q0 -19 17 -5", lash, 4.5)
    );
  }
  const man = sex === "man";
  const open = (man ? 0.7 : 0.86) + eyes * 0.2;
  const white = "M-19 4Q-8 -12 7 -11Q18 -8 22 0Q12 11 -2 11Q-14 10 -19 4z";
  return put(
    `rotate(${-temper * 3}) scale(${1.04 - eyes * 0.08} ${open})`,
    man ? "" : shape("M8 -16Q26 -14 32 -4Q24 6 16 6Q22 -4 8 -16z", glow("#e0566a90", "#e0566a00")),
    shape(white, "#fffaf3"),
    `<clipPath id="eye"><path d="${white}"/></clipPath>`,
    `<g clip-path="url(#eye)">${oval(2, -1, 10.5, 12, down(pupil, iris, "#c08a58"))}${oval(2, -1, 5, 6, pupil)}</g>`,
    disc(-2, -5, 3.4, "#fff"),
    disc(6, 4, 1.6, "#fff", 'opacity=".75"'),
    shape(
      `M-22 5Q-9 -${man ? 15 : 18} 9 -${man ? 14 : 15.5}Q20 -11 ${man ? 25 : 29} ${man ? -3 : -7}Q22 -5 21 -2Q12 -10.5 4 -10.5Q-9 -10 -22 5z`,
      lash,
    ),
    line("M-12 -17Q4 -24 20 -15", skin[3], 1.6, 'opacity=".45"'),
    line("M-6 13Q8 14 18 5", skin[3], 1.3, 'opacity=".5"'),
  );
}

/** To be laid over the open ones. */
export function closedEyes(person: Person): string {
  const { age, skin, temper } = person;
  const lid = mix(skin[0], skin[1], 0.7);
  const lash = lashOf(person);
  return bothEyes(
    age === "child"
      ? oval(0, 1, 19, 19, lid) + line("M-15 8Q0 17 17 7", lash, 4.5)
      : put(
          `rotate(${-temper * 3})`,
          shape("M-25 5Q-12 -18 8 -18Q24 -14 31 -8Q26 12 0 14Q-16 13 -25 5z", lid),
          line("M-20 6Q0 15 24 1", lash, 4),
        ),
  );
}

function brow({ sex, age, hair, temper }: Person): string {
  const tilt = temper * 5;
  const thick = sex === "man" ? (age === "old" ? 5 : 6.5) : 2.6;
  const y = sex === "man" ? -25 : -29;
  const colour = hair[age === "old" ? 2 : 3];
  return shape(
    `M18 ${y + tilt * 0.6 + thick * 0.4}Q38 ${y - 9 - tilt * 0.4 - thick * 0.5} 62 ${y + 2 - tilt}Q40 ${y - 6 - tilt * 0.4 + thick * 0.7} 19 ${y + tilt * 0.6 + thick}z`,
    colour,
  );
}

function mouth({ sex, age, temper, skin, lips }: Person): string {
  const smile = (1 - temper) * 2.2;
  if (age === "child")
    return (
      shape("M-12 60Q0 64 12 60Q9 73 0 73Q-9 73 -12 60z", "#a93a3c") +
      shape("M-6 69Q0 65 6 69Q0 74 -6 69z", "#ff9a94")
    );
  if (sex === "man") {
    return (
      line(
        `M-17 ${64 - smile * 0.6}Q0 ${66 + smile} 17 ${64 - smile * 0.6}`,
        mix(skin[3], "#6a1f1a", 0.4),
        3,
      ) + line("M-8 73Q0 76 8 73", skin[3], 2, 'opacity=".45"')
    );
  }
  return (
    shape(
      `M-15 ${63 - smile * 0.4}Q-6 57 0 60.5Q6 57 15 ${63 - smile * 0.4}Q0 67 -15 ${63 - smile * 0.4}z`,
      mix(lips, "#8c1020", 0.45),
    ) +
    shape(`M-12 ${64 - smile * 0.2}Q0 77 12 ${64 - smile * 0.2}Q0 68 -12 ${64 - smile * 0.2}z`, lips) +
    line("M-4 70Q0 72 4 70", "#fff", 1.6, 'opacity=".6"')
  );
}

function beard({ beard: length, hair, age }: Person): string {
  if (!length) return "";
  const colour = hair[age === "old" ? 1 : 2];
  const rim = `stroke="${hair[3]}" stroke-width="1.5" stroke-linejoin="round"`;
  const moustache = mirrored(shape("M2 53Q14 50 24 58Q32 66 34 76Q24 66 12 63Q4 61 2 53z", colour, rim));
  if (length === 1) return moustache;
  const tip = length === 2 ? 128 : 205;
  const goatee =
    shape(`M-16 80Q0 88 16 80Q20 ${tip - 34} 0 ${tip}Q-20 ${tip - 34} -16 80z`, colour, rim) +
    line(
      `M-6 90Q-7 ${tip - 36} -1 ${tip - 8}M6 90Q7 ${tip - 36} 2 ${tip - 12}`,
      hair[3],
      1.5,
      'opacity=".45"',
    );
  return goatee + moustache;
}

export function face(person: Person): string {
  const { skin, sex, age } = person;
  const skinEdge = `stroke="${mix(skin[3], "#4a2218", 0.45)}" stroke-width="2.6"`;
  const blush = sex === "woman" || age === "child" ? "#f2808060" : "#e0805c38";
  const old =
    age === "old"
      ? mirrored(line("M52 22Q60 26 64 34M28 46Q36 54 37 66", skin[3], 1.8, 'opacity=".5"')) +
        line("M-22 -62Q0 -66 22 -62", skin[3], 1.6, 'opacity=".4"')
      : "";
  const mark =
    sex === "woman" && age !== "child" && !person.fringe
      ? shape("M0 -64Q7 -56 0 -46Q-7 -56 0 -64z", "#d23b42") + disc(0, -70, 2, "#d23b42")
      : "";
  return [
    mirrored(shape("M68 -12Q88 -22 86 4Q84 28 68 26z", round(skin[0], skin[1], skin[2]), skinEdge)),
    shape(outline(person), round(skin[0], `${skin[1]}@55`, skin[2]), skinEdge),
    mirrored(oval(46, 40, 24, 15, glow(blush, `${blush.slice(0, 7)}00`))),
    bothEyes(eye(person)),
    mirrored(brow(person)),
    line("M-4 40Q1 45 6 41", skin[3], 2.6, 'opacity=".7"'),
    old,
    mark,
    mouth(person),
    beard(person),
  ].join("");
}

import { popup } from "./popup";

interface Rule {
  empty: string;
  pattern: RegExp;
  wrong: string;
}

/** By kind of form and field. */
const forms: Record<string, Record<string, Rule>> = {
  avoid: {
    name: { empty: "请输入姓名", pattern: /^[\u4e00-\u9fa5]{2,4}$/, wrong: "请输入正确姓名" },
    idCard: {
      empty: "请输入身份证号码",
      pattern: /^(\d{15}|\d{17}[\dXx])$/,
      wrong: "请输入正确身份证号码",
    },
  },
};

/** Tells the player the first mistake in a form; true without one. */
export function check(data: Readonly<Record<string, string>>, kind: string): boolean {
  for (const [field, value] of Object.entries(data)) {
    const rule = forms[kind]?.[field];
    if (!rule || rule.pattern.test(value)) continue;
    popup(value ? rule.wrong : rule.empty);
    return false;
  }
  return true;
}

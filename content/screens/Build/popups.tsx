import { Column, Popup, RichText, Row, Text } from "../kit";

const line = (label: string, name: string) => (
  <Row height={30}>
    <Text look="small" grow={1}>
      {label}
    </Text>
    <Text name={name} look="good" size={24} align="right" width={220} />
  </Row>
);

const part = (title: string, total: string, lines: Record<string, string>) => (
  <Column art="card" pad={[14, 22]} gap={0}>
    <Row height={40}>
      <Text look="song" grow={1}>
        {title}
      </Text>
      <Text name={total} look="song" align="right" width={220} />
    </Row>
    {Object.entries(lines).map(([name, label]) => line(label, name))}
  </Column>
);

/** Where the income of a kind of building comes from. */
export const BuildDetailView = (
  <Popup title="產業收益" width={640} gap={12}>
    <RichText name="txt_desc" look="small" align="center" height={36} />
    <Text name="txt_moneySpeed" look="heading" size={36} align="center" height={48} />
    {part("夥計收益", "txt_totalGuy", { txt_base: "基礎收益", txt_manorBase: "莊園收益" })}
    {part("英雄收益", "txt_totalhero", { txt_weirenAdd: "委任加成" })}
    {part("產業倍率", "txt_totalother", {
      txt_bankAdd: "錢莊加成",
      txt_mansionAdd: "宅院加成",
      txt_confidantAdd: "貴族加成",
      txt_gangAdd: "公會加成",
      txt_hospitalAdd: "視察加成",
      txt_manorAdd: "莊園加成",
      txt_buffAdd: "光環加成",
    })}
    <RichText name="txt_moneyDesc" look="small" height={64} />
  </Popup>
);

/** What a building adds to its neighbours. */
export const BuildBuffTipsView = (
  <Popup title="光環" width={560}>
    <RichText name="txt_desc" align="center" height={80} />
    <Column art="card" pad={[14, 22]} gap={0}>
      {line("收益加成", "txt_add")}
      {line("光環格數", "txt_num")}
    </Column>
  </Popup>
);

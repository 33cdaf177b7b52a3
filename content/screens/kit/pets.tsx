// What the screens of pets share.
import { Column, Component, List, Loader, Nobody, Picture, Reading, Row, Text, Vignette } from ".";
import type { Common } from "./hosts";

/** How far behind the desk's edge a pet sits, so that nothing on the edge hides its feet. */
export const BEHIND = 72;

/** A pet's quality, on a pennant that hangs from the eave. */
export const Pennant = () => (
  <Component name="comp_quality" left={16} top={84} width={104} height={190} touchable={false}>
    <Loader name="loader_pennant" left={0} top={0} width={104} height={190} fit="stretch" />
    <Picture art="paw" left={22} top={26} width={60} height={60} />
    <Loader name="loader_quality" fit="none" align="center" left={2} top={94} width={100} height={40} />
  </Component>
);

interface FactProps {
  name: string;
  width: number;
  color?: string;
  children: string;
}

export const Fact = ({ name, width, color, children }: FactProps) => (
  <Row gap={8} width={width}>
    <Text look="onDarkSmall" width={46}>
      {children}
    </Text>
    <Text name={name} look="songDark" size={30} color={color} grow={1} />
  </Row>
);

/** The pet of a hero: `drawPetFacts(this.parts, pet)` fills it. */
export const PetFacts = ({ name, at }: Common) => (
  <Row gap={22} name={name} at={at}>
    <Vignette place="garden_spring" view={[-118, -450, 500, 773]} holder="comp_pet" />
    <Column grow={1} gap={10}>
      <Row gap={10}>
        <Text name="txt_name" look="heading" size={34} grow={1}>
          九尾狐
        </Text>
        <Loader name="loader_quality" fit="none" width={76} height={34} />
      </Row>
      <Reading name="txt_lv">等級</Reading>
      <Reading name="txt_talent">資質</Reading>
      <Reading name="txt_count">匹配技能</Reading>
      <Reading name="txt_plus">戰力加成</Reading>
    </Column>
  </Row>
);

/** The cards of all pets, or a text if there are none. */
export const PetCards = () => (
  <Row flow="stack" grow={1}>
    <List
      name="list_pet"
      item="petItem"
      layout="flowAcross"
      columns={3}
      virtual
      scroll="vertical"
      selection="none"
      gap={[19, 16]}
      pad={[14, 0, 14, 0]}
      left={2}
      right={2}
      top={0}
      bottom={0}
      at={{ c_noItem: { show: "list" } }}
    />
    <Nobody dark art="lostPet" at={{ c_noItem: { show: "nobody" } }}>
      暫無猛獸
    </Nobody>
  </Row>
);

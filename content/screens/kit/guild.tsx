import { Column, Component, Input, Loader, Row, Text } from "./elements";
import type { Children } from "./ScreenElement";

interface PaperProps {
  name: string;
  label: string;
  height?: number;
  /** The player can write on it. */
  writes?: boolean;
}

/** A guild's announcement, to everybody or to its members. */
export const Paper = ({ name, label, height = 118, writes }: PaperProps) => (
  <Row art={writes ? "field" : "card"} height={height} pad={[10, 22]} gap={14}>
    <Text look="song" width={56}>
      {label}
    </Text>
    {writes ? (
      <Input
        name={name}
        size={24}
        valign="middle"
        lineSpacing={6}
        maxLength={40}
        wrap
        restrict={"^\n"}
        height={height - 26}
        grow={1}
      />
    ) : (
      <Text name={name} look="body" size={24} wrap valign="middle" height={height - 26} grow={1} />
    )}
  </Row>
);

/** A guild's banner, with facts about the guild beside it. */
export const GuildFace = ({ children }: { children: Children }) => (
  <Row gap={20} align="start">
    <Component name="btn_flag" as="button" width={144} height={160}>
      <Loader name="icon" cover />
    </Component>
    <Column grow={1} gap={6}>
      {children}
    </Column>
  </Row>
);

import { screen } from "../../art/look";
import { Column, Component, Picture, Row } from "./elements";
import type { Arranged } from "./hosts";
import type { Children } from "./ScreenElement";

/** Where the desk of a page begins. */
const EDGE = 412;
/** Of the foot with the tabs that covers the hub below its pages. */
export const OFFERS_FOOT = 120;

interface OfferPageProps extends Arranged {
  /** Lies on the scene, from the eave down to the desk. */
  scene?: Children;
  /** Lies across the edge of the desk. */
  head?: Children;
}

/** One offer of the hub. Scene, title and tabs are the hub's and stay; the page brings what can be done. */
export const OfferPage = ({ scene, head, children, ...arranged }: OfferPageProps) => (
  <Component width={screen.width} height={screen.height - OFFERS_FOOT}>
    {scene}
    <Column left={0} right={0} top={EDGE} bottom={0}>
      <Picture art="desk" left={0} right={0} top={-22} bottom={0} />
      {head && (
        <Row height={70} margin={[-56, 24, 0, 24]} gap={4}>
          {head}
        </Row>
      )}
      <Column grow={1} pad={[head ? 10 : 34, 24, 0, 24]} {...arranged}>
        {children}
      </Column>
    </Column>
  </Component>
);

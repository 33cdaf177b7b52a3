import { screen } from "../../art/look";
import { Component, Use } from "../kit";

/** The inner estate of a player who is visited: the same courts, with the people who live there. */
export default (
  <Component width={screen.width} height={screen.height}>
    <Use name="scene" item="Scene_FuNei" cover />
  </Component>
);

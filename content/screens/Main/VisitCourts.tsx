import { screen } from "../../art/look";
import { Component, Use } from "../kit";

/** The inner estate of whoever is visited: the same courts, with a life of their own. */
export default (
  <Component width={screen.width} height={screen.height}>
    <Use name="scene" item="Scene_FuNei" cover />
  </Component>
);

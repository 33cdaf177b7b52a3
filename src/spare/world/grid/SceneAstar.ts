/** A teleport: where it stands, and where it leads. */
export interface DtoTelPoint {
  curr_id: string;
  curr_x: number;
  curr_y: number;
  tar_id: string;
  tar_x: number;
  tar_y: number;
}

/** One point of a route, and the scene it leads to. */
export interface DtoSceneData {
  scene_id: string;
  x: number;
  y: number;
  tar_scene: string;
}

/** Finds the teleports that lead from one scene to another. */
export class SceneAstar {
  static readonly nodes: DtoTelPoint[] = [];

  /** The route leads through one other scene at most; if that isn't enough, it is empty. */
  static getPath(from: string, to: string): DtoSceneData[] {
    if (from === to) return [];
    const leave = SceneAstar.nodes.filter(({ curr_id }) => curr_id === from);
    const direct = leave.find(({ tar_id }) => tar_id === to);
    if (direct) return [pointOf(direct)];
    for (const first of leave) {
      const second = SceneAstar.nodes.find(
        ({ curr_id, tar_id }) => curr_id === first.tar_id && tar_id === to,
      );
      if (second) return [pointOf(first), pointOf(second)];
    }
    return [];
  }
}

const pointOf = ({ curr_id, curr_x, curr_y, tar_id }: DtoTelPoint): DtoSceneData => ({
  scene_id: curr_id,
  x: curr_x,
  y: curr_y,
  tar_scene: tar_id,
});

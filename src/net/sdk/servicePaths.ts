/** One question to the operator's service: the values that go with it, and the debug lines about its reply. */
export interface ServicePath {
  readonly fields: readonly CommonField[];
  readonly success: string;
  /** [0] is the code, [1] the message. */
  readonly refused: string;
  readonly failed: string;
  /** The player is told why the service refuses. */
  readonly tells?: boolean;
  /** The whole result is a token, which must not be logged. */
  readonly secret?: boolean;
  /** The request isn't repeated when it gets lost. */
  readonly once?: boolean;
}

export type CommonField =
  | "user"
  | "userId"
  | "token"
  | "timestamp"
  | "sign"
  | "tag"
  | "verson"
  | "deviceid"
  | "plat"
  | "pack"
  | "loginType";

const player = ["user", "token", "plat", "pack", "deviceid", "loginType"] as const;
const playerOnServer = ["user", "token", "tag", "deviceid", "plat", "pack", "loginType"] as const;

export const servicePaths = {
  "/mg/Login": {
    fields: ["userId", "timestamp", "sign", "plat", "pack", "loginType", "deviceid"],
    success: "SDK登录验证接口回调成功：",
    refused: "SDK登录验证失败 code:[0] [1]",
    failed: "SDK登录验证接口回调失败",
    tells: true,
    secret: true,
  },
  "/mg/PlayLastArea": {
    fields: player,
    success: "SDK获取玩过区服【一个】接口回调成功:",
    refused: "SDK获取玩过区服【一个】失败 code:[0] [1]",
    failed: "SDK获取玩过区服【一个】接口回调失败",
    tells: true,
  },
  "/mg/RecommendArea": {
    fields: player,
    success: "SDK获取推荐区服【一个】接口回调成功:",
    refused: "SDK获取推荐区服【一个】失败 code:[0] [1]",
    failed: "SDK获取推荐区服【一个】接口回调失败",
    tells: true,
  },
  "/mg/notice": {
    fields: ["user", "token", "plat", "verson", "pack", "loginType"],
    success: "SDK查询更新版本公告回调成功:",
    refused: "SDK查询更新版本公告接口数据有问题 code:[0] msg: [1]",
    failed: "SDK查询更新版本公告回调失败",
  },
  "/mg/AreaTypeList": {
    fields: player,
    success: "SDK获取区服类型列表接口回调成功:",
    refused: "SDK获取区服类型列表接口数据失败 code:[0] [1]",
    failed: "SDK获取区服类型列表接口回调失败",
  },
  "/mg/PlayAreaList": {
    fields: player,
    success: "SDK获取玩过区服的列表接口成功:",
    refused: "SDK获取玩过区服的列表接口数据失败 code:[0] [1]",
    failed: "SDK获取玩过区服的列表接口回调失败",
  },
  "/mg/AreaList": {
    fields: player,
    success: "SDK获取全部区服的列表接口回调成功:",
    refused: "SDK获取全部区服的列表接口数据失败 code:[0] [1]",
    failed: "SDK获取全部区服的列表接口回调失败",
  },
  "/mg/LoginServer": {
    fields: playerOnServer,
    success: "SDK区服登录验证接口回调成功:",
    refused: "SDK区服登录验证失败 code:[0] msg: [1]",
    failed: "SDK区服登录验证接口回调失败",
  },
  "/recharge/GetOrderId": {
    fields: playerOnServer,
    success: "SDK获取充值订单接口回调成功:",
    refused: "SDK获取充值订单接口数据有问题 code:[0] msg: [1]",
    failed: "SDK获取充值订单接口回调失败",
    once: true,
  },
  "/mg/ErrorInfo": {
    fields: [],
    success: "SDK提交错误日志回调成功:",
    refused: "SDK提交错误日志接口数据有问题 code:[0] msg: [1]",
    failed: "SDK提交错误日志回调失败",
    once: true,
  },
} as const satisfies Record<string, ServicePath>;

/** What tells an author most: the message of a mistake that was foreseen, and where any other error comes from. */
export function errorText({ name, message, stack = message, cause }: Error): string {
  if (name !== "Error") return stack;
  if (!(cause instanceof Error) || cause.name === "Error") return message;
  return `${message}\n${cause.stack?.split("\n")[1]}`;
}

// Belongs to every journey: nothing may go wrong in the page, and the client stops after the last test.
import { afterAll, afterEach, expect } from "vitest";
import { Client } from "./Client";

afterEach(() => expect([...Client.running].flatMap(({ errors }) => errors)).toEqual([]));
afterAll(() => Promise.all([...Client.running].map((client) => client.stop())));

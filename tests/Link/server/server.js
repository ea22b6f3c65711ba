// A small game server for the link tests. It reads its settings and then commands from standard input, one JSON line each,
// and prints its port and every event that it receives.
const https = require("https");
const lines = require("readline").createInterface({ input: process.stdin });

lines.on("close", () => process.exit());
lines.once("line", (line) => {
  const settings = JSON.parse(line);
  const web = https.createServer({ cert: settings.cert, key: settings.key });
  const io = require(`socket.io-${settings.version}`)(web, { pingInterval: 200, pingTimeout: 120000 });
  const state = { dropsNextRequest: false, resumesSessions: true, isDown: false, redirects: false };
  const sockets = new Set();
  let handshakes = 0;

  web.on("connection", (tcp) => {
    if (state.isDown) return tcp.destroy();
    console.log(`tcp ${++handshakes}`);
    sockets.add(tcp);
  });
  web.prependListener("upgrade", (request, tcp) => {
    if (request.url === "/elsewhere") console.log("followed");
    else if (state.redirects) tcp.end("HTTP/1.1 302 Found\r\nLocation: /elsewhere\r\nContent-Length: 0\r\n\r\n");
  });
  const drop = () => sockets.forEach((tcp) => tcp.destroy());

  lines.on("line", (text) => {
    const { set, push, raw, cut } = JSON.parse(text);
    Object.assign(state, set);
    if (push) io.emit(...push);
    if (raw) Object.values(io.engine.clients).forEach((client) => client.send(raw));
    if (cut) drop();
    console.log("done");
  });

  io.on("connection", (socket) => {
    const on = (name, handle = () => {}) =>
      socket.on(name, (body, acknowledge) => {
        console.log(`${name} ${JSON.stringify(body) ?? ""}`);
        handle(body, acknowledge);
      });
    const answer = (name, body) => {
      socket.emit("r");
      socket.emit(name, body);
    };
    let beats = 0;
    socket.conn.on("packet", ({ type }) => /^p[io]ng$/.test(type) && ++beats === 3 && console.log("heartbeat"));

    on("ack");
    on("ackse");
    on("echo", (body, acknowledge) => acknowledge(body));
    on("svst", () => socket.emit("svst", { d: [{ si: 1, cc: 1200, con: true, vson: true, jvon: true }] }));
    on("gnrgsply", () => answer("rgtrt", { i: 1, d1: "rook", d2: "hunter2", d5: settings.registration }));
    on("li", ({ pw }) => (pw === "hunter2" ? answer("rqrt", { at: 301, jn: settings.login }) : answer("rs", { d: 0 })));
    on("rcn", ({ d }) => {
      socket.emit("rcnr");
      socket.emit("rs", { d: state.resumesSessions && d === "session-key" ? 1 : 0 });
    });
    on("prwd", ({ actionType, data }) => {
      if (state.dropsNextRequest) {
        state.dropsNextRequest = false;
        return drop();
      }
      answer("rqrt", { at: actionType, s: data });
    });
    socket.emit("connected", { d: "1.0", i: 1 });
  });
  web.listen(0, "127.0.0.1", () => console.log(web.address().port));
});

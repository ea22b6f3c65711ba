using System.Numerics;
using GreyBastion.Game;

namespace GreyBastion.Desktop;

/// <summary>
/// A scene, or a mission, played by a script, as a row of pictures. The script is a list of words: a number lets so many ticks pass, a key
/// taps it, +W holds it, -W lets it go, look:40,0 moves the mouse, at:-7,1,270 puts the player there with his back to the camera.
/// click:640,360 clicks, touch:200,500 puts a finger down or moves it, lift takes it away, pad:2,1 holds a gamepad button, pad:2,0 lets it go.
/// </summary>
internal static class PlayShot
{
    public static void Draw(string[] name, string file, Options options)
    {
        var mission = int.TryParse(name[0], out var id) && StaticMapMissionData.HasMission(id) ? id : 0;
        using var host = Studio.Open(options, () =>
        {
            GameStartUpManager.StartOnce();
            if (mission > 0)
                GameStartUpManager.instance!.StartRoutine(Journey.Begin(mission));
            else
                World.Current.Scenes.Load(name[0]);
        });
        while (host.IsOpen && !HasBegun() && host.World.Ticks < 900)
            host.Run(1);
        host.World.Input.IsPointerCaptured = true;
        var (from, every, left) = (options.Number("from", 0), options.Number("every", 6), options.Number("frames", 12));
        var (tick, shot) = (0, 0);
        foreach (var word in options.Text("script", "600").Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (!int.TryParse(word, out var ticks))
            {
                Do(host.World.Input, word);
                continue;
            }
            while (ticks > 0 && left > 0)
            {
                var toNext = tick < from ? from - tick : every - (tick - from) % every;
                var step = Math.Min(ticks, toNext);
                host.Run(step);
                (tick, ticks) = (tick + step, ticks - step);
                if (step < toNext)
                    continue;
                host.Save(Path.ChangeExtension(file, $"{shot++:00}.png"));
                left--;
            }
        }
        do
            host.Run(1);
        while (host.IsPainting);
        host.Save(file);

        bool HasBegun() => mission > 0 ? BattleBase.instance is { onMission: true } : host.World.Scenes.Active == name[0];
    }

    private static void Do(Input input, string word)
    {
        if (word.StartsWith("at:", StringComparison.Ordinal) && word[3..].Split(',') is [var east, var north, var heading] && BattleManager.instance?.player?.Owner is { } player)
        {
            (player.Position, player.Heading) = (new(int.Parse(east), 0, int.Parse(north)), int.Parse(heading));
            v3rdPersonCamera.instance?.Follow(player);
            return;
        }
        if (word.StartsWith("look:", StringComparison.Ordinal) && word[5..].Split(',') is [var x, var y])
        {
            input.SlidePointer(new Vector2(int.Parse(x), int.Parse(y)));
            return;
        }
        if (word.Split(':', ',') is [var device, var first, var second] && int.TryParse(first, out var left) && int.TryParse(second, out var upper))
        {
            Reach(input, device, left, upper);
            return;
        }
        if (word == "lift")
        {
            input.TouchUp(1);
            return;
        }
        var (isDown, isUp) = (word[0] != '-', word[0] != '+');
        word = word.TrimStart('+', '-');
        if (word is "LMB" or "RMB" or "MMB")
        {
            var button = word == "LMB" ? MouseButton.Left : word == "RMB" ? MouseButton.Right : MouseButton.Middle;
            if (isDown)
                input.Press(button);
            if (isUp)
                input.Release(button);
            return;
        }
        var key = Enum.Parse<Key>(word);
        if (isDown)
            input.Press(key);
        if (isUp)
            input.Release(key);
    }

    private static void Reach(Input input, string device, int x, int y)
    {
        switch (device)
        {
            case "click":
                input.IsPointerCaptured = false;
                input.MovePointer(new(x, y));
                input.Press(MouseButton.Left);
                input.Release(MouseButton.Left);
                break;
            case "touch" when input.Touches.Count > 0:
                input.TouchMove(1, new(x, y));
                break;
            case "touch":
                input.TouchDown(1, new(x, y));
                break;
            case "pad":
                input.ConnectPad(true);
                input.SetPad(x, y);
                break;
        }
    }
}

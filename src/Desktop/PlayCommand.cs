using GreyBastion.Art;

namespace GreyBastion.Desktop;

/// <summary>The default command: starts the game in a window.</summary>
internal static class PlayCommand
{
    private const string Help = """
        ./play                      starts the game
        ./play --mission ID         starts with one mission, such as 100101
        ./play --scene NAME         starts in one scene: training, gallery, bag, arena (waves until you fall), duel-1 (any enemy alone)
        ./play --level 0..4         with this graphics level
        ./play --tools              for developers: frame rate, frame sync on F9 and F10, and on F8 any mission, room, victory and thing
        ./play --frames 100         ends after so many pictures
        ./play studio               draws anything into a picture
        """;

    public static int Run(string[] args)
    {
        var options = new Options(args);
        if (options.Has("help") || options.Arguments.Count > 0)
        {
            Console.WriteLine(Help);
            return options.Has("help") ? 0 : 2;
        }
        Debug.ToConsole = true;
        new Thread(Sounds.Preload) { IsBackground = true, Priority = ThreadPriority.Lowest }.Start();
        using var host = new WindowHost(
            "Grey Bastion",
            () =>
            {
                World.Current.Stage.Level = options.Number("level", World.Current.Stage.HasGpu ? 3 : 0);
                if (options.Has("tools"))
                    World.Current.Add(
                        new SceneObject("Tools")
                        {
                            SurvivesScenes = true,
                            Components = [new Fps(), new FrameManager(), new DeveloperConsole()],
                        }
                    );
                VL_TimeUtils.NetTime = TimeHosts.FetchTime;
                GameStartUpManager.StartOnce();
                if (options.Text("scene", "") is not { Length: > 0 } scene || World.Current.Scenes.Load(scene).HasFailed)
                    GameLauncher.Start(options.Number("mission", 0), showsIntros: true);
            },
            UserFiles.DefaultFolder("GreyBastion")
        );
        var last = options.Number("frames", int.MaxValue);
        while (host.IsOpen && host.Frames < last)
            host.Step();
        return host.Frames > 0 ? 0 : 1;
    }
}

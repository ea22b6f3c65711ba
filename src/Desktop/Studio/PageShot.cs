namespace GreyBastion.Desktop;

/// <summary>Draws a page with an end-game profile or a new one.</summary>
internal static class PageShot
{
    public static void Draw(string[] path, string file, Options options)
    {
        using var host = Studio.Open(
            options,
            () =>
                SaveDataManager.SetProfile(
                    options.Has("new") ? UserIntroManager.InitilizeNewPlayer(long.MaxValue) : EndGameProfile.Create(60)
                ),
            1334,
            750
        );
        if (Resources.Load<Template>(path[0]) is not { } make)
        {
            Debug.LogError($"Unknown page {path[0]}");
            return;
        }
        host.World.Add(make());
        for (var left = options.Number("ticks", 90); left > 0 || host.IsPainting; left--)
            host.Run(1);
        host.Save(file);
    }
}

namespace GreyBastion.Desktop;

/// <summary>Draws pages as they open in the running game, for a rich player or a new one.</summary>
internal static class PageShot
{
    private const int SettleTicks = 240;

    /// <summary>Whether a name is that of a page, of one of its samples, or of a template.</summary>
    public static bool Exists(string name) => PageSample.Named(name).Any() || Resources.Exists<Template>(name);

    /// <summary>Draws one page into the file, or several into files with their names before the ending.</summary>
    public static void Draw(string[] names, string file, Options options)
    {
        var samples = names
            .SelectMany(static name => PageSample.Named(name).DefaultIfEmpty(new(Path.GetFileName(name), 0, () => PageStack.Open(name))))
            .ToArray();
        var mission = samples.Max(static sample => sample.Mission);
        using var host = Studio.Open(
            options,
            () => GameLauncher.Start(mission, options.Has("new") ? SampleProfiles.New() : SampleProfiles.Rich()),
            1334,
            750
        );
        PlayShot.WaitForStart(
            host,
            static () => MapManager.Scene != 0 && !MapManager.onLoading && InterfaceManager.instance is { IsInControl: true }
        );
        host.World.Input.MovePointer(default);
        foreach (var sample in samples)
        {
            sample.Open();
            host.Run(options.Number("ticks", SettleTicks));
            PlayShot.RunScript(
                host,
                samples.Length > 1 ? Path.ChangeExtension(file, $"{sample.Name}.png") : file,
                options,
                script: "",
                frames: 0
            );
            TutorialArrow2DPrefab.ClosePage();
            foreach (var page in PageStack.Pages.ToArray())
                page.Destroy();
        }
    }
}

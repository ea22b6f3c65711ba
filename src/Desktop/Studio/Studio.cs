using GreyBastion.Art;

namespace GreyBastion.Desktop;

/// <summary>Renders models, clips, effects, pages and scenes to image files.</summary>
internal static class Studio
{
    private const string Help = """
        ./play studio template PATH out.png      a thing by its path, such as Prefabs/Weapon/11105; several stand in a row
        ./play studio people 0 2 5 out.png       a man and a woman in each of these builds, 0 to 5
        ./play studio weapons 1 6 out.png        every kind of weapon at each of these rarities; or by ids, such as 11001-11021
        ./play studio clip BODY NAME out.png     a motion as a sheet of frames; Zombie:Zombie_Walk_0 names its machine too
        ./play studio effect NAME NAME out.png   effects by name, each from its first moment to its last
        ./play studio page PATH out.png          a page, such as Scenes/gallery
        ./play studio scene NAME out.png         a scene after some time, from a player's eye and (out.above.png) from above
        ./play studio play NAME out.png          a scene played by a script, as pictures out.00.png and so on
        ./play studio room NUMBER out.png        a room as its player sees it; --above, --seed 1, --step 3 along its way, --heading 90 aside, --near Saw before a thing

        --size 1280x720   --level 0..4   --ticks 60
        template: --views 4 (from all sides)   --heading 30   --pitch 12   --zoom 2   --at 0,1.6,0 (looks there)
        people:   --heading 20   --chest 14004   --legs 19006   --helmet 12007
        clip:     --frames 8   --weapon 11105
        page:     --new (a player who has just begun; otherwise one who owns everything)
        scene:    --stand 3 (the eye is where that enemy waits)   --at 0,1.7,0 --heading 90 --pitch 8   --seed 7   --brawl (with fighters)
        play:     --script "60 +W 30 LMB 40 look:90,0 -W 60"   --from 60   --every 6   --frames 12
        """;

    private static readonly Dictionary<string, Action<string[], string, Options>> drawers = new()
    {
        ["template"] = TemplateShot.Draw,
        ["people"] = PeopleShot.Draw,
        ["weapons"] = WeaponShot.Draw,
        ["clip"] = ClipShot.Draw,
        ["effect"] = EffectShot.Draw,
        ["page"] = PageShot.Draw,
        ["scene"] = SceneShot.Draw,
        ["play"] = PlayShot.Draw,
        ["room"] = RoomShot.Draw,
    };

    public static int Run(string[] args)
    {
        var options = new Options(args);
        if (options.Arguments is not [var kind, .. { Count: > 0 } subject, var file] || !drawers.TryGetValue(kind, out var draw))
        {
            Console.WriteLine(Help);
            return 2;
        }
        Debug.ToConsole = true;
        var before = LastDrawn(file);
        draw([.. subject], file, options);
        return LastDrawn(file) > before ? 0 : 1;
    }

    // A series is numbered before the extension; files of an earlier run must not count as success.
    private static DateTime LastDrawn(string file) =>
        new FileInfo(file).Directory is { Exists: true } folder
            ? folder
                .EnumerateFiles(Path.GetFileNameWithoutExtension(file) + ".*")
                .Select(static one => one.LastWriteTimeUtc)
                .DefaultIfEmpty()
                .Max()
            : default;

    /// <summary>Opens a window of the requested size.</summary>
    public static WindowHost Open(Options options, Action begin, int width = 1280, int height = 720)
    {
        if (options.Text("size", "").Split('x') is [var w, var h] && int.TryParse(w, out var wide) && int.TryParse(h, out var high))
            (width, height) = (wide, high);
        var host = new WindowHost(
            "Studio",
            () =>
            {
                World.Current.Stage.Level = options.Number("level", 3);
                World.Current.Stage.WaitsForMeshes = true;
                begin();
            },
            null,
            width,
            height,
            isSilent: true
        );
        if (!host.IsOpen)
            Environment.Exit(1);
        return host;
    }
}

using System.CommandLine;
using System.CommandLine.Help;
using static GreyBastion.Desktop.Declare;

namespace GreyBastion.Desktop;

/// <summary>The studio's commands and their options.</summary>
internal static class StudioCommands
{
    private static Option Heading => Number("heading", "Direction of view, in degrees.");

    private static Option Pitch => Number("pitch", "Downward tilt of the camera, in degrees.");

    private static Option Seed => Number("seed", "Random seed.");

    private static Option Columns => Number("columns", "Objects per row.", min: 1);

    public static Command Create()
    {
        var studio = new Command(
            "studio",
            "Renders models, clips, effects, pages and scenes to a PNG file. COMMAND --help lists its options."
        )
        {
            Shot(
                "template",
                "Objects by path, or enemies and weapons by id, such as 30001.",
                TemplateShot.Draw,
                [
                    Number("views", "Number of views around the object.", min: 1),
                    Heading,
                    Pitch,
                    Float("zoom", "Magnification."),
                    Point("at", "The point to look at."),
                    Columns,
                ]
            ),
            Shot(
                "people",
                "A man and a woman in each of the given builds, 0 to 5.",
                PeopleShot.Draw,
                [
                    Heading,
                    Number("chest", "Item id."),
                    Number("legs", "Item id."),
                    Number("helmet", "Item id."),
                    Number("cloak", "Item id."),
                    Number("hair", "The first hair style, from 101."),
                    Flag("faces", "Close-ups of the heads from the front, half turned and from the side."),
                    Number("sliders", "Where every slider of character creation stands, from 0 to 100."),
                    Flag("raider", "Dress them as enemies."),
                ]
            ),
            Shot(
                "bosses",
                "Every boss in a clip, such as Idle or Attack_2; with several clips they take turns.",
                BossShot.Draw,
                [
                    Float("at", "The moment, 0 to 1; by default the end of the wind-up."),
                    Number("frames", "Draw whole clips in this many frames.", min: 1),
                    Text("only", "Boss ids, separated by commas."),
                    Flag("black", "Draw silhouettes."),
                    Flag("floor", "Put them on a floor, which hides what sinks into it."),
                    Flag("hard", "Draw the hard-mode twins."),
                    Heading,
                ]
            ),
            Shot("weapons", "All weapon types at the given rarities, or ids such as 11001-11021.", WeaponShot.Draw, [Columns]),
            Shot(
                "clip",
                "[BODY] CLIP as a sheet of frames; Zombie:Zombie_Walk_0 also names the state machine.",
                ClipShot.Draw,
                [
                    Number("frames", "Number of frames.", min: 1),
                    Number("weapon", "Item id of a weapon to hold."),
                    Number("chest", "Item id: dresses a man instead."),
                    Number("legs", "Item id."),
                    Number("cloak", "Item id."),
                ]
            ),
            Shot(
                "effect",
                "Particle effects by name, from first frame to last.",
                EffectShot.Draw,
                [Float("height", "Height above the floor.")]
            ),
            Shot(
                "page",
                "Pages by class name, such as NewSettingUI; several are saved as *.NAME.png.",
                PageShot.Draw,
                [Flag("new", "Use a new profile, not a rich one."), Text("script", PlayScript.Help)],
                PageShot.Exists
            ),
            Shot(
                "scene",
                "A scene at eye height and, as *.above.png, from above.",
                SceneShot.Draw,
                [
                    Number("stand", "Look from this spawn point.", min: 0),
                    Point("at", "Camera position."),
                    Float("heading", "Direction of view, in degrees."),
                    Pitch,
                    Seed,
                    Flag("brawl", "Add fighting characters."),
                ],
                Scenes.Exists
            ),
            Shot(
                "play",
                "Plays hub, home, street, a mission id or a scene by a script, saving *.00.png and so on.",
                PlayShot.Draw,
                [
                    Text("script", PlayScript.Help),
                    Number("from", "Tick of the first screenshot.", min: 0),
                    Number("every", "Ticks between screenshots.", min: 1),
                    Number("frames", "Number of screenshots.", min: 0),
                    Flag("tools", "Play with the developer tools."),
                    Flag("rich", "Play with an end-game profile."),
                    Flag("intro", "Play the mission's opening cutscene."),
                    Seed,
                ],
                static name =>
                    name is "home" or "hub" or "street"
                    || ParseInt(name) is { } id && StaticMapMissionData.HasMission(id)
                    || Scenes.Exists(name)
            ),
            Shot(
                "room",
                "Rooms by id, such as 400501, as the player sees them; several are saved as *.ID.png.",
                RoomShot.Draw,
                [
                    Flag("above", "Look from above."),
                    Number("from", "Camera distance when above."),
                    Number("step", "Stand in this doorway of the main path.", min: 0),
                    Number("inside", "Metres past that doorway, or in front of that object."),
                    Text("near", "Stand before the object of this name."),
                    Heading,
                    Seed,
                ],
                static name => ParseInt(name) != null && Scenes.Exists(name)
            ),
            Shot("icon", "The game's icon in sizes such as 16 32 256, as an .ico file.", IconFile.Draw, []),
            Shot(
                "sound",
                "Records sounds or music, such as BGM/Victory, the bot's fight in a mission, or home, to a WAV file, measures them and draws their spectrogram.",
                SoundShot.Draw,
                [
                    Float("seconds", "Length of each recording."),
                    Float("fight", "Strength of a piece's combat layer, 0 to 1."),
                    Text("script", "What happens in a mission before the recording. " + PlayScript.Help),
                ]
            ),
        };
        Option[] shared =
        [
            Text("size", "Image size, such as 1280x720.", "a size such as 1280x720", static size => Studio.ParseSize(size) != null),
            Level,
            Number("ticks", "Ticks to run before drawing.", min: 0),
        ];
        foreach (var option in shared)
        {
            option.Recursive = true;
            studio.Add(option);
        }
        studio.SetAction(static parsed => new HelpAction().Invoke(parsed));
        return studio;
    }

    private static Command Shot(
        string name,
        string help,
        Action<string[], string, Options> draw,
        Option[] options,
        Func<string, bool>? exists = null
    )
    {
        var arguments = Arguments("subject... file", "What to draw, then the file to write.", ArgumentArity.OneOrMore, FindError);
        var command = new Command(name, help) { arguments };
        Array.ForEach(options, command.Add);
        command.SetAction(parsed =>
        {
            var values = parsed.GetRequiredValue(arguments);
            return Studio.Run(draw, values[..^1], values[^1], new Options(parsed));
        });
        return command;

        string? FindError(string[] values) =>
            values.Length < 2 ? "Name what to draw and the PNG file to write."
            : exists != null && !exists(values[0]) ? $"Unknown mission, room or scene '{values[0]}'."
            : null;
    }
}

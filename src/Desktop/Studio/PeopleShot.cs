using GreyBastion.Art;

namespace GreyBastion.Desktop;

/// <summary>Draws men and then women in the selectable builds, each with a different face, hair and skin.</summary>
internal static class PeopleShot
{
    private static readonly (int Hair, int HairColour, int Skin)[] men =
        [(101, 44, 17), (102, 31, 3), (105, 50, 34), (104, 2, 66), (106, 70, 17), (103, 3, 58)],
        women = [(101, 3, 17), (102, 44, 3), (103, 31, 34), (104, 2, 66), (105, 70, 17), (106, 44, 58)];

    public static void Draw(string[] names, string file, Options options)
    {
        var builds = names.Select(static word => int.TryParse(word, out var build) ? build : -1).ToArray();
        if (builds.Any(static build => build is < 0 or > 5))
        {
            Debug.LogError("The builds are 0 to 5");
            return;
        }
        var faces = options.Has("faces");
        // Faces are seen from the front, half turned and from the side.
        float[] headings = faces && !options.Has("heading") ? [0, 40, 90] : [options.Number("heading", 15)];
        Lineup.Draw(
            [
                .. new[] { GenderType.Male, GenderType.Female }.SelectMany(gender =>
                    builds.SelectMany(
                        (build, position) =>
                            headings.Select(heading => (Func<SceneObject>)(() => Stand(gender, build, position, heading, options)))
                    )
                ),
            ],
            builds.Length * headings.Length * 2,
            faces ? new(0.27f, 0.31f) : new(0.86f, 2.1f),
            file,
            options
        );
    }

    private static SceneObject Stand(GenderType gender, int build, int position, float heading, Options options)
    {
        var isWoman = gender != GenderType.Male;
        var (hair, hairColour, skin) = (isWoman ? women : men)[position % men.Length];
        var look = MorphDataLibrary
            .BodyDNA(build, (int)gender, hairColour, skin)
            .ToDictionary(static entry => (int)entry.Key, static entry => entry.Value);
        if (options.Has("sliders"))
            foreach (var shape in Enum.GetValues<BodyShape>())
                look[(int)shape] = options.Number("sliders", 50) / 100f;
        var plain = BodyRecipe.FromLook(isWoman, look) with
        {
            Head = 201 + position % men.Length,
            Hair = options.Has("hair") ? options.Number("hair", hair) + position : hair,
        };
        var figure = Figures.Of(
            plain with
            {
                Chest = options.Number("chest", plain.Chest),
                Legs = options.Number("legs", plain.Legs),
                Helmet = options.Number("helmet", 0),
                Cloak = options.Number("cloak", 0),
                IsRaider = options.Has("raider"),
            }
        );
        var body = PreviewObjects.Of(figure, Motions.Machine("Townsfolk"));
        body.Get<Animator>()!.Play(States.IDLE_1);
        var height = options.Has("faces") ? figure.Skeleton.Rest[Humanoid.Head].Y + 0.08f : 0.96f;
        (body.LocalPosition, body.Heading) = (new(0, -height, 0), 180 - heading);
        return body;
    }
}

/*
 * Shows several ages of each effect in one picture by starting the copies at different times and
 * saving once. Draw loads the effects, sets up the light, camera and a floor for each row, then
 * counts down in ticks, adding a copy whenever its remaining time equals the age of its column.
 * All copies thus reach their intended age together at the end.
 */
using GreyBastion.Art;

namespace GreyBastion.Desktop;

/// <summary>Draws particle effects as a sheet: one effect per row, from its first frame to its last.</summary>
internal static class EffectShot
{
    private const float CellWidth = 2.1f,
        CellHeight = 2.4f,
        Distance = 40;

    /// <summary>
    /// Measured in ticks, one column each. The largest must stay last, because the countdown starts
    /// from it.
    /// </summary>
    private static readonly int[] ages = [1, 3, 6, 10, 17, 28, 45, 70];

    public static void Draw(string[] names, string file, Options options)
    {
        // Loading comes before the stage, so an unknown name throws before a window is opened.
        EffectData[] effects =
        [
            .. names.Select(static name =>
                Resources.Load<EffectData>("Prefabs/Effects/" + name) ?? throw new ArgumentException($"No effect is named '{name}'.")
            ),
        ];
        using var host = Studio.Open(
            options,
            static () =>
                World.Current.Add(
                    new SceneObject("Light")
                    {
                        Components = [new Sky { Mood = TemplateShot.Light with { KeyStrength = 0.5f, FillStrength = 0.45f } }],
                    }
                ),
            ages.Length * 200,
            names.Length * 230
        );
        var floor = new HardSurfaceBuilder { Surface = new(Colour.Hex(0x8A93A3), 0.7f) };
        floor.Box(new(0, -0.05f, 0), new(ages.Length * CellWidth, 0.1f, 3));
        // Half the height between the first and last floor, plus 0.9: three effects give 2 * 2.4 /
        // 2 + 0.9 = 3.3.
        var middle = (names.Length - 1) * CellHeight / 2 + 0.9f;
        // The camera stands 5 above the middle and tilts by the angle of 5 / 40, about 7.1
        // degrees, so it still points at the middle while showing the tops of the floors.
        host.World.Add(
            new SceneObject("Camera")
            {
                LocalPosition = new(0, middle + 5, -Distance),
                LocalRotation = Angles.Rotation(MathF.Atan(5 / Distance) * 180 / MathF.PI, 0, 0),
                Components =
                [
                    new Camera
                    {
                        // Covers 2.4 per row at distance 40; three rows need about 10.3 degrees.
                        FieldOfView = MathF.Atan(names.Length * CellHeight / 2 / Distance) * 360 / MathF.PI,
                        Near = 1,
                        Far = 80,
                        Background = Colour.Hex(0x23262D),
                    },
                ],
            }
        );
        // Row 0 gets the highest floor, so the effects read downwards in the order given. Each
        // floor has a collider that matches its mesh.
        for (var row = 0; row < names.Length; row++)
            host.World.Add(
                new SceneObject("Floor")
                {
                    LocalPosition = new(0, (names.Length - 1 - row) * CellHeight, 0),
                    Components =
                    [
                        new MeshRenderer { Mesh = floor.Build() },
                        new BoxCollider { Centre = new(0, -0.05f, 0), Size = new(ages.Length * CellWidth, 0.1f, 3) },
                    ],
                }
            );
        host.Run(2);
        // A copy added at tick 10 is followed by ten runs, for ticks 10 down to 1, so it is 10 old
        // when saved. The oldest column starts first and the youngest in the last round.
        for (var tick = ages[^1]; tick > 0; tick--)
        {
            // Each copy gets its data with Shake set to 0, while the loaded effect keeps its own
            // value.
            for (var column = 0; column < ages.Length; column++)
            for (var row = 0; row < names.Length; row++)
                if (ages[column] == tick)
                    host.World.Add(
                        new SceneObject(names[row])
                        {
                            LocalPosition = new(
                                (column + 0.5f - ages.Length / 2f) * CellWidth,
                                (names.Length - 1 - row) * CellHeight + options.Float("height", 0.9f),
                                0
                            ),
                            Components = [new ParticleEffect { Data = effects[row] with { Shake = 0 } }],
                        }
                    );
            host.Run(1);
        }
        host.Save(file);
    }
}

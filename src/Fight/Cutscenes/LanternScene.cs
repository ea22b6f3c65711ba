/*
 * Plays the film's last part on a roof of its own. StoryMovie runs Prepare first, then the
 * collapse, then Play, so the work begun in Prepare can go on behind the collapse. Play builds the
 * roof under the cut-scene's object, lets a copy of the player walk to the switch, and speaks four
 * lines, each with its own camera flight. Most flights and the walk run beside the talk; the
 * spoken lines and pauses set the pace. Positions are given relative to the roof, and At and View
 * turn them into world positions.
 */
using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>
/// What the player finds at the top of the tower. It plays on the roof, which is built for it far from the hall, so that it looks the same
/// wherever the last boss fell.
/// </summary>
internal static class LanternScene
{
    /// <summary>
    /// Distances are along the roof's Z axis. ToSwitch holds for a figure of UsualHeight and is
    /// scaled for others.
    /// </summary>
    private const float StepOut = 2.05f,
        ToSwitch = 1.17f,
        UsualHeight = 1.78f,
        StoppingDistance = 0.15f,
        PauseBeforeTalk = 2.4f,
        PauseAfterTalk = 1.6f;

    /// <summary>
    /// Whatever is placed in world space has to go through At; children of the roof already have
    /// this offset from their parent.
    /// </summary>
    private static readonly Vector3 place = new(0, 0, -3000);

    private static readonly Mood night = new()
    {
        KeyFrom = SleepingCity.MoonFrom + Vector3.UnitY * 0.35f,
        Key = Colour.Hex(0xB4C8F0),
        KeyStrength = 0.75f,
        Sky = Colour.Hex(0x3C4A68),
        Ground = Colour.Hex(0x241E20),
        FillStrength = 0.7f,
        Fog = Colour.Hex(0x121A2A),
        FogDensity = 0.1f,
        AmbientParticles = new(Colour.Hex(0xFF9A48), Count: 60, Size: 0.012f, Rise: 0.3f, Emission: 3),
        Rim = Colour.Hex(0x8CA8E0),
    };

    /// <summary>Where people carry lights through the streets: from where, to where, and after how many seconds they are seen.</summary>
    private static readonly (Vector3 From, Vector3 To, float After)[] lights =
    [
        (new(-0.6f, 0, 196), new(-0.4f, 0, 172), 1.6f),
        (new(2.6f, 0, 203), new(2, 0, 178), 2),
        (new(-3, 0, 208), new(-2.6f, 0, 184), 2.3f),
        (new(1, 0, 216), new(0.6f, 0, 191), 2.7f),
        (new(-2.4f, 0, 226), new(-1.8f, 0, 200), 3),
        (new(3.4f, 0, 238), new(2.8f, 0, 212), 3.3f),
        (new(-1, 0, 262), new(-1.2f, 0, 236), 3.8f),
        (new(2, 0, 282), new(1.4f, 0, 258), 4.3f),
    ];

    /// <summary>Starts to build the roof while the bosses still fall.</summary>
    public static IEnumerator<Wait> Prepare(Cutscene scene)
    {
        // Nobody waits for the task here: the routine ends at once and the film moves on to its
        // next clip.
        Task.Run(LanternRoof.Prepare);
        yield break;
    }

    /// <summary>The lamp, its switch, the city below, and the player's free hand.</summary>
    public static IEnumerator<Wait> Play(Cutscene scene)
    {
        // The move to the roof happens in the dark, so the new place, sky and actor are set up
        // before the picture returns.
        yield return Cutscene.FadeOut();
        var body = BattleManager.instance!.player!.bodyNode!;
        // The switch is as high as suits whoever reaches for it.
        var size = body.Figure.Height / UsualHeight;
        // A smaller figure has a shorter reach and must stand closer. At a height of 1.78 the size
        // is 1 and the distance 1.17; at 1.6 they are about 0.9 and 1.05.
        var atSwitch = At(0, 0, LanternRoof.SwitchAt - ToSwitch * size);
        var roof = scene.Owner.Add(BuildRoof(size));
        // The city reaches further than the usual view, so the far plane is moved a tenth beyond
        // its horizon. The old value is read first and put back when the scene ends.
        var far = Cutscene.View.aniCamera.Far;
        Cutscene.View.aniCamera.Far = SleepingCity.Horizon * 1.1f;
        scene.Finally(() => Cutscene.View.aniCamera.Far = far);
        var hero = scene.AddActor(body.Figure, "Character", At(0, 0, StepOut), 0, body.lastWeaponId);

        Cutscene.FadeIn();
        hero.Set(Parameters.AtEase, 1);
        // Not waited for, so the walk goes on during the flight, the pause and the first line.
        scene.StartRoutine(WalkTo(atSwitch, hero));
        scene.Move(View(5.4f, 1.7f, 8.8f, 0, 2.7f, 0, 52), View(7.9f, 8, 13.2f, 0, 1.5f, 0.9f, 52), 11, Ease.InOutQuad);
        yield return Wait.Seconds(PauseBeforeTalk);
        yield return scene.Say(CutsceneTexts.Roof);

        // The first line may end before the walk does, and the walk stops a little short anyway.
        // Setting the position makes the next shots fit, and also meets the condition that WalkTo
        // waits for, so a late walk ends too.
        hero.Owner.Position = atSwitch;
        hero.Play(States.Idle_Hold);
        scene.Move(View(-0.75f, 1.62f, 4.05f, 0.02f, 0.98f, 4.7f, 42), View(-0.5f, 1.42f, 4.1f, 0, 1, 4.7f, 36), 9);
        yield return scene.Say(CutsceneTexts.Roof + 1);

        // The delays in the table count from here, as the camera turns to the city.
        foreach (var (from, to, after) in lights)
            AddLight(roof, from, to, after);
        scene.Move(View(0.75f, 2.05f, 2.1f, 0.7f, 0.75f, 12, 42), View(0.5f, 2.4f, 4.6f, 0.9f, -0.2f, 14, 34), 10, Ease.InOutQuad);
        yield return scene.Say(CutsceneTexts.Roof + 2);

        // In the flight below, the heights aimed at grow with the figure, so that face and hand
        // stay in the picture for short and tall players alike.
        hero.Play(States.ReachOut);
        // From over the railing: the handle, the hand, the face, and the dark lamp above them.
        scene.Move(
            View(-1.2f, 1.28f, 5.85f, 0.35f, 1.68f * size, 2.6f, 58),
            View(-1.05f, 1.32f, 5.75f, 0.15f, 1.32f * size, 3.1f, 43),
            9,
            Ease.InOutQuad
        );
        yield return scene.Say(CutsceneTexts.Roof + 3);
        // Ends the talk before the pause, so the last picture stands for a moment without it.
        scene.EndTalk();
        yield return Wait.Seconds(PauseAfterTalk);
        yield return Cutscene.FadeOut();
    }

    /// <summary>
    /// Only watches how far the actor has come and doesn't move it. Comparing Z is enough because
    /// start and goal differ in nothing else.
    /// </summary>
    private static IEnumerator<Wait> WalkTo(Vector3 goal, Animator hero)
    {
        hero.Set(Parameters.Run, true);
        hero.Set(Parameters.RunSpeed, 0);
        yield return Wait.Until(() => hero.Owner.Position.Z >= goal.Z - StoppingDistance);
        hero.Set(Parameters.Run, false);
        hero.CrossFade(States.Idle_Hold, 0.4f);
    }

    /// <summary>
    /// Only the switch takes the player's size; the gallery, lamp and city keep theirs.
    /// </summary>
    private static SceneObject BuildRoof(float switchSize) =>
        new("Roof")
        {
            LocalPosition = place,
            Components = [new Sky { Mood = night }],
            Children =
            [
                Shape(LanternRoof.Gallery),
                Shape(LanternRoof.Lamp),
                Shape(LanternRoof.CandleLight),
                Shape(LanternSwitch.Mesh, Vector3.UnitZ * LanternRoof.SwitchAt, switchSize),
                Shape(SleepingCity.Land),
                Shape(SleepingCity.Sea),
                Shape(SleepingCity.Sky),
                Candles(LanternSwitch.Candle + new Vector3(0, 0.15f, LanternRoof.SwitchAt - 0.1f), 0.3f, 1.8f),
                Candles(new(0, 1.6f, 0.6f), 0.8f, 3),
                Candles(new(1.2f, 0.7f, 3.4f), 0.9f, 4),
                Candles(new(-1.2f, 0.7f, 3.4f), 0.9f, 4),
                Candles(new(2.6f, 0.8f, -0.4f), 1.3f, 6),
                Candles(new(-2.6f, 0.8f, -0.4f), 1.3f, 6),
            ],
        };

    private static SceneObject Shape(MeshData mesh, Vector3 position = default, float size = 1) =>
        new("Shape")
        {
            LocalPosition = position,
            LocalScale = new(size),
            Components = [new MeshRenderer { Mesh = mesh }],
        };

    /// <summary>
    /// Gives light but has no mesh of its own.
    /// </summary>
    private static SceneObject Candles(Vector3 position, float strength, float range) =>
        new("Candles")
        {
            LocalPosition = position,
            Components =
            [
                new Lamp
                {
                    Colour = Colour.Hex(0xFFB45C),
                    Strength = strength,
                    Range = range,
                    Flicker = 0.12f,
                },
            ],
        };

    /// <summary>
    /// Scale zero hides the torch until its delay is over. Its way begins at once, so it is already
    /// walking when it appears.
    /// </summary>
    private static void AddLight(SceneObject roof, Vector3 from, Vector3 to, float after)
    {
        var light = roof.Add(
            new SceneObject("Torch")
            {
                LocalPosition = from,
                LocalScale = Vector3.Zero,
                Components =
                [
                    new MeshRenderer
                    {
                        Mesh = Levers.Lamp,
                        Tint = Colour.Hex(0xFFA040),
                        CastsShadow = false,
                    },
                ],
            }
        );
        Tween.Delay(light, after, () => light.LocalScale = new(14));
        // The table's heights of 0 end up 2 above the city's depth, since the roof's origin lies
        // that far over the streets.
        Tween.Value(light, 0, 1, 14, t => light.LocalPosition = Vector3.Lerp(from, to, t) - Vector3.UnitY * (SleepingCity.Depth - 2));
    }

    private static Vector3 At(float right, float up, float ahead) => place + new Vector3(right, up, ahead);

    private static CameraPose View(float right, float up, float ahead, float toRight, float toUp, float toAhead, float fieldOfView) =>
        new(At(right, up, ahead), At(toRight, toUp, toAhead), fieldOfView);
}

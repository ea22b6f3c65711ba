/*
 * Plays a short staged scene as a coroutine: Play blacks out the screen, has BuildSet put up the
 * ward, adds three actors and then steers them and the camera shot by shot. All positions are
 * offsets from the floor centre that BuildSet returns, so actors, cameras and scenery share one
 * origin. Each yield holds the story until that step is over; a call without one runs alongside
 * what follows.
 */
using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The film that tells why the last lesson is taught: its teacher once stood behind a fireman and couldn't strike.</summary>
internal static class FiremanTape
{
    private const int Ward = 7,
        Fireman = 500020,
        Teacher = 500019,
        Patient = 500009,
        Knife = 11351;

    /// <summary>Under the basement, where nothing else is drawn.</summary>
    private const float Depth = -300;

    private static readonly HallProp[] props =
    [
        new(Ward, "pyre", -2.9f, 5.4f, 0),
        new(Ward, "pyre", 2.7f, 6.4f, 70),
        new(Ward, "fire", -3.6f, 1.4f, 0),
        new(Ward, "fire", 3.8f, 2.6f, 40),
        new(Ward, "ward bed", 3.9f, -1, 270),
        new(Ward, "ward bed", -3.9f, -2.4f, 90),
        new(Ward, "drip", 3.6f, -2.8f, 0),
        new(Ward, "trolley", -3.7f, 3.4f, 20),
        new(Ward, "ash", 0.6f, 3, 0),
        new(Ward, "ash", -1, -1.2f, 80),
    ];

    /// <summary>The screen goes black, the keeper says a last word, and the tape runs.</summary>
    public static IEnumerator<Wait> Play(Cutscene scene)
    {
        const float FadeTime = 1;
        Cutscene.View.FadeInOut(0, 1, FadeTime);
        // Waits as long as the fade takes, so the set and actors appear only once the screen is
        // black.
        yield return Wait.Seconds(FadeTime);
        var hall = BuildSet(scene);
        var fireman = Add(Fireman, "Townsfolk", 0.45f, 5.6f, 180);
        var patient = Add(Patient, "Townsfolk", -0.55f, 5.2f, 180);
        var teacher = Add(Teacher, "Character", 1.1f, -3.4f, 0, Knife);
        yield return scene.Say(ContractTexts.BeforeTape, (int)NPCType.InfoShop);

        scene.EndTalk();
        SoundHandler.StopBackgroundMusic();
        // They start walking before the picture returns, so the first visible frame already shows
        // them in motion.
        Walk(true, fireman, patient);
        Cutscene.FadeIn();
        yield return scene.Move(View(-3.6f, -7.4f, 3.2f, 0, 1.5f, 0.9f, 46), View(-3.4f, -7, 3.1f, 0, 1, 0.9f, 44), 3.4f, Ease.Linear);

        // The fireman has brought the patient out, and stops to listen.
        Walk(false, fireman, patient);
        fireman.Play(States.IDLE_1);
        yield return scene.PushIn(CameraPose.On(fireman.Owner, 20, 1.1f, 0.9f, 0.88f), 2.4f);

        (fireman.Owner.Heading, patient.Owner.Heading) = (0, 0);
        // Both men now head 0 like the teacher, so 1.6 lower on z puts her behind the fireman, and
        // 0.75 on x keeps her to one side of him.
        teacher.Owner.Position = fireman.Owner.Position + new Vector3(0.75f, 0, -1.6f);
        Walk(true, fireman, patient, teacher);
        // Not yielded, so the camera travels during the two waits below. Its 4.6 seconds equal
        // their sum, 1.6 + 3; change them together. The teacher halts after 1.6 while the others
        // walk on.
        scene.Move(View(1.5f, -4.8f, 1.5f, 0.2f, 3, 1.2f, 42), View(1.2f, -2.6f, 1.5f, 0.2f, 4, 1.2f, 42), 4.6f, Ease.Linear);
        yield return Wait.Seconds(1.6f);
        Walk(false, teacher);
        yield return Wait.Seconds(3);

        yield return scene.PushIn(CameraPose.On(teacher.Owner, -30, 0.8f, 0.87f, 0.86f), 2.4f);
        yield return Cutscene.FadeOut();

        Animator Add(int look, string machine, float x, float z, float heading, int weaponId = 0) =>
            scene.AddActor(Figures.Enemy(look), machine, hall + new Vector3(x, 0, z), heading, weaponId);

        // Takes the height last, unlike Vector3: View(-3.6f, -7.4f, 3.2f, ...) puts the camera at
        // offset (-3.6, 3.2, -7.4).
        CameraPose View(float x, float z, float y, float toX, float toZ, float toY, float fieldOfView) =>
            new(hall + new Vector3(x, y, z), hall + new Vector3(toX, toY, toZ), fieldOfView);
    }

    private static void Walk(bool walks, params ReadOnlySpan<Animator> people)
    {
        foreach (var person in people)
        {
            person.Set(Parameters.RunSpeed, 0);
            person.Set(Parameters.Run, walks);
        }
    }

    /// <summary>Builds the burning ward for as long as the scene lasts.</summary>
    /// <returns>The middle of its floor.</returns>
    private static Vector3 BuildSet(Cutscene scene)
    {
        var (plan, theme) = (new RoomPlan(), Themes.Of(Ward));
        var hall = plan.AddChamber(ChamberRole.Hall, 35, 33, 5, 9, 4, isOnMainPath: false);
        // Only the scenery depends on drawing. The chamber is planned either way, because the
        // actors and cameras need its centre.
        if (World.Current.Stage.IsDrawn)
        {
            var set = RoomFactory.Scenery(plan, theme, HallProp.Furnish(plan, hall, theme, props));
            // The returned centre is lowered by the same Depth; if the two differed, the actors
            // would leave the floor.
            set.LocalPosition = Vector3.UnitY * Depth;
            set.Attach(new Sky { Mood = theme.Mood });
            scene.Owner.Add(set);
        }
        return hall.Centre + Vector3.UnitY * Depth;
    }
}

namespace GreyBastion.Desktop;

/// <summary>Test and preview scenes that belong to no mission.</summary>
public static class StudioScenes
{
    /// <summary>Registers the scenes by name.</summary>
    public static void Install()
    {
        Resources.Provide(
            "Scenes/training",
            static _ => new Template(static () => TrainingHall.Make(new TrainingGround(), new WeaponCycler())),
            static rest => rest.Length == 0
        );
        Resources.Provide(
            "Scenes/crush",
            static _ => new Template(static () => TrainingHall.Make(new mouseClick(), new cameraRotationControll())),
            static rest => rest.Length == 0
        );
        Resources.Provide("Scenes/arena", static _ => new Template(static () => WaveArena.Make()), static rest => rest.Length == 0);
        Resources.Provide(
            "Scenes/arena-played",
            static _ => new Template(static () => WaveArena.Make(new Bot())),
            static rest => rest.Length == 0
        );
        Resources.Provide("Scenes/crowd", static _ => new Template(static () => Crowd.Make()), static rest => rest.Length == 0);
        Resources.Provide("Scenes/hunt", static _ => new Template(static () => ChaseScene.Make()), static rest => rest.Length == 0);
        Resources.Provide(
            "Scenes/duel-",
            static name => new Template(() => WaveArena.Make(new Duel(int.Parse(name)))),
            static rest => int.TryParse(rest, out _)
        );
        Resources.Provide(
            "Scenes/duel-played-",
            static name => new Template(() => WaveArena.Make(new Duel(int.Parse(name)), new Bot())),
            static rest => int.TryParse(rest, out _)
        );
        Resources.Provide("Scenes/brawl", static _ => new Template(Brawl.Make), static rest => rest.Length == 0);
        Resources.Provide(
            "Scenes/moment-",
            static name => new Template(() => TrainingHall.Make(new TrainingGround(), new PagePreviews(name))),
            PagePreviews.Exists
        );
        Resources.Provide("Scenes/items-", static name => new Template(() => ItemSheet.Make(name)), static _ => true);
        Resources.Provide("Scenes/gallery", static _ => new Template(Gallery.Make), static rest => rest.Length == 0);
    }
}

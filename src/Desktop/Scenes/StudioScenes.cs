using System.Numerics;
using GreyBastion.Art;

namespace GreyBastion.Desktop;

/// <summary>Scenes that belong to no mission: a hall to try things in.</summary>
public static class StudioScenes
{
    /// <summary>Makes them known under their names.</summary>
    public static void Install()
    {
        Resources.Provide("Scenes/training", static _ => new Template(static () => TrainingHall.Make(new TrainingGround(), new Armoury())), static rest => rest.Length == 0);
        Resources.Provide("Scenes/arena", static _ => new Template(static () => Arena.Make()), static rest => rest.Length == 0);
        Resources.Provide("Scenes/arena-played", static _ => new Template(static () => Arena.Make(new Bot())), static rest => rest.Length == 0);
        Resources.Provide("Scenes/crowd", static _ => new Template(static () => Crowd.Make()), static rest => rest.Length == 0);
        Resources.Provide("Scenes/hunt", static _ => new Template(static () => Hunt.Make()), static rest => rest.Length == 0);
        Resources.Provide("Scenes/duel-", static name => new Template(() => Arena.Make(new Duel(int.Parse(name)))), static rest => int.TryParse(rest, out _));
        Resources.Provide("Scenes/duel-played-", static name => new Template(() => Arena.Make(new Duel(int.Parse(name)), new Bot())), static rest => int.TryParse(rest, out _));
        Resources.Provide("Scenes/brawl", static _ => new Template(Brawl.Make), static rest => rest.Length == 0);
        Resources.Provide("Scenes/moment-", static name => new Template(() => TrainingHall.Make(new TrainingGround(), new Moments(name))), static _ => true);
        Resources.Provide("Scenes/items-", static name => new Template(() => ItemSheet.Make(name)), static _ => true);
        Resources.Provide("Scenes/bag", static _ => new Template(static () => new GalleryBag().Page), static rest => rest.Length == 0);
        Resources.Provide("Scenes/gallery", static _ => new Template(Gallery.Make), static rest => rest.Length == 0);
    }
}

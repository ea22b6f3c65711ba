using System.Collections.Concurrent;

namespace GreyBastion.Art;

/// <summary>Makes bodies, and keeps them: those who look alike share one. Safe on any thread.</summary>
public static class Figures
{
    private const int Most = 1000;

    private static readonly ConcurrentDictionary<BodyRecipe, Figure> people = new();
    private static readonly ConcurrentDictionary<int, Figure> enemies = new();

    /// <summary>The body of a recipe.</summary>
    public static Figure Of(BodyRecipe recipe)
    {
        // Every armed enemy has looks of his own; in a long night they are thousands.
        if (people.Count > Most)
            people.Clear();
        return people.GetOrAdd(recipe, Make);
    }

    /// <summary>The body of somebody whom the tower knows by number: an enemy, a follower, one of the basement. Unknown ones look like their family.</summary>
    public static Figure Enemy(int template) => enemies.GetOrAdd(template, static template => MachineLooks.Of(template) == null ? Of(Cast.Of(template)) : Anew(template));

    /// <summary>The same as if nobody had asked for it before.</summary>
    public static Figure Anew(int template) => MachineLooks.Of(template) is { } machine ? Machines.Make(machine) : Make(Cast.Of(template));

    /// <summary>The body of a recipe, for somebody who needs it only once.</summary>
    public static Figure Fresh(BodyRecipe recipe) => Make(recipe);

    private static Figure Make(BodyRecipe recipe)
    {
        var skeleton = Proportions.Of(recipe);
        var height = 1.78f * Proportions.Scale(recipe);
        return new(new(isFine => Carve(recipe, skeleton, isFine), new(-height * 0.45f, 0, -height * 0.25f), new(height * 0.45f, height, height * 0.25f)), skeleton, AttachNodes.Of(skeleton, height))
        {
            Height = height,
            Radius = 0.3f * recipe.Size,
        };
    }

    private static MeshData Carve(BodyRecipe recipe, Skeleton skeleton, bool isFine)
    {
        var clay = new Sculpture { Thinnest = isFine ? 0 : 0.003f };
        clay.Layer();
        new FleshSculptor(clay, skeleton, recipe).Sculpt();
        new HeadSculptor(clay, skeleton, recipe).Sculpt();
        var undertaker = recipe.Decay is { } decay ? new Undertaker(clay, skeleton, recipe, decay) : null;
        undertaker?.Flesh();
        Wardrobe.Dress(new Tailor(clay, skeleton, recipe), recipe);
        undertaker?.Clothes(1);
        new HairSculptor(clay, skeleton, recipe).Sculpt();
        if (Headgear.Has(recipe.Helmet))
            Headgear.Put(new(clay, skeleton, recipe), recipe.Helmet);
        if (recipe.Regalia != Regalia.None)
            Herald.Adorn(new(clay, skeleton, recipe), new(clay, skeleton, recipe), recipe);
        // A large body ends with no more vertices than a small one, so its first net needn't have more.
        // Rips and wounds halve the cells of the dead nearly everywhere, so theirs begin wider.
        var cell = (recipe.Decay == null ? 0.046f : 0.054f) * MathF.Max(1, recipe.Size);
        return isFine
            ? Sculptor.Carve(clay, skeleton, new Fineness(0.024f, 4), 0, 14000, 6000, 2800, 1300)
            : Sculptor.Carve(clay, skeleton, new Fineness(cell, 2), 1, 4000, 2400, 1300);
    }
}

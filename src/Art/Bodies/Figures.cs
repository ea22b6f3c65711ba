using System.Collections.Concurrent;

namespace GreyBastion.Art;

/// <summary>Makes bodies, and keeps them: those who look alike share one. Safe on any thread.</summary>
public static class Figures
{
    private static readonly ConcurrentDictionary<BodyRecipe, Lazy<Figure>> people = new();

    /// <summary>The body of a recipe.</summary>
    public static Figure Of(BodyRecipe recipe) => people.GetOrAdd(recipe, static recipe => new(() => Make(recipe))).Value;

    /// <summary>The body of an enemy template; ids that have no row of their own look like their family.</summary>
    public static Figure Enemy(int template) => Of(new() { Female = template % 2 == 1, Hair = 101 + template % 6 });

    private static Figure Make(BodyRecipe recipe)
    {
        var skeleton = Proportions.Of(recipe);
        var clay = new Sculpture();
        clay.Layer();
        new FleshSculptor(clay, skeleton, recipe).Sculpt();
        new HeadSculptor(clay, skeleton, recipe).Sculpt();
        Wardrobe.Dress(new Tailor(clay, skeleton, recipe), recipe);
        new HairSculptor(clay, skeleton, recipe).Sculpt();
        if (Headgear.Has(recipe.Helmet))
            Headgear.Put(new(clay, skeleton, recipe), recipe.Helmet);
        return new(Sculptor.Carve(clay, skeleton, new Fineness(0.024f, 4), 14000, 4000, 1500), skeleton, AttachNodes.Of(skeleton)) { Height = 1.78f * Proportions.Scale(recipe) };
    }
}

using System.Collections.Concurrent;

namespace GreyBastion.Art;

/// <summary>Builds and caches bodies; equal recipes share one. Thread-safe.</summary>
public static class Figures
{
    /// <summary>Enough for all people of a room and of the home base.</summary>
    private const int GenerationSize = 40;

    private static ConcurrentDictionary<BodyRecipe, Figure> people = new(),
        earlierPeople = new();
    private static readonly ConcurrentDictionary<int, Figure> enemies = new();

    /// <summary>The body of a recipe.</summary>
    public static Figure Of(BodyRecipe recipe)
    {
        // Every armed enemy has a unique recipe, so the cache keeps only the bodies that were asked for last.
        if (people.Count >= GenerationSize)
            (earlierPeople, people) = (people, new());
        return people.GetOrAdd(recipe, static recipe => earlierPeople.TryGetValue(recipe, out var figure) ? figure : Make(recipe));
    }

    /// <summary>The body of an enemy, follower or NPC by template id. Unknown ids fall back to a similar one.</summary>
    public static Figure Enemy(int template) =>
        enemies.GetOrAdd(
            template,
            static template => FruitBuilder.Make(template) ?? (RobotLooks.Of(template) == null ? Of(CharacterLooks.Of(template)) : EnemyUncached(template))
        );

    /// <summary>One of several people who do the same as a template: each has clothes, hair, skin and size of his own.</summary>
    public static Figure Companion(int template, int number) =>
        RobotLooks.Of(template) == null && number > 0 ? Of(CharacterLooks.Companion(template, number)) : Enemy(template);

    /// <summary>The body of a template with another gender and other proportions.</summary>
    public static Figure Enemy(int template, bool female, ShapeValues shape) => Of(CharacterLooks.Of(template) with { Female = female, Shape = shape });

    /// <summary>Whether a template is a woman.</summary>
    public static bool IsFemale(int template) => CharacterLooks.Of(template).Female;

    /// <summary>Builds the body of a template, bypassing the cache.</summary>
    public static Figure EnemyUncached(int template) => RobotLooks.Of(template) is { } machine ? RobotBuilder.Make(machine) : Make(CharacterLooks.Of(template));

    /// <summary>Builds the body of a recipe, bypassing the cache.</summary>
    public static Figure Uncached(BodyRecipe recipe) => Make(recipe);

    private static Figure Make(BodyRecipe recipe)
    {
        var skeleton = Proportions.Of(recipe);
        var height = 1.78f * Proportions.Scale(recipe);
        return new(
            new(isFine => BuildMesh(recipe, skeleton, isFine), new(-height * 0.45f, 0, -height * 0.25f), new(height * 0.45f, height, height * 0.25f)),
            skeleton,
            AttachNodes.Of(skeleton, height)
        )
        {
            Height = height,
            IsFemale = recipe.Female,
            Radius = 0.3f * recipe.Size,
        };
    }

    private static MeshData BuildMesh(BodyRecipe recipe, Skeleton skeleton, bool isFine)
    {
        SewingPattern.Prepare();
        // Friends are seen in close-ups; enemies are dead, raiders or larger than life.
        var isCloseUp = isFine && recipe.Size == 1 && recipe.Decay == null && !recipe.IsRaider && recipe.Boss == null;
        var sculpture = new Sculpture
        {
            MinStrokeSize = isFine ? 0 : 0.003f,
            IsCloseUp = isCloseUp,
            Parts = new() { SkipsFinest = !isFine },
            // Players change their hair and skin, and folds shouldn't jump meanwhile.
            Seed =
                recipe.Head * 31
                + recipe.Chest * 5
                + (
                    isCloseUp
                        ? recipe.Female
                            ? 7
                            : 0
                        : recipe.Hair * 7 + (int)(recipe.Skin.G * 255) + (recipe.Decay?.Seed ?? 0)
                ),
        };
        sculpture.Layer();
        new BodySculptor(sculpture, skeleton, recipe).Sculpt();
        new HeadSculptor(sculpture, skeleton, recipe).Sculpt();
        var wounds = recipe.Decay is { } decay ? new ZombieWounds(sculpture, skeleton, recipe, decay) : null;
        wounds?.AddToBody();
        var tailor = new ClothingBuilder(sculpture, skeleton, recipe);
        Wardrobe.Dress(tailor, recipe);
        wounds?.AddToClothes(1);
        if (recipe.IsRaider)
            RaiderColours.Build(sculpture, skeleton, recipe, tailor.HasSkirt);
        new HairSculptor(sculpture, skeleton, recipe).Sculpt();
        if (Headgear.Has(recipe.Helmet))
            Headgear.Build(new(sculpture, skeleton, recipe), recipe.Helmet);
        if (recipe.Accessories != Accessories.None)
            AccessoryBuilder.Build(new(sculpture, skeleton, recipe), new(sculpture, skeleton, recipe), recipe);
        recipe.Boss?.AddParts(
            new(sculpture.Parts, Proportions.Scale(recipe), skeleton) { HeadSize = HeadSculptor.Size(recipe), IsCorrupted = recipe.Dye == Dye.Corrupted }
        );
        // A large body has the same vertex budget as a small one, so it starts from larger cells.
        // Tears and wounds subdivide zombies nearly everywhere, so they start from larger cells too.
        var cell = (recipe.Decay == null ? 0.046f : 0.054f) * MathF.Max(1, recipe.Size);
        if (!isFine)
            return SculptureMesher.Build(sculpture, skeleton, new MeshResolution(cell, 2), 1, 4000, 2400, 1300);
        var fine = new MeshResolution(0.024f, isCloseUp ? 5 : 4);
        return isCloseUp
            ? SculptureMesher.Build(sculpture, skeleton, fine, -1, 30000, 14000, 6000, 2800, 1300)
            : SculptureMesher.Build(sculpture, skeleton, fine, 0, 14000, 6000, 2800, 1300);
    }
}

using System.Collections.Concurrent;
using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The model of a look, the pictures on the buttons of character creation, and portraits.</summary>
internal static class LookPictures
{
    private static readonly ConcurrentDictionary<(BodyRecipe Recipe, LookShot Shot), Picture> pictures = new();

    // Faces side by side look different ways.
    private static readonly float[] turns = [183, 177, 185, 176, 182, 175];

    /// <summary>The body of a look, in the clothes that every warrior begins in.</summary>
    public static BodyRecipe Recipe(WarriorLook look) =>
        BodyRecipe.FromLook(look.IsFemale, look.Morph.ToDictionary(static entry => (int)entry.Key, static entry => entry.Value)) with
        {
            Hair = look.HairId,
            Head = look.HeadId,
            Chest = UserIntroManager.FirstShirt,
            Legs = UserIntroManager.FirstJeans,
        };

    /// <summary>Builds the first man and woman ahead, on other threads, so that the first choice shows at once.</summary>
    public static void Prepare()
    {
        if (World.Current.Stage is not { IsDrawn: true, WaitsForMeshes: false })
            return;
        foreach (var gender in (ReadOnlySpan<int>)[0, 1])
        {
            var look = new WarriorLook();
            look.ChooseGender(gender);
            var figure = Figures.Of(Recipe(look));
            Task.Run(() => figure.Mesh);
        }
    }

    /// <summary>The face of a warrior.</summary>
    public static Picture OfWarrior(UserWarrior warrior) => Of(new WarriorLook(warrior), LookShot.Head);

    public static Picture Of(WarriorLook look, LookShot shot)
    {
        var recipe = Recipe(look);
        return pictures.GetOrAdd((recipe, shot), static key => Draw(key.Recipe, key.Shot));
    }

    private static Picture Draw(BodyRecipe recipe, LookShot shot)
    {
        var height = Figures.Of(recipe).Height;
        return shot switch
        {
            LookShot.Body => ItemPictures.OfBody(recipe, -0.03f, 1.96f, 186, 232, 560),
            LookShot.Hair => ItemPictures.OfBody(recipe, height - 0.28f, height + 0.09f, 226, 384, 256),
            LookShot.Head => ItemPictures.OfBody(recipe, height - 0.32f, height + 0.05f, 192),
            _ => ItemPictures.OfBody(
                recipe,
                height - 0.33f,
                height + 0.04f,
                turns[(recipe.Head + (recipe.Female ? 3 : 0)) % turns.Length],
                384,
                384
            ),
        };
    }
}

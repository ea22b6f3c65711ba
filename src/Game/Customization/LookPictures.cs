using System.Collections.Concurrent;
using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The model of a look, the pictures on the buttons of character creation, and portraits.</summary>
internal static class LookPictures
{
    private static readonly ConcurrentDictionary<(BodyRecipe, float, float), Picture> pictures = new();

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

    public static Picture OfGender(int gender) => Draw(gender, static _ => { }, 0.72f, 0.11f, 192);

    public static Picture OfFace(int gender, int face) => Draw(gender, look => look.Face = face, 0.85f, 0.07f, 198);

    public static Picture OfHair(int gender, int hair) => Draw(gender, look => look.Hair = hair, 0.84f, 0.075f, 232);

    public static Picture OfBody(int gender, int body) => Draw(gender, look => look.ChooseBody(body), 0.42f, 0.3f, 190);

    /// <summary>The face of a warrior.</summary>
    public static Picture OfWarrior(UserWarrior warrior) => Draw(new WarriorLook(warrior), 0.84f, 0.085f, 204);

    private static Picture Draw(int gender, Action<WarriorLook> choose, float from, float halfWidth, float heading)
    {
        var look = new WarriorLook();
        look.ChooseGender(gender);
        choose(look);
        return Draw(look, from, halfWidth, heading);
    }

    private static Picture Draw(WarriorLook look, float from, float halfWidth, float heading)
    {
        var recipe = Recipe(look);
        return pictures.GetOrAdd((recipe, from, heading), _ => ItemPictures.OfBody(recipe, from, halfWidth, heading));
    }
}

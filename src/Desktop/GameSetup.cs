using GreyBastion.Art;

namespace GreyBastion.Desktop;

/// <summary>Wires the game into the engine.</summary>
public static class GameSetup
{
    /// <summary>Registers all art, rooms, scenes and pages, and gives every new world the game's texts and sounds. Call it once per process.</summary>
    public static void Install()
    {
        ArtProviders.Install(ItemSprites.TraitsOf);
        RoomFactory.Install();
        PageServices.Install();
        StudioScenes.Install();
    }

    /// <summary>Begins to make what the first minutes need, while the player looks at the title.</summary>
    public static void PrepareAhead() =>
        new Thread(static () =>
        {
            Sounds.Preload();
            Motions.Preload();
        })
        {
            IsBackground = true,
            Name = "Preparation",
        }.Start();
}

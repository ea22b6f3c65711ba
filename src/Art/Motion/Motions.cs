namespace GreyBastion.Art;

/// <summary>All clips by name, for whoever wants to look at one.</summary>
public static class Motions
{
    private static readonly Lazy<Dictionary<string, Clip>> clips = new(static () => new(All().Select(static clip => KeyValuePair.Create(clip.Name, clip)), StringComparer.OrdinalIgnoreCase));

    /// <summary>A clip by its name; null when there is none.</summary>
    public static Clip? Find(string name) => clips.Value.GetValueOrDefault(name);

    private static IEnumerable<Clip> All() =>
    [
        .. Styles.All.SelectMany(Blows.Combo),
        new Gait { Speed = 4.2f, Round = 0.64f }.Clip("Run"),
        new Gait { Speed = 1.6f, Round = 1.02f, Ground = 0.6f, Lift = 0.05f, Kick = 45, Crouch = 0.02f, Bob = 0.016f, Sway = 0.025f, Lean = 3, Twist = 6, Arms = 0.55f }.Clip("Walk"),
    ];
}

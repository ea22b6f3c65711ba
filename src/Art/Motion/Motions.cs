namespace GreyBastion.Art;

/// <summary>All clips by name, for whoever wants to look at one.</summary>
public static class Motions
{
    private static readonly Lazy<Dictionary<string, Clip>> clips = new(static () => All().DistinctBy(static clip => clip.Name).ToDictionary(static clip => clip.Name, StringComparer.OrdinalIgnoreCase));

    /// <summary>A clip by its name; null when there is none.</summary>
    public static Clip? Find(string name) => clips.Value.GetValueOrDefault(name);

    private static IEnumerable<Clip> All() =>
    [
        .. Styles.All.SelectMany(Blows.Combo),
        .. Reactions.GetHit.Clips, Reactions.BigGetHit, Reactions.KnockDown, Reactions.StandUp, .. Reactions.Dead.Clips,
        Actions.Roll, Actions.RollBack, Actions.Drink, Actions.Throw("Throw", 1), Actions.NoEnergy,
        .. Going.Run.Clips, .. Idles.Idle.Clips,
        Shots.AimPistol, Shots.AimRifle, Shots.FirePistol, Shots.FireRifle, .. Shots.Reload.Clips,
        .. CombatSkills.ByType.Clips, .. CombatSkills.Famous.Clips, CombatSkills.Counter,
        Pairs.Backstab, Pairs.BackstabVictim, Pairs.Riposte, Pairs.RiposteVictim, Pairs.RiseFromFront,
    ];
}

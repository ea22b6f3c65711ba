namespace GreyBastion.Game;

/// <summary>One firing: by whom, out of which muzzle, at whom. A salvo asks for all of it anew with each shot.</summary>
public sealed class Launch(LaunchSkillController launcher, int slot)
{
    /// <summary>Who fires.</summary>
    public DetectorHandler Sender => launcher.detectorHandler;

    /// <summary>The muzzle of the slot.</summary>
    public Muzzle Muzzle => launcher.MuzzleOf(slot)!.Value;

    /// <summary>Whether the unit is still there and can go on.</summary>
    public bool IsOver => launcher.IsDestroyed || launcher.MuzzleOf(slot) == null;

    /// <summary>Where the fighter stands that it goes for; null when it has none.</summary>
    public Vector3? Target => Mind?.targetDetector?.Owner.Position;

    /// <summary>Where that leads it that it follows.</summary>
    public Vector3? Goal => Mind?.Destination?.Position;

    /// <summary>The unit that fires, for what belongs to its body.</summary>
    public LaunchSkillController Launcher => launcher;

    private EnemyAIController? Mind => Sender.Mind as EnemyAIController;

    /// <summary>One of its muzzles by number; null when there is none.</summary>
    public Muzzle? MuzzleAt(int number) => launcher.MuzzleOf(number);
}

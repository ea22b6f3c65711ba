namespace GreyBastion.Fight;

/// <summary>The context of one shot: shooter, muzzle and target. A salvo reads them again for each shot.</summary>
public sealed class ShotContext(LaunchSkillController launcher, int slot)
{
    /// <summary>The shooter.</summary>
    public DetectorHandler Sender => launcher.detectorHandler;

    /// <summary>The muzzle of the slot.</summary>
    public Muzzle Muzzle => launcher.MuzzleOf(slot)!.Value;

    /// <summary>Whether the shooter is dead or its muzzle gone.</summary>
    public bool IsOver => launcher.IsDestroyed || Sender.IsDead() || launcher.MuzzleOf(slot) == null;

    /// <summary>The target's position; null without a target.</summary>
    public Vector3? Target => Controller?.targetDetector?.Owner.Position;

    /// <summary>The position of the AI's destination.</summary>
    public Vector3? Destination => Controller?.Destination?.Position;

    /// <summary>The shooter's launcher component.</summary>
    public LaunchSkillController Launcher => launcher;

    private EnemyAIController? Controller => Sender.Controller as EnemyAIController;

    /// <summary>One of its muzzles by number; null when there is none.</summary>
    public Muzzle? MuzzleAt(int number) => launcher.MuzzleOf(number);
}

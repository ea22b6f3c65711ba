namespace GreyBastion.Fight;

/// <summary>The base of the modes that are lost when a protected NPC or object dies.</summary>
public abstract class BattleGuardModeHandler : BattleBase
{
    /// <summary>The protected unit; null until the mission is set up.</summary>
    public DetectorHandler? Protected { get; private set; }

    /// <summary>The shot of the protected unit's death.</summary>
    public BattleNPCDeadCamera deadCamera { get; } = new();

    /// <summary>What the player reads when the protected unit dies.</summary>
    public string LossText => GameLanguageManager.Format(BattleTexts.ProtectedLost, ("<VALUE>", GameLanguageManager.GetStringById(NameId)));

    /// <inheritdoc/>
    public sealed override bool IsDecided => Protected?.IsDead() == false && IsSafe;

    /// <summary>Whether nobody is left who could harm the protected unit.</summary>
    protected abstract bool IsSafe { get; }

    /// <summary>The text id of the protected unit's name; that of an NPC also picks its portrait.</summary>
    protected abstract int NameId { get; }

    /// <inheritdoc/>
    public override void OnRevive()
    {
        base.OnRevive();
        Battle.player?.RegenAllHp(true);
        Battle.player?.Stats.RefillAllAmmo();
        deadCamera.Stop();
        Protected?.RespawnCharacter(true);
    }

    /// <summary>Puts the protected unit into the room, on the player's team.</summary>
    /// <param name="unit">Its object.</param>
    /// <param name="point">Where it stands.</param>
    /// <param name="hits">How many hits it can take.</param>
    protected void Protect(SceneObject unit, SceneObject point, float hits)
    {
        (unit.LocalPosition, unit.LocalRotation) = (point.Position, point.Rotation);
        Protected = Owner.Add(unit).Get<DetectorHandler>()!;
        Protected.teamIndex = Hostility.PlayerTeam;
        SetTargetHp(Protected, hits);
        Battle.protectedObjects.Add(Protected);
        Owner.Add(new SceneObject("DeadCamera") { IsActive = false, Components = [deadCamera] });
    }

    /// <inheritdoc/>
    protected override void OnMissionStart()
    {
        var (unit, name) = (Protected!, GameLanguageManager.GetStringById(NameId));
        unit.hpBar!.RefreshHpBar(1);
        unit.hpBar.SetText(name, Style.Accent);
        InterfaceManager.instance!.targetHpBar.Init(unit, unit is NPCDetectorHandler ? NameId : 0, name);
    }

    /// <inheritdoc/>
    protected sealed override void CheckMissionResult()
    {
        if (!Protected!.IsDead())
        {
            CheckVictory();
            return;
        }
        onMission = false;
        deadCamera.StartDead(Protected.Owner);
        Battle.GameOver(LossText);
    }

    /// <summary>Checks for victory; runs every tick while the protected unit lives.</summary>
    protected abstract void CheckVictory();
}

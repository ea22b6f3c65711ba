using GreyBastion.Game;

namespace GreyBastion.Desktop;

/// <summary>Whoever has it stands there, takes it all, and is well again soon after.</summary>
internal sealed class Punchbag : Behaviour, IMind
{
    private DetectorHandler fighter = null!;

    public SceneObject? Target => BattleManager.instance?.player?.Owner;

    public bool IsHeld => fighter.Plays("Backstab_Dying", "CounterAttack_Dying", "Backstab_StandUp", "CounterAttack_StandUp");

    public void Hold() { }

    /// <inheritdoc/>
    protected override void OnCreate() => fighter = Get<DetectorHandler>()!;

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        if (fighter.currentHitTime <= 0 || fighter.currentHp < fighter.MaxHp * 0.3f)
            fighter.currentHp = fighter.MaxHp;
    }
}

namespace GreyBastion.Game;

/// <content>Holding a battle while a page covers it. The clock runs on, so that the page can move.</content>
public sealed partial class BattleManager
{
    private bool wasInvincible;

    /// <summary>Whether the battle stands still.</summary>
    public bool isPauseBattle { get; private set; }

    /// <summary>Fighters who stand still with it.</summary>
    private IEnumerable<DetectorHandler> Held => enemys.Concat(protectedObjects).Where(static unit => !unit.IsDestroyed && unit.Mind != null);

    /// <summary>Freezes everybody but the player, whom nobody can hurt meanwhile. Others' games don't wait.</summary>
    /// <param name="withTweens">Whether whatever is on its way stops too; what begins later runs.</param>
    public void PauseBattle(bool withTweens)
    {
        if (!IsPlayedAlone || isPauseBattle)
            return;
        isPauseBattle = true;
        onBattle = false;
        BattleQuestCounterManager.instance.Halt();
        SetFrozen(true);
        if (withTweens)
            World.Current.Tweens.PauseAll();
        if (player is not { } own)
            return;
        wasInvincible = own.isInvincible;
        own.isInvincible = true;
        if (own.characterJoystickHandler is { } hand)
            hand.onInput = false;
    }

    /// <summary>Lets the battle go on from where it stood.</summary>
    public void ResumeBattle()
    {
        if (!isPauseBattle)
            return;
        isPauseBattle = false;
        onBattle = true;
        if (BattleBase.instance is not { isFinishedMission: true })
            BattleQuestCounterManager.instance.GoOn();
        SetFrozen(false);
        World.Current.Tweens.ResumeAll();
        if (player is not { } own)
            return;
        own.isInvincible = wasInvincible;
        if (own.characterJoystickHandler is { } hand)
            hand.onInput = true;
    }

    private void SetFrozen(bool isFrozen)
    {
        foreach (var unit in Held)
        {
            if (unit.animatorHandler is { } animator)
                animator.IsEnabled = !isFrozen;
            if (unit.rigidBody is { } body)
                body.Freeze = isFrozen ? Freeze.All : Freeze.Rotation;
        }
        foreach (var effect in World.Current.Roots.SelectMany(static root => root.AllBelow<ParticleEffect>()))
            effect.IsPaused = isFrozen;
    }
}

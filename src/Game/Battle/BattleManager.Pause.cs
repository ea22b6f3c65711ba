namespace GreyBastion.Game;

/// <content>Pausing the battle while a page covers it. The clock keeps running, so that the page can animate.</content>
public sealed partial class BattleManager
{
    private bool wasInvincible;

    /// <summary>Whether the battle is paused.</summary>
    public bool isPauseBattle { get; private set; }

    /// <summary>The units that a pause freezes.</summary>
    private IEnumerable<DetectorHandler> PausableUnits =>
        enemys.Concat(protectedObjects).Where(static unit => !unit.IsDestroyed && unit.Controller != null);

    /// <summary>Freezes all units but the player, who is invincible meanwhile. Does nothing in multiplayer.</summary>
    /// <param name="withTweens">Whether running tweens pause too; tweens started later still run.</param>
    public void PauseBattle(bool withTweens)
    {
        if (!IsPlayedAlone || isPauseBattle)
            return;
        isPauseBattle = true;
        onBattle = false;
        BattleQuestCounterManager.instance.PauseTimer();
        SetFrozen(true);
        if (withTweens)
            PageStack.PauseTweensBelow();
        if (player is not { } hero)
            return;
        wasInvincible = hero.Action.isInvincible;
        hero.Action.isInvincible = true;
        if (hero.characterJoystickHandler is { } controls)
            controls.onInput = false;
    }

    /// <summary>Resumes the battle.</summary>
    public void ResumeBattle()
    {
        if (!isPauseBattle)
            return;
        isPauseBattle = false;
        RefreshOnBattle();
        if (BattleBase.instance is not { isFinishedMission: true })
            BattleQuestCounterManager.instance.ResumeTimer();
        SetFrozen(false);
        World.Current.Tweens.ResumeAll();
        if (player is not { } hero)
            return;
        hero.Action.isInvincible = wasInvincible;
        if (hero.characterJoystickHandler is { } controls)
            controls.onInput = true;
    }

    private void SetFrozen(bool isFrozen)
    {
        foreach (var unit in PausableUnits)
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

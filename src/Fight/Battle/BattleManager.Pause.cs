namespace GreyBastion.Fight;

/// <content>
/// Pausing the battle while a page covers it: the room and the warrior stop, while pages, toasts and requests go on. Timers of the fight read
/// <see cref="Clock.Unpaused"/>.
/// </content>
public sealed partial class BattleManager
{
    /// <summary>Whether the player has switched to another window or lost the gamepad, and the fight has yet to pause for it.</summary>
    private bool isLeftAlone;

    private bool wasPlayedByPad;

    /// <summary>Whether the battle is paused.</summary>
    public bool isPauseBattle { get; private set; }

    /// <summary>Whether buffs, fuses and cooldowns wait, because the battle is paused or a cut-scene interrupts it.</summary>
    internal static bool AreTimersHeld => instance is { isPauseBattle: true } || Cutscene.IsPlaying;

    /// <summary>All that belongs to the fight: what the scene brought or the fight added, and the player, who outlives the scenes.</summary>
    private IEnumerable<SceneObject> Fight =>
        World
            .Current.Roots.Where(static root => root is not Element && !root.SurvivesScenes)
            .Concat(player is { } hero ? [hero.Owner.Parent ?? hero.Owner] : []);

    /// <summary>Stops the fight. Does nothing in multiplayer.</summary>
    /// <param name="withTweens">Whether running tweens of the HUD pause too; tweens started later still run.</param>
    public void PauseBattle(bool withTweens)
    {
        if (!IsPlayedAlone || isPauseBattle)
            return;
        isPauseBattle = true;
        onBattle = false;
        BattleQuestCounterManager.instance.PauseTimer();
        World.Current.Pause(Fight);
        if (withTweens)
            PageStack.PauseTweensBelow();
        if (player?.characterJoystickHandler is not { } controls)
            return;
        controls.onInput = false;
        controls.ResetAttackInput();
    }

    /// <summary>Lets the fight go on where it was.</summary>
    public void ResumeBattle()
    {
        if (!isPauseBattle)
            return;
        isPauseBattle = false;
        RefreshOnBattle();
        if (BattleBase.instance is { onMission: true })
            BattleQuestCounterManager.instance.ResumeTimer();
        World.Current.Resume();
        World.Current.Tweens.ResumeAll();
        // A zombie's grab goes on, and so do other close-ups.
        player?.characterJoystickHandler?.onInput = MotionCameraHandler.current is not { onMotion: true };
    }

    /// <inheritdoc/>
    protected override void OnFocus(bool hasFocus)
    {
        isLeftAlone = !hasFocus;
        PauseIfLeftAlone();
    }

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        var input = World.Current.Input;
        isLeftAlone |= wasPlayedByPad && !input.Pad.IsConnected && !isPauseBattle && BattleBase.instance is { onMission: true };
        wasPlayedByPad = input is { UsesPad: true, Pad.IsConnected: true };
        PauseIfLeftAlone();
    }

    /// <summary>
    /// Opens the pause menu once. If the window lost the focus during a loading screen or a cut-scene, it opens at the start of the fight.
    /// </summary>
    private void PauseIfLeftAlone()
    {
        if (
            !isLeftAlone
            || BattleBase.instance is not { onMission: true }
            || !IsPlayedAlone
            || InterfaceManager.instance is not { IsInControl: true } hud
        )
            return;
        isLeftAlone = false;
        hud.OnClickSetting();
    }
}

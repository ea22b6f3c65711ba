namespace GreyBastion.Fight;

/// <summary>The running fight, as pages see it.</summary>
public sealed class FightBelowPages : IFight
{
    public bool IsRunning => BattleBase.instance != null;

    public bool IsInControl => InterfaceManager.instance is { IsInControl: true };

    public bool IsInCutscene => Cutscene.IsPlaying;

    public bool IsTelling =>
        Cutscene.IsPlaying
        || MapManager.onLoading
        || InterfaceManager.instance is { isDuringTalkNPC: true } or { onTalkEnd: not null }
        || UISpeechManager.instance is { IsTalking: true }
        || MotionCameraHandler.current is { onMotion: true };

    public bool HasNearEnemy => BattleManager.instance is { hasNearEnemy: true };

    public int CoinsFound => IsRunning ? BattleBase.rewardGold : 0;

    public float BarsBottom => PageStack.Top == null ? InterfaceManager.instance?.BarsBottom ?? 0 : 0;

    public bool TryPause()
    {
        if (BattleManager.instance is not { isPauseBattle: false } battle || MapManager.IsAtHome && !IsRunning)
            return false;
        battle.PauseBattle(withTweens: true);
        return true;
    }

    public void Resume() => BattleManager.instance?.ResumeBattle();

    public void OpenPauseMenu() => InterfaceManager.instance?.PressMenuKey();

    public void YieldToPages(bool areOpen) => InterfaceManager.instance?.YieldToPages(areOpen);
}

namespace GreyBastion.Game;

/// <summary>Brings what is new in the basement, one thing at a time, once the player has been free for a moment.</summary>
public sealed class FeatureNews : Behaviour
{
    private const float Pause = 1.5f;

    private float freeTime;

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        var isFree =
            InterfaceManager.instance is { IsInControl: true }
            && UIBasementGuidelineHandler.instance is not { IsWalking: true }
            && BattleBase.instance == null
            && !MapManager.onLoading
            && !TutorialArrow2DPrefab.IsShown
            && !Contracts.IsLeaving;
        freeTime = isFree ? freeTime + Clock.Delta : 0;
        if (freeTime < Pause)
            return;
        freeTime = 0;
        if (
            !StoryManager.TryStartDialogue()
            && !SpyIntroManager.TryStart()
            && !SupplyChestIntro.TryStart()
            && !UITutor_ChangeWeapon.TryStart()
        )
            OpenNewFunction.AnnounceProgress();
    }
}

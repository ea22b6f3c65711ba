namespace GreyBastion.Fight;

/// <summary>The choice of three boxes after a victory. The first is free; each further one costs a rewarded ad and gems.</summary>
public sealed partial class UIRandomLoot : Page
{
    private const int Boxes = 3;
    private const float Fade = 0.4f,
        Opening = 0.9f;

    private static readonly WorldLocal<After> after = new(static () => new After());

    private readonly MapMission mission;
    private int openedBox;
    private bool lockedTouch;

    /// <summary>Opens what comes before the next mission; null starts it at once. Each map sets it when it starts a mission.</summary>
    public static Action<MapMission>? NextPage
    {
        get => after.Value.NextPage;
        set => after.Value.NextPage = value;
    }

    /// <summary>Opens the page for a mission that was won.</summary>
    public static void ShowLoot(MapMission mission) => new UIRandomLoot(mission).Open();

    /// <inheritdoc/>
    protected override void OnOpen()
    {
        InterfaceManager.instance?.HideAllMainUI();
        CharacterJoystickHandler.instance?.onInput = false;
    }

    /// <inheritdoc/>
    protected override void OnBack() => OnClickInstantReturn();

    /// <summary>Opens a box; when that fails, the player can still go on.</summary>
    private void OnOpenBox(int box)
    {
        if (lockedTouch)
            return;
        lockedTouch = true;
        openedBox++;
        if (GameMissionManager.OpenVictoryBox(mission.missionId, box) is { } prize)
        {
            RevealPrize(boxes[box - 1], prize);
            Tween.Delay(choices, Opening, ShowChoices);
        }
        else
            ShowChoices();
    }

    /// <summary>Allows one more box after a rewarded ad.</summary>
    private void OnLootAgain() =>
        OneAdsManager.PlayAds(() =>
        {
            (lockedTouch, IsDismissible) = (false, false);
            choices.TakesInput = false;
            Fades.FadeOutAndDisable(choices, 0.2f);
            World.Current.Interface.Focus(Array.Find(boxes, static box => !box.IsOpen));
        });

    /// <summary>Starts the floor's next mission, or returns to the basement after the last one.</summary>
    private void OnClickAcceptResult()
    {
        if (NextMission is not { } next)
            OnClickInstantReturn();
        else
            OneAdsManager.Play5SecVideo(() => StartMission(next));
    }

    private void StartMission(MapMission next)
    {
        if (NextPage is { } open)
        {
            Leave();
            open(next);
        }
        else if (!BagSpace.ReportOverfullBag() && BattleManager.TryStartMission(next))
            Leave();
    }

    /// <summary>Back to the base, where the page opens only when the game ended before the first box.</summary>
    private void OnClickInstantReturn()
    {
        if (MapManager.IsAtHome)
            Close();
        else
            OneAdsManager.Play5SecVideo(ReturnToBase);
    }

    private void ReturnToBase()
    {
        Leave();
        BattleManager.instance?.GiveUpMission();
    }

    private MapMission? NextMission =>
        StaticMapMissionData.mapMission.Values.FirstOrDefault(next =>
            next.floorId == mission.floorId && next.sessionId > mission.sessionId
        );

    private void Leave()
    {
        BattleManager.instance?.RefreshPlayer();
        Close();
    }

    private sealed class After
    {
        public Action<MapMission>? NextPage;
    }
}

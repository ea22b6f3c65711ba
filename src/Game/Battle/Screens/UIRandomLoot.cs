namespace GreyBastion.Game;

/// <summary>Three closed boxes after a victory. One is free, each further one takes patience and gems; then the tower goes on.</summary>
public sealed partial class UIRandomLoot : Behaviour
{
    private const int Boxes = 3;
    private const float Fade = 0.4f, Opening = 0.9f;

    private static readonly Sole<UIRandomLoot> sole = new();

    private readonly MapMission mission;
    private int openedBox;
    private bool lockedTouch, isLeaving;

    /// <summary>The open page.</summary>
    public static UIRandomLoot? instance => sole.Value;

    /// <summary>Opens the page for a mission that was won.</summary>
    public static void ShowLoot(MapMission mission)
    {
        if (instance != null)
            return;
        World.Current.Add(new UIRandomLoot(mission).whole);
        InterfaceManager.instance?.HideAllMainUI();
        if (CharacterJoystickHandler.instance is { } hand)
            hand.onInput = false;
    }

    /// <inheritdoc/>
    protected override void OnCreate()
    {
        sole.Value = this;
        var rows = StaticMissionLoot.Get3on1ForView(mission.missionId, MessageMissionHandler.randomSeedForMission);
        for (var i = 0; i < prizes.Length && i < rows.Count; i++)
            if (StaticWeaponData.instance.CloneItem(rows[i].itemId) is { } prize)
            {
                prizes[i].Picture = InterfaceManager.GetSpriteDirectly(prize);
                (prizes[i].Rarity, prizes[i].Caption) = (CommonUtil.ConvertRarityToInt(prize.itemRarity), prize is GameWeapon or GameEquip ? $"Lv {rows[i].level}" : "");
                prizes[i].Name = $"{prize.itemId}";
            }
        ShowGems();
        CommonUtil.FadeInAndShow(whole, Fade);
    }

    /// <summary>Opens a box; the rules say what was in it.</summary>
    private void OnOpenBox(int box)
    {
        if (lockedTouch || isLeaving)
            return;
        lockedTouch = true;
        openedBox++;
        MessageMissionHandler.onMissionDrawHandler = (prize, _) => OnReceiveDrawResult(box, prize);
        MessageMissionHandler.Send3On1Draw(mission.missionId, box);
        if (MessageMissionHandler.onMissionDrawHandler == null)
            return;
        // Nobody answered: the player still gets on.
        MessageMissionHandler.onMissionDrawHandler = null;
        ShowChoices();
    }

    private void OnReceiveDrawResult(int box, GameItem? prize)
    {
        Burst(boxes[box - 1], prize);
        ShowGems();
        Tween.Delay(choices, Opening, ShowChoices);
    }

    /// <summary>One more box, for some patience.</summary>
    private void OnLootAgain() => OneAdsManager.PlayAds(() =>
    {
        lockedTouch = false;
        CommonUtil.FadeOutAndDisable(choices, 0.2f);
    });

    /// <summary>On to the next mission of the floor; after the last one home.</summary>
    private void OnClickAcceptResult()
    {
        if (isLeaving)
            return;
        if (NextMission is not { } next)
            OnClickInstantReturn();
        else if (BattleManager.TryStartMission(next))
            Leave();
    }

    /// <summary>Back to the base.</summary>
    private void OnClickInstantReturn()
    {
        if (isLeaving)
            return;
        Leave();
        BattleManager.instance?.GiveUpMission();
    }

    private MapMission? NextMission => StaticMapMissionData.mapMission.Values
        .FirstOrDefault(next => next.floorId == mission.floorId && next.sessionId > mission.sessionId && Modes.IsPlayed(next.missionType));

    private void Leave()
    {
        isLeaving = true;
        BackBtnScript.StaticRemoveExit(OnClickInstantReturn);
        BattleManager.instance?.RefreshPlayer();
        CommonUtil.DestroyAfter_FadeOutAndDisable(whole, whole, Fade);
    }
}

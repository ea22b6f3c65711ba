namespace GreyBastion.Game;

/// <summary>The choice of three boxes after a victory. The first is free; each further one costs a rewarded ad and gems.</summary>
public sealed partial class UIRandomLoot : Behaviour
{
    private const int Boxes = 3;
    private const float Fade = 0.4f,
        Opening = 0.9f;

    private static readonly Singleton<UIRandomLoot> singleton = new();

    private readonly MapMission mission;
    private int openedBox;
    private bool lockedTouch,
        isLeaving;

    /// <summary>The open page.</summary>
    public static UIRandomLoot? instance => singleton.Value;

    /// <summary>Opens the page for a mission that was won.</summary>
    public static void ShowLoot(MapMission mission)
    {
        if (instance != null)
            return;
        World.Current.Add(new UIRandomLoot(mission).root);
        InterfaceManager.instance?.HideAllMainUI();
        if (CharacterJoystickHandler.instance is { } controller)
            controller.onInput = false;
    }

    /// <inheritdoc/>
    protected override void OnCreate()
    {
        singleton.Value = this;
        var rows = StaticMissionLoot.Get3on1ForView(mission.missionId, MessageMissionHandler.randomSeedForMission);
        for (var i = 0; i < prizes.Length && i < rows.Count; i++)
            if (StaticWeaponData.instance.CloneItem(rows[i].itemId) is { } prize)
            {
                prizes[i].Picture = InterfaceManager.GetSpriteDirectly(prize);
                (prizes[i].Rarity, prizes[i].Caption) = (
                    CommonUtil.ConvertRarityToInt(prize.itemRarity),
                    prize is GameWeapon or GameEquip ? $"Lv {rows[i].level}" : ""
                );
                prizes[i].Name = $"{prize.itemId}";
            }
        ShowGems();
        CommonUtil.FadeInAndShow(root, Fade);
    }

    /// <summary>Requests the prize of a box.</summary>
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
        // There was no reply: let the player continue anyway.
        MessageMissionHandler.onMissionDrawHandler = null;
        ShowChoices();
    }

    private void OnReceiveDrawResult(int box, GameItem? prize)
    {
        RevealPrize(boxes[box - 1], prize);
        ShowGems();
        Tween.Delay(choices, Opening, ShowChoices);
    }

    /// <summary>Allows one more box after a rewarded ad.</summary>
    private void OnLootAgain() =>
        OneAdsManager.PlayAds(() =>
        {
            lockedTouch = false;
            CommonUtil.FadeOutAndDisable(choices, 0.2f);
        });

    /// <summary>Starts the floor's next mission, or returns to the basement after the last one.</summary>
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

    private MapMission? NextMission =>
        StaticMapMissionData.mapMission.Values.FirstOrDefault(next =>
            next.floorId == mission.floorId && next.sessionId > mission.sessionId && MissionModes.IsPlayed(next.missionType)
        );

    private void Leave()
    {
        isLeaving = true;
        BackBtnScript.StaticRemoveExit(OnClickInstantReturn);
        BattleManager.instance?.RefreshPlayer();
        CommonUtil.DestroyAfter_FadeOutAndDisable(root, root, Fade);
    }
}

namespace GreyBastion.Game;

/// <content>Words over heads, and what the player has won.</content>
public sealed partial class InterfaceManager
{
    private const float FlightTime = 0.35f, GlowTime = 0.8f, SaidOnce = 5;
    private const int MessageSize = 28;

    private double warnedAt = double.NegativeInfinity;
    private double saidAgainAt;
    private string said = "";
    private int newCoins;

    /// <summary>The money that he owns, with what he found in this mission.</summary>
    private static double CoinTotal => SaveDataManager.HasProfile ? SaveDataManager.GetProfile().userCoin + BattleBase.rewardGold : 0;

    /// <summary>A few words over the player's head. The same ones aren't said again for a while.</summary>
    public void PlayerMessage(string text, Colour colour)
    {
        if (Player?.Owner is not { } player || text == said && Clock.Now < saidAgainAt)
            return;
        (said, saidAgainAt) = (text, Clock.Now + SaidOnce);
        PSEffectManager.TextEffect(text, colour, player.Position + Vector3.UnitY * 1.9f, MessageSize);
    }

    /// <summary>A few words over somebody else's head.</summary>
    public void OtherMessage(string text, Colour colour, Vector3 position) =>
        PSEffectManager.TextEffect(text, colour, position + new Vector3(Chance.Shared.Range(-1f, 1.1f), 1, 0), MessageSize);

    /// <summary>Tells the player that he is out of breath.</summary>
    public void WarnOfEnergy(int text)
    {
        warnedAt = Clock.Now;
        PlayerMessage(GameLanguageManager.GetStringById(text), Colour.Hex(0xFF4DFF));
    }

    /// <summary>The player used an action.</summary>
    public void Used(PlayerAction action)
    {
        actions.Used(action);
        hints.Used(action);
    }

    /// <summary>Coins reached the player: they fly on to the others. Many at once are counted together.</summary>
    public void GetCoinEffect(int value)
    {
        newCoins += value;
        SoundHandler.Play("Coin_Pick_Sound");
        if (Player is { } player)
            PSEffectManager.UICoinEffect(player.Owner.Position + Vector3.UnitY, coinIcon);
        Tween.Delay(coinIcon, FlightTime, () =>
        {
            carryCoinLabel.CountTo(CoinTotal);
            if (!hpFpBarGroup.IsActive || newCoins < 1)
                return;
            coinGain.Add(newCoins);
            newCoins = 0;
        });
    }

    /// <summary>Experience reached the player.</summary>
    public void GetExpEffect(int value)
    {
        var ring = vitals.Ring;
        Tween.Value(vitals, 1, 0, GlowTime, light => ring.Glow = light);
        expGain.Add(value);
    }

    /// <summary>Looks whether the warrior has learnt enough to grow.</summary>
    /// <param name="needUpgrade">Whether he takes a new level now, if he has.</param>
    public void RefreshExpBar(bool needUpgrade)
    {
        if (!StaticHelper.HasWarrior)
            return;
        var (profile, warrior) = (SaveDataManager.GetProfile(), StaticHelper.GetCurrentWarrior());
        if (needUpgrade && GameUpgradeCenter.TakeLevels(profile, warrior, BattleBase.instance))
            OnLevelUp();
        addPointNotice.IsActive = profile.userIntroStep >= 0 && profile.userSoul > warrior.allocatedLevelPoint && Resources.Exists<Template>(PointsPage);
    }

    /// <summary>Red light all over the screen that comes and goes.</summary>
    public void EnableScreenAlarm()
    {
        uiAlarmImage.IsActive = true;
        Tween.Cancel(uiAlarmImage);
        Tween.Value(uiAlarmImage, 0, 0.2f, 1, light => uiAlarmImage.Opacity = light).PingPong();
    }

    /// <summary>Ends the alarm.</summary>
    public void DisableScreenAlarm()
    {
        uiAlarmImage.IsActive = false;
        Tween.Cancel(uiAlarmImage);
    }

    private void ShowCounters(UserWarrior warrior)
    {
        vitals.Ring.Level = warrior.warriorLv;
        vitals.Ring.Fill = (float)((SaveDataManager.GetProfile().userExp + (BattleBase.instance?.CurrentGainedExp ?? 0)) / CommonUtil.CalNextExp(warrior.warriorLv));
        lootNumber.Write($"{BattleBase.rewardItems.Count}");
        if (energyGroup.IsActive)
            energyNumber.Write($"{SaveDataManager.GetProfile().playerEnergy} / {SaveDataManager.GetProfile().getPlayerEnergyMax()}");
        if (newCoins == 0 && carryCoinLabel.Value != CoinTotal)
            carryCoinLabel.CountTo(CoinTotal);
    }

    private static void OnLevelUp()
    {
        UIImageTextEffect.StartEffect(ImageTextEffectType.LevelUp);
        if (Player is { } player)
        {
            player.RefreshWeaponAndEqiupmentAbilities(false);
            PSEffectManager.PSEffect("Levelup", player.Owner.Position, player.Owner);
        }
        SoundHandler.Play("SoundEffect/Stage_Complete");
    }
}

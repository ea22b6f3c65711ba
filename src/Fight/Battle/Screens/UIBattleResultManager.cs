using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>Counts up the profile's battle statistics one by one, and moves the coins that the warrior carries into the purse.</summary>
public sealed class UIBattleResultManager : DialogPage
{
    private const float CountTime = 0.3f,
        NextBox = 0.5f,
        PoseTime = 0.6f,
        TransferTime = 2;

    private readonly CountingLabel warriorCoinText = new() { Seconds = CountTime, Colour = Style.Price },
        warriorExpText = new() { Seconds = CountTime },
        coinText = new() { Seconds = TransferTime, Colour = Style.Price };
    private readonly Column boxes = new(8) { Height = 150 };
    private readonly TextButton confirmButton = new(CommonTexts.Confirm) { IsMain = true };

    private UIBattleResultManager()
        : base(BattleTexts.BattleResults, 640)
    {
        (IsDismissible, PausesBattle) = (false, true);
        (confirmButton.Clicked, confirmButton.DisabledReason) = (Close, () => IsDismissible ? default : BattleTexts.StillCounting);
        coinText.Value = Profile.userCoin;
        var hasCoins = GameData.curryCoin > 0;
        Content =
        [
            new Row(10)
            {
                Children =
                [
                    new StatBox(BattleTexts.CarriedCoins, warriorCoinText) { IsActive = hasCoins },
                    new StatBox(BattleTexts.FirstResult, warriorExpText),
                ],
            },
            boxes,
            new Row
            {
                IsActive = hasCoins,
                Children =
                [
                    new StatBox(GameLanguageManager.Format(BattleTexts.CoinsOfLimit, ("<VALUE>", $"{Profile.userCoinMax:n0}")), coinText),
                ],
            },
        ];
        Buttons = [confirmButton];
    }

    private static UserProfile Profile => SaveDataManager.GetProfile();

    /// <summary>Starts the tally.</summary>
    public static void OpenMenu() => new UIBattleResultManager().Open();

    /// <inheritdoc/>
    protected override void OnOpen()
    {
        var results = Profile.userBattleResult.Where(static entry => entry.Key != BattleResult.TotalCollectExp).ToArray();
        After(CountTime, () => warriorCoinText.CountTo(GameData.curryCoin));
        After(2 * CountTime, () => warriorExpText.CountTo(Profile.userBattleResult.GetValueOrDefault(BattleResult.TotalCollectExp)));
        foreach (var (index, (type, count)) in results.Where(static entry => entry.Value > 0).Index())
            After(3 * CountTime + index * NextBox, () => ShowBox(type, count));
        var counted = results.Length * NextBox + 1;
        if (GameData.curryCoin > 0)
        {
            After(counted + PoseTime, static () => BattleManager.instance?.player?.animatorHandler?.Play(States.PowerUp));
            After(counted + 2 * PoseTime, TransferCoins);
            counted += 2 * PoseTime + TransferTime;
        }
        After(counted, () => IsDismissible = true);
    }

    /// <inheritdoc/>
    protected override void OnClose()
    {
        if (!IsDismissible)
            return;
        Profile.userBattleResult = Enum.GetValues<BattleResult>().ToDictionary(static type => type, static _ => 0);
        SaveDataManager.SaveUserProfile_Locally();
    }

    [PageSample]
    private static void Sample()
    {
        int[] counts = [1250, 884, 37, 3, 412, 0];
        Profile.userBattleResult = Enum.GetValues<BattleResult>().ToDictionary(static type => type, type => counts[(int)type]);
        OpenMenu();
    }

    private void After(float seconds, Action step) => Tween.Delay(this, seconds, step);

    private void ShowBox(BattleResult type, int count)
    {
        var value = new CountingLabel
        {
            Seconds = CountTime,
            IsBold = true,
            Wraps = false,
            Format = type switch
            {
                BattleResult.HighestDamage => "{0:n0}",
                BattleResult.TotalRunKm => "{0:n0} m",
                _ => "× {0:n0}",
            },
        };
        boxes.Add(
            new Row
            {
                Components = [new PopIn(0)],
                Children = [new Note(BattleTexts.FirstResult + (int)type, Style.Body) { Grow = 1 }, value],
            }
        );
        value.CountTo(count);
    }

    private void TransferCoins()
    {
        (GameData.coin, GameData.curryCoin) = (
            Math.Max(GameData.coin, Math.Min(Profile.userCoinMax, GameData.coin + GameData.curryCoin)),
            0
        );
        SoundHandler.instance?.PlaySuccessGain();
        warriorCoinText.Seconds = TransferTime;
        warriorCoinText.CountTo(0);
        coinText.CountTo(GameData.coin);
    }
}

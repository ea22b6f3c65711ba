namespace GreyBastion.Game;

/// <summary>Redeems a promo code. A reply counts even when it comes late or after the page has closed.</summary>
public sealed class VL_PromoCode : DialogPage
{
    private const float BusyTime = 5;

    private static readonly WorldLocal<HashSet<string>> codesInFlight = new(static () => []);

    private readonly PromoServer server;
    private readonly TextField inputText = new() { Hint = QuestTexts.EnterCode, MaxLength = 80 };
    private readonly Note statusBox = new(QuestTexts.CodeHint);
    private double busyUntil;

    /// <summary>The page for a server.</summary>
    public VL_PromoCode(PromoServer server)
        : base(QuestTexts.PromoCode)
    {
        (this.server, FirstFocus) = (server, inputText);
        Content = [inputText, statusBox];
        Buttons =
        [
            new TextButton(QuestTexts.Claim)
            {
                IsMain = true,
                DisabledReason = WhyNot,
                Clicked = OnClickGetReward,
            },
        ];
    }

    private string Code => inputText.Text.Trim();

    /// <inheritdoc/>
    protected override void OnTick() => statusBox.Text = Clock.Now < busyUntil ? QuestTexts.CheckingCode : QuestTexts.CodeHint;

    [PageSample]
    private static void Sample() => new VL_PromoCode(new(new("https://localhost"), new("", "", ""), "")).Open();

    /// <summary>Only the first two parts are sent, so only they make a code what it is.</summary>
    private static string KeyOf(string code) => string.Join('$', code.Split('$').Take(2));

    private Text WhyNot() =>
        Clock.Now < busyUntil || codesInFlight.Value.Contains(KeyOf(Code)) ? QuestTexts.CheckingCode
        : !Code.Contains('$') ? QuestTexts.CodeHint
        : SaveDataManager.GetProfile().savePromoCode.Exists(used => KeyOf(used) == KeyOf(Code)) ? QuestTexts.CodeUsed
        : default(Text);

    private void OnClickGetReward()
    {
        var (code, parts, world, profile) = (KeyOf(Code), Code.Split('$'), World.Current, SaveDataManager.GetProfile());
        codesInFlight.Value.Add(code);
        busyUntil = Clock.Now + BusyTime;
        _ = server
            .Fetch(server.AddressOf(parts[0], parts[1]))
            .ContinueWith(
                reply => world.Post(() => OnReply(profile, code, reply.IsCompletedSuccessfully ? reply.Result : null)),
                CancellationToken.None,
                TaskContinuationOptions.ExecuteSynchronously,
                TaskScheduler.Default
            );
    }

    private void OnReply(UserProfile asker, string code, string? reply)
    {
        codesInFlight.Value.Remove(code);
        busyUntil = 0;
        if (!SaveDataManager.HasProfile || SaveDataManager.GetProfile() != asker)
            return;
        if (reply == null || server.Read(reply) is not { } rewards)
        {
            new Refusal(reply == null ? QuestTexts.NoConnection : QuestTexts.InvalidCode).Show();
            return;
        }
        asker.savePromoCode.Add(code);
        RewardDisplay.GrantAndShow(rewards);
    }
}

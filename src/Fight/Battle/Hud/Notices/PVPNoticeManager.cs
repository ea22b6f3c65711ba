/*
 * Turns battle notices into one reused banner. ShowNotice only hands Headlines a pair of
 * callbacks; when the first runs, Show fills the icon, title and score line from the notice and
 * fades the banner in, and the second fades it out again. Both look the instance up at that
 * moment, so they reach the banner of the scene then running. As every notice writes to the same
 * controls, Show has to set each property that can differ between kinds.
 */
using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>The banner in the middle of the battle screen. It announces events in the order of their arrival.</summary>
public sealed class PVPNoticeManager : Group
{
    /// <summary>
    /// Bases of text ids, to which the notice type and the streak length are added. A streak of 3
    /// about others is 800000 + 90 + 3 = 800093, the player's own 800193. For other kinds the
    /// streak must be 0: Kill (1) with 2 added would pick the text of BaseBeingAttack (3).
    /// </summary>
    private const int GlobalTexts = 800000,
        SelfTexts = 800100,
        TrapNames = 800200;
    /// <summary>
    /// FadeTime is for fading in only; fading out is given Headlines.Pause.
    /// </summary>
    private const float ShowTime = 2,
        FadeTime = 0.25f,
        Patience = 30;
    private const string FriendColour = "#009BFFFF",
        EnemyColour = "red";

    private static readonly Singleton<PVPNoticeManager> singleton = new();

    private readonly Image icon = new(Icons.Skull, Style.TextColour, 30);
    private readonly Label title = new()
    {
        TextSize = 26,
        IsBold = true,
        Wraps = false,
    };
    private readonly Label scoreLabel = new()
    {
        TextSize = 20,
        IsBold = true,
        Wraps = false,
    };
    private readonly Panel banner;

    private PVPNoticeManager() =>
        Add(
            banner = new Panel
            {
                Padding = new(36, 12),
                Layout = Layout.Column(2, across: Align.Centre),
                IsActive = false,
                Children = [new Row(10, across: Align.Centre) { Children = [icon, title] }, scoreLabel],
            }
        );

    /// <summary>The banner of this scene, made on first use.</summary>
    public static PVPNoticeManager instance => singleton.Value ??= World.Current.Add(new PVPNoticeManager { Tier = Tier.Hud });

    /// <summary>
    /// Decides whether ScoreLine writes the score as money or as points.
    /// </summary>
    private static bool PaysCash =>
        BattleManager.CurrentGameMode is MultiPlayMode.Pvp_DeathMatch or MultiPlayMode.Pvp_EatChicken or MultiPlayMode.Pvp_AttackDefence;

    /// <summary>Shows a notice when its turn comes.</summary>
    public void ShowNotice(PVPQueueNotice notice) =>
        Headlines.Say(
            // The scene, and the banner with it, may have changed by then.
            new(() => instance.Show(notice), static () => Fades.FadeOutAndDisable(instance.banner, Headlines.Pause), ShowTime)
            {
                Patience = Patience,
            }
        );

    /// <summary>
    /// All placeholders are filled for every kind of notice. Killer and victim get opposite
    /// colours: with teamID true the killer is blue and the victim red.
    /// </summary>
    private static string Sentence(PVPQueueNotice notice) =>
        GameLanguageManager.Format(
            GlobalTexts + (int)notice.noticeType + notice.streamKill,
            ("<TRAP>", GameLanguageManager.GetStringById(TrapNames + notice.trapType)),
            ("<MONEY>", notice.score),
            ("<KILLER>", Coloured(notice.killer, notice.teamID)),
            ("<VICTIM>", Coloured(notice.victim, !notice.teamID))
        );

    private static string Coloured(string name, bool isFriend) =>
        $"<color={(isFriend ? FriendColour : EnemyColour)}>{PlayerText.Name(name)}</color>";

    /// <summary>
    /// A negative number brings its own minus sign, so only scores from 0 up get a plus: -50 stays
    /// "-50", and 0 becomes "+ 0". GetProgress shows a fixed text and ignores the amount.
    /// </summary>
    private static Text ScoreLine(PVPQueueNotice notice) =>
        notice.noticeType == PVP_MidPopupTextType.GetProgress ? (Text)LinkTexts.Complete
        : PaysCash ? $"+ ${notice.score:n0}"
        : $"{(notice.score < 0 ? "" : "+ ")}{notice.score:n0} {(Text)LinkTexts.Points}";

    private void Show(PVPQueueNotice notice)
    {
        var colour = notice.score >= 0 ? Style.Gain : Style.Error;
        icon.Icon = notice.noticeType switch
        {
            PVP_MidPopupTextType.GetProgress => Icons.Star,
            PVP_MidPopupTextType.Capture => Icons.Gift,
            _ => Icons.Skull,
        };
        banner.Top = ScreenPlaces.Headline;
        (title.Text, title.Colour) = notice.isGlobalMessage
            ? (Sentence(notice), colour)
            : (
                GameLanguageManager.GetStringById(SelfTexts + (int)notice.noticeType + notice.streamKill).ToUpperInvariant(),
                Style.TextColour
            );
        (scoreLabel.Text, scoreLabel.Colour, scoreLabel.IsActive) = (ScoreLine(notice), colour, !notice.isGlobalMessage);
        banner.Line = colour;
        SoundHandler.Play("MenuEffect/QuickShowNotice");
        Fades.FadeInAndShow(banner, FadeTime);
    }
}

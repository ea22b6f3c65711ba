namespace GreyBastion.Fight;

/// <summary>All followers: those who have joined can be taken along, the others recruited for gems.</summary>
public sealed class QP_FollowerChange(FollowerVisit visit, Action<int> choose) : Column(12)
{
    private const int Columns = 3;

    private static UserProfile Profile => SaveDataManager.GetProfile();

    /// <summary>A follower's level and loyalty in one line.</summary>
    public static string Summary(FollowerSaveData save) =>
        $"{(Text)CommonTexts.LevelPrefix}{save.lv}  ·  {(Text)FollowerTexts.Loyalty} {save.loy}%";

    /// <summary>Lists the followers.</summary>
    public void FillFollowerData() =>
        SetChildren(
            StaticFollowerData
                .followersDataMap.Keys.Chunk(Columns)
                .Select(ids => new Row(12) { Grow = 1, Children = [.. ids.Select(Tile)] })
        );

    private Panel Tile(int id)
    {
        var (save, isOwned) = (visit.Preview(id), Profile.followerData.ContainsKey(id));
        var data = FollowerGrowth.InitFollowerDataWithLevel(id, save);
        Text style = data.AttackType == 0 ? FollowerTexts.Ranged : FollowerTexts.Melee;
        return new()
        {
            Grow = 1,
            Width = 200,
            Padding = 12,
            Colour = Style.Sunk,
            Layout = Layout.Column(4),
            Line = Profile.followerUsings.Contains(id) ? Style.Accent : Style.Line,
            Tooltip = FollowerTrainingPanel.SkillOf(data),
            Children =
            [
                new Image
                {
                    Height = 116,
                    Picture = Resources.Load<Picture>($"Sprites/Follower/Follower_{id}"),
                    IsGrey = !isOwned,
                },
                new Heading(id, 18) { Align = Align.Centre },
                new Note(
                    string.Join(
                        "  ·  ",
                        data.followerStatuses.Select(static status => (Text)FollowerTexts.SkillName(status)).Prepend(style)
                    )
                )
                {
                    Align = Align.Centre,
                },
                new Note(isOwned ? Summary(save) : $"{(Text)FollowerTexts.Attack} {data.finalAttack}") { Align = Align.Centre },
                new Spacer(),
                isOwned
                    ? TakeButton(id)
                    : new PriceButton(FollowerTexts.Recruit, Cost.Gems(data.unlockValue))
                    {
                        AsksFirst = true,
                        Clicked = () => AskToRecruit(id, data.unlockValue),
                    },
            ],
        };
    }

    private TextButton TakeButton(int id) =>
        Profile.followerUsings.Contains(id)
            ? new(FollowerTexts.InUse) { DisabledReason = static () => FollowerTexts.InUse }
            : new(FollowerTexts.Take) { IsMain = true, Clicked = () => choose(id) };

    private static void AskToRecruit(int id, int gems) =>
        UIActionMessageManager.ActionMessage(
            GameLanguageManager.Format(FollowerTexts.AskRecruit, ("<NAME>", (Text)id)),
            Cost.Gems(gems),
            () =>
                FollowerRequests.SendUnlock(
                    id,
                    static isRecruited =>
                    {
                        if (isRecruited)
                            SoundHandler.instance?.PlaySuccessGain();
                        QP_FollowerInfo.instance?.Refresh();
                    }
                )
        );
}

using System.Globalization;

namespace GreyBastion.Game;

/// <summary>Lists what the server has said about other players during this run, and asks for what no page shows.</summary>
internal sealed class RecordsTab : ToolTab
{
    private readonly Note records = new();

    public RecordsTab(DeveloperConsole console)
        : base(console)
    {
        var leave = Command("Leave the PvP match", () => RankingRecords.SendExitPvp(Refresh));
        leave.DisabledReason = static () => Own.ModeRecord.Count == 0 ? "You have no PvP record" : default(Text);
        var tryOut = Command("Try out the opponent", TryOpponent);
        tryOut.DisabledReason = static () => NetworkReturnClass.PvpWarrior == null ? "No opponent yet" : default(Text);
        Children =
        [
            Line(
                Command("Read the records", Refresh),
                Command("Ask for the ranking", () => RankingRecords.SendRankingRequest(Refresh)),
                Command("Send my PvP warrior", () => RankingRecords.SendWarrior(Refresh)),
                leave,
                tryOut
            ),
            new ScrollView
            {
                Height = 366,
                Layout = Layout.Column(),
                Children = [records],
            },
        ];
        Refresh();
    }

    private static PVP_TotalRecordClass Own => SaveDataManager.GetProfile().pvpTotalRecord;

    private void Refresh() => records.Text = string.Join('\n', Describe());

    private static IEnumerable<string> Describe()
    {
        yield return List("Friends", NetworkReturnClass.GetFriendList_Value.Values.Select(NameOf));
        yield return List("Friend requests", NetworkReturnClass.GetFriendWaitingList_Value.Values.Select(NameOf));
        yield return List("Invitations", NetworkReturnClass.GetInviteFriendClass_Value.Select(static invitation => invitation.playerName));
        yield return List(
            "Chat rooms",
            NetworkReturnClass.ChatRoom_Value.Select(static room => $"{(ChatEnumChannel)room.Key} with {room.Value.Count} messages")
        );
        yield return List(
            $"Own PvP record, level {Own.PvpLevel}",
            Own.ModeRecord.Select(static mode => $"{mode.Key} {mode.Value.CurrentScore} points, rank {mode.Value.CurrentSegment}")
        );
        if (NetworkReturnClass.Ranking is { } ranking)
        {
            yield return List(
                $"Ranking of {DateOf(ranking.table.genDateTime)}",
                ranking.table.ranking.Select(static row => $"{row.Rank}. {row.name}, level {row.Level}, {row.score} points")
            );
            yield return List(
                "Best warriors",
                Enumerable
                    .Range(0, 3)
                    .Select(ranking.best.getWarriors)
                    .OfType<UserProfile>()
                    .SelectMany(static profile => profile.userWarriorMap.Values)
                    .Select(static warrior => warrior.warriorName)
            );
            yield return List(
                "Ranked players",
                ranking.players.Select(static player =>
                    $"{player.warriorName} with health {player.warriorMaxHp:n0}, attack {player.warriorAtk:n0}, defence {player.warriorDef:n0}"
                )
            );
        }
        if (NetworkReturnClass.PvpWarrior is { } warrior)
            yield return List(
                $"Opponent {warrior.warriorName}, level {warrior.warriorLv}",
                warrior.warriorGearSlot.Values.Select(static item => ItemNames.Name(item))
            );
    }

    private static string List(string title, IEnumerable<string> entries) =>
        $"{title}: {string.Join("; ", entries.DefaultIfEmpty("none"))}";

    private static string NameOf(FriendClass friend) => $"{friend.name}, level {friend.level}";

    /// <summary>A server may send any number, also one that is no date.</summary>
    private static string DateOf(double days) =>
        days is > 0 and < 2_000_000 ? DateTime.FromOADate(days).ToString("g", CultureInfo.CurrentCulture) : "an unknown date";

    /// <summary>Dresses the warrior of a copy of the profile like the opponent, and shows him.</summary>
    private void TryOpponent()
    {
        var opponent = Clone.DeepClone(NetworkReturnClass.PvpWarrior!);
        Console.TryOut(() =>
        {
            var warrior = StaticHelper.GetCurrentWarrior();
            warrior.warriorGearSlot.Clear();
            warrior.warriorWeaponSlot.Clear();
            warrior.warriorEquipSlot.Clear();
            PVPWarriorHelper.CopyTo(opponent, warrior);
            warrior.SetBackStaticContent();
            Loadout.RefreshFromChange();
            new QP_BagGear().Open();
        });
    }
}

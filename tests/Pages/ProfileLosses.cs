using System.Text.Json.Nodes;

namespace GreyBastion.Tests;

/// <summary>Finds what a player has less of than before, anywhere in the profile.</summary>
internal static class ProfileLosses
{
    /// <summary>What the start of a mission takes, and what the passing of time or a look at the bag changes.</summary>
    private static readonly string[] harmless =
    [
        nameof(UserProfile.playerEnergy),
        nameof(UserProfile.gameTracker),
        // A quest that is done.
        nameof(UserProfile.masterQuestMap),
        nameof(UserProfile.hasAskedReview),
        nameof(UserProfile.offerMarks),
        nameof(UserProfile.followerData),
        nameof(UserProfile.hasNewItemNotShow),
        $"{DailyLoginManager.OfferedSetting}",
        nameof(UserWarrior.holdIsNewItem),
        nameof(GameItem.isNewItem),
        // The result of a fight, once it is shown.
        nameof(UserProfile.userBattleResult),
        nameof(UserWarrior.warriorCurrentHp),
        // Claimed rewards.
        nameof(UserProfile.hasNewItemNotShow),
        nameof(UserProfile.mailingGifts),
        nameof(UserProfile.currentLuckyWalkRoundGameItem),
        nameof(UserProfile.userLostLoot),
        // Another skill or weapon in the same place, which can be undone at once.
        nameof(UserWarrior.combatSlot),
        nameof(UserWarrior.warriorWeaponSlot),
        "2541",
    ];

    /// <summary>Numbers that fell, texts and switches that changed, and entries that are gone.</summary>
    public static IEnumerable<string> Between(JsonNode? before, JsonNode? after, string name = "") =>
        (before, after) switch
        {
            (JsonObject old, JsonObject now) => old.Where(static entry => !harmless.Contains(entry.Key))
                .SelectMany(entry => Between(entry.Value, now[entry.Key], $"{name}/{entry.Key}")),
            (JsonArray old, JsonArray now) => now.Count < old.Count ? [name] : [],
            _ when before == null || IsAtLeast($"{after}", $"{before}") => [],
            _ => [$"{name} {before} → {after}"],
        };

    private static bool IsAtLeast(string now, string old) =>
        now == old || old == "false" || double.TryParse(now, out var number) && double.TryParse(old, out var least) && number >= least;
}

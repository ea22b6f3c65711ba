using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using GreyBastion.LocalServer;

namespace GreyBastion.Tests;

/// <summary>The game and the built-in server agree on the requests.</summary>
public sealed partial class RequestTableTests
{
    /// <summary>Sent only after an event or a login that the built-in server never gives.</summary>
    private static readonly ActionType[] remoteOnly =
    [
        ActionType.GetFriendsInfo,
        ActionType.PrivateChat_Mail,
        ActionType.RedeemInvitationCode,
        ActionType.ClaimInvitationReward,
    ];

    [Fact]
    public void EveryCodeThatTheGameSendsHasARuleAndAHandler()
    {
        var rules = AttributedMethods.With<RuleAttribute>().ToDictionary(rule => rule.Attribute.Code, rule => rule.Attribute);
        var handled = AttributedMethods
            .With<ReplyHandlerAttribute>()
            .Select(handler => handler.Attribute.Code)
            .Concat(AttributedMethods.With<StatusHandlerAttribute>().Select(handler => handler.Attribute.Code));
        var sent = Directory
            .EnumerateFiles(GameSources(), "*.cs", SearchOption.AllDirectories)
            .SelectMany(file => SendStatement().Matches(File.ReadAllText(file)))
            .SelectMany(statement => Code().Matches(statement.Value))
            .Select(code => Enum.Parse<ActionType>(code.Groups[1].Value))
            .ToHashSet();

        Assert.Contains(ActionType.RaidMission, sent);
        Assert.Empty(sent.Where(code => SendClass.Of(code) == null).ToList());
        Assert.Empty(sent.Except(remoteOnly).Except(rules.Keys));
        Assert.Empty(rules.Values.Where(rule => !rule.OnlyAcknowledges).Select(rule => rule.Code).Except(handled));
    }

    private static string GameSources([CallerFilePath] string thisFile = "") => Path.Combine(Path.GetDirectoryName(thisFile)!, "../../src");

    [GeneratedRegex(@"\b(SendAction|GetData|GetDataFromServer)\([^;]*")]
    private static partial Regex SendStatement();

    [GeneratedRegex(@"\bActionType\.(\w+)")]
    private static partial Regex Code();
}

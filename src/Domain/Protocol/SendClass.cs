namespace GreyBastion.Domain;

/// <summary>How the requests of an action code are sent.</summary>
/// <param name="EventName">The event that carries them.</param>
/// <param name="AutoRetry">Whether they are re-sent until the server confirms them; null leaves it to the caller.</param>
/// <param name="MustSend">Whether they wait while the link is busy, instead of being refused.</param>
/// <param name="IsImmediate">Whether they go out at once, even past an unanswered request, and expect no reply.</param>
public sealed record SendClass(string EventName, bool? AutoRetry = null, bool MustSend = false, bool IsImmediate = false)
{
    private static readonly (SendClass Class, string Codes)[] rows =
    [
        (
            new(ServerEvents.RequestWithData),
            """
            2-4 7 13-16 19 20 24 25 27 31 32 35 42 43 53 59 67 68 70 77 78 80-83 86-88 90-93 95 98-100 107 108 128-130
            200-202 205 215-217 234 239 243 250-252 306-312 314-316 500-506 1000 1300-1302
            """
        ),
        (
            new(ServerEvents.RequestWithData, AutoRetry: true),
            """
            30 120 122 125 126 203 207-214 218-221 225 227-229 231 232 318-320 401-406 408 415 418 419 421-426 428 430 450
            460 600-602 604-610 700 702 703 800
            """
        ),
        (new(ServerEvents.RequestWithData, AutoRetry: false), "50 51 63 64 69 89 94 313"),
        // These report what has already happened. The player couldn't repeat a refused one.
        (new(ServerEvents.RequestWithData, MustSend: true), "39 52 96 97 102 104-106 109 114 115 118 235"),
        (new(ServerEvents.RequestWithData, AutoRetry: true, MustSend: true), "230"),
        (new(ServerEvents.RequestWithStrings, MustSend: true), "5 54 60 61 133"),
        (new(ServerEvents.RequestWithStrings), "8 40 55-58 66 71-76 85 132 999 1001"),
        (new(ServerEvents.Request), "6 12 23 41 103 111-113 116 131 233 236-238 241 242"),
        (new(ServerEvents.Request, AutoRetry: true), "119 121 123 124 407 409 413 420 427 603 701 810"),
        (new(ServerEvents.PvpRequest), "36 37 110 204 222-224 226"),
        (new(ServerEvents.PvpRequest, MustSend: true), "101"),
        (new(ServerEvents.PvpRequest, IsImmediate: true), "28"),
    ];

    private static readonly Dictionary<ActionType, SendClass> byCode = rows.SelectMany(
            row => Expand(row.Codes),
            (row, code) => ((ActionType)code, row.Class)
        )
        .ToDictionary();

    /// <summary>The class of an action code; null for codes that are never sent this way.</summary>
    public static SendClass? Of(ActionType code) => byCode.GetValueOrDefault(code);

    private static IEnumerable<int> Expand(string codes) =>
        codes
            .Split([' ', '\r', '\n'], StringSplitOptions.RemoveEmptyEntries)
            .Select(range => Array.ConvertAll(range.Split('-'), CommonFunctions.ParseIntString2Value))
            .SelectMany(ends => Enumerable.Range(ends[0], ends[^1] - ends[0] + 1));
}

using System.Globalization;
using System.Text.Json.Nodes;

namespace GreyBastion.Domain;

/// <summary>One row of a ranking list.</summary>
public sealed class GetRankingInfo
{
    public int rank;
    public long gameId;
    public string name = "";
    public int warriorRank;
    public int country;
    public int pvpRank;
    public int pvpLV;
    public int pvpScore;

    /// <summary>An empty row.</summary>
    public GetRankingInfo() { }

    /// <summary>Reads a row that lists the fields in order. Missing or unreadable numbers are 0.</summary>
    public GetRankingInfo(JsonArray row)
    {
        (rank, gameId, name, warriorRank) = ((int)Number(0), Number(1), PlayerText.Name(At(2)), (int)Number(3));
        (country, pvpRank, pvpLV, pvpScore) = ((int)Number(4), (int)Number(5), (int)Number(6), (int)Number(7));

        string? At(int index) => row.ElementAtOrDefault(index)?.ToString();

        long Number(int index) => long.TryParse(At(index), CultureInfo.InvariantCulture, out var number) ? number : 0;
    }
}

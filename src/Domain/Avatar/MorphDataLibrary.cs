namespace GreyBastion.Domain;

/// <summary>How warriors can look: builds, heads, hair and colours.</summary>
public static partial class MorphDataLibrary
{
    public const int MIN_HAIR_ID = 101;
    public const int MAX_HAIR_ID = 106;
    public const int MIN_HEAD_ID = 201;
    public const int MAX_HEAD_ID = 206;
    public const int DEFAULT_SKINCOLOR = 1;

    private const int HairColours = 143;
    private const int Average = 2;
    private const float Even = 0.5f;

    private static readonly Dictionary<CharacterDNAType, float>[] men = Builds(BodyPresets.Male);
    private static readonly Dictionary<CharacterDNAType, float>[] women = Builds(BodyPresets.Female);

    public static int RandomHairId() => Chance.Shared.Range(MIN_HAIR_ID, MAX_HAIR_ID + 1);

    public static int RandomHeadId() => Chance.Shared.Range(MIN_HEAD_ID, MAX_HEAD_ID + 1);

    /// <summary>A new look of a common build, with any colour of hair.</summary>
    /// <param name="gender">0 for a man.</param>
    public static Dictionary<CharacterDNAType, float> BodyDNA(int gender) => BodyDNA(Chance.Shared.Range(1, 4), gender);

    /// <summary>A new look of one of the six builds, with any colour of hair.</summary>
    /// <inheritdoc cref="BodyDNA(int)"/>
    public static Dictionary<CharacterDNAType, float> BodyDNA(int dnaIndex, int gender) =>
        BodyDNA(dnaIndex, gender, Chance.Shared.Range(0, HairColours), DEFAULT_SKINCOLOR);

    /// <summary>A new look of one of the six builds.</summary>
    /// <inheritdoc cref="BodyDNA(int)"/>
    public static Dictionary<CharacterDNAType, float> BodyDNA(int dnaIndex, int gender, float hairColor, float skinColor)
    {
        var builds = gender == 0 ? men : women;
        var build = dnaIndex is >= 0 and < 6 && gender is (0 or 1) ? builds[dnaIndex] : builds[Average];
        return new(build) { [CharacterDNAType.Hair_Color] = hairColor, [CharacterDNAType.Skin_Color] = skinColor };
    }

    /// <summary>A new look with nothing out of the ordinary.</summary>
    internal static Dictionary<CharacterDNAType, float> EvenBuild()
    {
        var look = new Dictionary<CharacterDNAType, float>();
        for (var key = CharacterDNAType.Arm_Length; key <= CharacterDNAType.Beard_Color; key++)
            look[key] = key < CharacterDNAType.Hair_Color ? Even : 0;
        return look;
    }

    private static Dictionary<CharacterDNAType, float>[] Builds(string presets)
    {
        var looks = Enumerable.Range(0, 6).Select(_ => EvenBuild()).ToArray();
        foreach (var row in Sheet.Read(presets))
        {
            for (var build = 0; build < looks.Length; build++)
                looks[build][row.Named<CharacterDNAType>("shape")] = row.Number($"{build}");
        }
        return looks;
    }
}

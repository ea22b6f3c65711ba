namespace GreyBastion.Domain;

/// <summary>Appearance options for warriors: bodies, heads, hair and colours.</summary>
public static partial class MorphDataLibrary
{
    public const int MIN_HAIR_ID = 101;
    public const int MAX_HAIR_ID = 106;
    public const int MIN_HEAD_ID = 201;
    public const int MAX_HEAD_ID = 206;
    public const int DEFAULT_HAIRCOLOR = 50;
    public const int DEFAULT_SKINCOLOR = 1;

    private const int HairColours = 143;
    private const int DefaultPreset = 2;
    private const float NeutralValue = 0.5f;

    /// <summary>The face sliders and the colours, which survive a change of the body preset.</summary>
    private static readonly CharacterDNAType[] faceDetails =
    [
        CharacterDNAType.Chin_Position,
        CharacterDNAType.Chin_Pronounced,
        CharacterDNAType.Chin_Size,
        CharacterDNAType.Eye_Rotation,
        CharacterDNAType.Eye_Size,
        CharacterDNAType.Forehead_Position,
        CharacterDNAType.Forehead_Size,
        CharacterDNAType.Head_Width,
        CharacterDNAType.Jaws_Position,
        CharacterDNAType.Jaws_Size,
        CharacterDNAType.Lips_Size,
        CharacterDNAType.Nose_Curve,
        CharacterDNAType.Nose_Flatten,
        CharacterDNAType.Nose_Inclination,
        CharacterDNAType.Nose_Position,
        CharacterDNAType.Nose_Pronounced,
        CharacterDNAType.Nose_Size,
        CharacterDNAType.Nose_Width,
        CharacterDNAType.Hair_Color,
        CharacterDNAType.Skin_Color,
        CharacterDNAType.Eyes_Color,
        CharacterDNAType.Eyebrow_Color,
        CharacterDNAType.Mouth_Color,
        CharacterDNAType.Beard_Color,
    ];

    private static readonly Dictionary<CharacterDNAType, float>[] malePresets = ReadPresets(BodyPresets.Male);
    private static readonly Dictionary<CharacterDNAType, float>[] femalePresets = ReadPresets(BodyPresets.Female);

    public static int RandomHairId() => SeededRandom.Shared.Range(MIN_HAIR_ID, MAX_HAIR_ID + 1);

    public static int RandomHeadId() => SeededRandom.Shared.Range(MIN_HEAD_ID, MAX_HEAD_ID + 1);

    /// <summary>Creates an appearance with a random mid-range body and a random hair colour.</summary>
    /// <param name="gender">0 for male.</param>
    public static Dictionary<CharacterDNAType, float> BodyDNA(int gender) => BodyDNA(SeededRandom.Shared.Range(1, 4), gender);

    /// <summary>Creates an appearance from one of the six body presets, with a random hair colour.</summary>
    /// <inheritdoc cref="BodyDNA(int)"/>
    public static Dictionary<CharacterDNAType, float> BodyDNA(int dnaIndex, int gender) =>
        BodyDNA(dnaIndex, gender, SeededRandom.Shared.Range(0, HairColours), DEFAULT_SKINCOLOR);

    /// <summary>Creates an appearance from one of the six body presets.</summary>
    /// <inheritdoc cref="BodyDNA(int)"/>
    public static Dictionary<CharacterDNAType, float> BodyDNA(int dnaIndex, int gender, float hairColor, float skinColor)
    {
        var builds = gender == 0 ? malePresets : femalePresets;
        var build = dnaIndex is >= 0 and < 6 && gender is (0 or 1) ? builds[dnaIndex] : builds[DefaultPreset];
        return new(build) { [CharacterDNAType.Hair_Color] = hairColor, [CharacterDNAType.Skin_Color] = skinColor };
    }

    /// <summary>Creates an appearance from a body preset, with the face sliders and colours of another appearance.</summary>
    /// <inheritdoc cref="BodyDNA(int)"/>
    public static Dictionary<CharacterDNAType, float> BodyDNA(int dnaIndex, int gender, Dictionary<CharacterDNAType, float> faceDetail)
    {
        var look = BodyDNA(dnaIndex, gender, DEFAULT_HAIRCOLOR, DEFAULT_SKINCOLOR);
        foreach (var key in faceDetails)
            look[key] = faceDetail.GetValueOrDefault(key, look[key]);
        return look;
    }

    /// <summary>Creates an appearance with every shape at its neutral value.</summary>
    internal static Dictionary<CharacterDNAType, float> NeutralMorph()
    {
        var look = new Dictionary<CharacterDNAType, float>();
        for (var key = CharacterDNAType.Arm_Length; key <= CharacterDNAType.Beard_Color; key++)
            look[key] = key < CharacterDNAType.Hair_Color ? NeutralValue : 0;
        return look;
    }

    private static Dictionary<CharacterDNAType, float>[] ReadPresets(string presets)
    {
        var looks = Enumerable.Range(0, 6).Select(_ => NeutralMorph()).ToArray();
        foreach (var row in Sheet.Read(presets))
        {
            for (var build = 0; build < looks.Length; build++)
                looks[build][row.Named<CharacterDNAType>("shape")] = row.Number($"{build}");
        }
        return looks;
    }
}

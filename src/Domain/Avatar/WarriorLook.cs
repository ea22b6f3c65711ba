namespace GreyBastion.Domain;

/// <summary>The choices of character creation. The warrior changes only when they are confirmed.</summary>
public sealed class WarriorLook
{
    /// <summary>How many faces, hair styles and bodies each gender has.</summary>
    public const int Choices = 6;

    private const int DefaultMaleFace = 4;

    // The hair style of each man's face; each woman's has the same number.
    private static readonly int[] menHair = [0, 3, 2, 1, 4, 5];

    // The natural hair colour of each face.
    private static readonly int[] men = [46, 43, 30, 40, MorphDataLibrary.DEFAULT_HAIRCOLOR, 20],
        women = [31, 33, 41, 28, 51, 54];

    // The natural skin colour of each face.
    private static readonly int[] menSkins = [9, 12, 27, 52, MorphDataLibrary.DEFAULT_SKINCOLOR, 18],
        womenSkins = [4, 0, 17, 60, 10, 28];

    private int maleFace = DefaultMaleFace,
        face = DefaultMaleFace;
    private bool hasChosenHair,
        hasChosenHairColour,
        hasChosenSkin;

    /// <summary>The look that a new warrior starts with.</summary>
    public WarriorLook() =>
        Morph = MorphDataLibrary.BodyDNA(Body, Gender, MorphDataLibrary.DEFAULT_HAIRCOLOR, MorphDataLibrary.DEFAULT_SKINCOLOR);

    /// <summary>A copy of a warrior's look.</summary>
    public WarriorLook(UserWarrior warrior)
    {
        int Choice(EquipmentType slot, int firstId) =>
            Math.Clamp(warrior.warriorEquipSlot.GetValueOrDefault(slot) - firstId, 0, Choices - 1);
        (Gender, Body, Job) = (warrior.gender, warrior.warriorBodyId, warrior.warriorCharacterType);
        Hair = Choice(EquipmentType.Hair, MorphDataLibrary.MIN_HAIR_ID);
        maleFace = face = Choice(EquipmentType.AlternateHead, MorphDataLibrary.MIN_HEAD_ID);
        Morph = MorphDataLibrary.BodyDNA(Body, Gender, warrior.warriorMorph);
        if (warrior.warriorEquipSlot.GetValueOrDefault(EquipmentType.Hair) == 0)
            (Morph[CharacterDNAType.Hair_Color], Morph[CharacterDNAType.Skin_Color]) = (HairColour(Gender, Face), SkinColour(Gender, Face));
        IsGenderConfirmed = true;
    }

    /// <summary>A copy to try another choice on.</summary>
    public WarriorLook(WarriorLook other)
    {
        Gender = other.Gender;
        face = other.Face;
        Hair = other.Hair;
        (hasChosenHair, hasChosenHairColour, hasChosenSkin) = (other.hasChosenHair, other.hasChosenHairColour, other.hasChosenSkin);
        Body = other.Body;
        Job = other.Job;
        (maleFace, IsGenderConfirmed, Morph) = (other.maleFace, other.IsGenderConfirmed, new(other.Morph));
    }

    /// <summary>0 for male, 1 for female.</summary>
    public int Gender { get; private set; }

    /// <summary>The index of the face preset. It brings its own hair and skin, unless the player has chosen others.</summary>
    public int Face
    {
        get => face;
        set => Turn(Gender, value);
    }

    /// <summary>The index of the hair style.</summary>
    public int Hair { get; set; } = DefaultMaleFace;

    /// <summary>The index of the body preset.</summary>
    public int Body { get; private set; } = 2;

    /// <summary>The class.</summary>
    public CharacterType Job { get; set; } = CharacterType.Warrior;

    /// <summary>Shape values and colour indices.</summary>
    public Dictionary<CharacterDNAType, float> Morph { get; private set; }

    /// <summary>Whether the player has settled on a gender once; until then a woman starts with her first face.</summary>
    public bool IsGenderConfirmed { get; set; }

    public bool IsFemale => Gender != (int)GenderType.Male;

    public int HeadId => MorphDataLibrary.MIN_HEAD_ID + Face;

    public int HairId => MorphDataLibrary.MIN_HAIR_ID + Hair;

    /// <summary>Whether another look has the same body, face and hair.</summary>
    public bool Matches(WarriorLook other) =>
        (Gender, Face, Hair, Body) == (other.Gender, other.Face, other.Hair, other.Body)
        && Morph.Count == other.Morph.Count
        && Morph.All(value => other.Morph.GetValueOrDefault(value.Key, float.NaN) == value.Value);

    /// <summary>Switches the gender. Sliders and colours stay, and a man gets his earlier face back.</summary>
    public void ChooseGender(int gender)
    {
        if (gender == Gender)
            return;
        if (IsFemale)
        {
            IsGenderConfirmed = true;
            Turn(gender, maleFace);
        }
        else
        {
            maleFace = Face;
            Turn(gender, IsGenderConfirmed ? Face : 0);
        }
        ChooseBody(Body);
    }

    /// <summary>Switches the body preset, keeping sliders and colours.</summary>
    public void ChooseBody(int body) => (Body, Morph) = (body, MorphDataLibrary.BodyDNA(body, Gender, Morph));

    private static int HairStyle(int gender, int face) => gender == (int)GenderType.Male ? menHair[face] : face;

    private static int HairColour(int gender, int face) => (gender == (int)GenderType.Male ? men : women)[face];

    private static int SkinColour(int gender, int face) => (gender == (int)GenderType.Male ? menSkins : womenSkins)[face];

    private void Turn(int gender, int face)
    {
        hasChosenHair |= Hair != HairStyle(Gender, Face);
        hasChosenHairColour |= (int)Morph[CharacterDNAType.Hair_Color] != HairColour(Gender, Face);
        hasChosenSkin |= (int)Morph[CharacterDNAType.Skin_Color] != SkinColour(Gender, Face);
        if (!hasChosenHair)
            Hair = HairStyle(gender, face);
        if (!hasChosenHairColour)
            Morph[CharacterDNAType.Hair_Color] = HairColour(gender, face);
        if (!hasChosenSkin)
            Morph[CharacterDNAType.Skin_Color] = SkinColour(gender, face);
        (Gender, this.face) = (gender, face);
    }
}

namespace GreyBastion.Domain;

/// <summary>The choices of character creation. The warrior changes only when they are confirmed.</summary>
public sealed class WarriorLook
{
    /// <summary>How many faces, hair styles and bodies each gender has.</summary>
    public const int Choices = 6;

    private const int DefaultMaleFace = 4;

    private int maleFace = DefaultMaleFace;
    private int? hair;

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
        maleFace = Face = Choice(EquipmentType.AlternateHead, MorphDataLibrary.MIN_HEAD_ID);
        Morph = MorphDataLibrary.BodyDNA(Body, Gender, warrior.warriorMorph);
        IsGenderConfirmed = true;
    }

    /// <summary>A copy to try another choice on.</summary>
    public WarriorLook(WarriorLook other)
    {
        Gender = other.Gender;
        Face = other.Face;
        hair = other.hair;
        Body = other.Body;
        Job = other.Job;
        (maleFace, IsGenderConfirmed, Morph) = (other.maleFace, other.IsGenderConfirmed, new(other.Morph));
    }

    /// <summary>0 for male, 1 for female.</summary>
    public int Gender { get; private set; }

    /// <summary>The index of the face preset.</summary>
    public int Face { get; set; } = DefaultMaleFace;

    /// <summary>The index of the hair style. Each face of a new warrior has its own until one is chosen.</summary>
    public int Hair
    {
        get => hair ?? Face;
        set => hair = value;
    }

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
            (Face, IsGenderConfirmed) = (maleFace, true);
        else
            (maleFace, Face) = (Face, IsGenderConfirmed ? Face : 0);
        Gender = gender;
        ChooseBody(Body);
    }

    /// <summary>Switches the body preset, keeping sliders and colours.</summary>
    public void ChooseBody(int body) => (Body, Morph) = (body, MorphDataLibrary.BodyDNA(body, Gender, Morph));
}

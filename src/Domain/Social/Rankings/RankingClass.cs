namespace GreyBastion.Domain;

/// <summary>A row of a ranking.</summary>
public sealed class RankingClass : AbstractContent
{
    public string name = "";
    public long userID;
    public int score;
    public int BodyID;
    public int Rank;
    public int Level;
    public int WeaponId_1;
    public int WeaponId_2;
    public int WeaponId_3;
    public int HelemetID;
    public int ChestID;
    public int LegsID;
    public int HairID;
    public int HairColorID;
    public int SkinID;
    public int FaceID;
    public bool AFK;
    public CharacterType characterType;
    public int characterRank;
}

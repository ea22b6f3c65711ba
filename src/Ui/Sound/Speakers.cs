using System.Globalization;

namespace GreyBastion.Ui;

/// <summary>Whose voice reads a line of dialogue.</summary>
public static class Speakers
{
    /// <summary>The voice of a character of the base.</summary>
    public static string VoiceOf(NPCType character) =>
        character switch
        {
            NPCType.IntroNPC => "Ysolde",
            NPCType.UpgradeShop => "UpgradeCenter",
            NPCType.WeaponShop => "Brennick",
            NPCType.InfoShop => "SkyHacker",
            NPCType.ChipShop => "DarkWalker",
            NPCType.ArmourShop => "Queen",
            NPCType.ItemShop => "Fisher",
            _ => character.ToString(),
        };

    /// <summary>The voice that belongs to a name, given as its text id. Characters of the base have a second name for the tower.</summary>
    public static string VoiceOf(int nameText) =>
        nameText switch
        {
            PlaceTexts.Brennick => VoiceOf(NPCType.WeaponShop),
            PlaceTexts.Skyhacker => VoiceOf(NPCType.InfoShop),
            PlaceTexts.Darkwalker => VoiceOf(NPCType.ChipShop),
            PlaceTexts.RedQueen => VoiceOf(NPCType.ArmourShop),
            PlaceTexts.UnitNine => VoiceOf(NPCType.ExploreOutside),
            PlaceTexts.Wade => VoiceOf(NPCType.ItemShop),
            _ when Enum.IsDefined((NPCType)nameText) => VoiceOf((NPCType)nameText),
            _ => nameText.ToString(CultureInfo.InvariantCulture),
        };
}

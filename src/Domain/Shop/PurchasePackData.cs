namespace GreyBastion.Domain;

/// <summary>The store's product ids that the game refers to by name; <see cref="RealMoneyPacks"/> has them all.</summary>
public static class PurchasePackData
{
    public const string DAILY_GEM = "daily_gem";
    public const string VIP_CARD = "vip_card_nrs";
    public const string AD_CARD = "ad_cardnc";
    public const string SPECIAL_OFFER_001 = "specialoffer_001";
    public const string FIRST_WELCOME_PACK = "first_welcome_pack";
    public const string PACKAGE_SPECIAL_HUNTER = "package_special_hunter";
    public const string SpecialGemOffer = "specialgemoffer_small";
    public const string AdFree = "adfree";
    public const string StarterPack = "starterpack";
}

namespace GreyBastion.Art;

/// <summary>The kinds of weapons, by the numbers that animations know them under.</summary>
public enum WeaponKind { Punch, Gun, Dagger, Sword, GreatSword, Axe, Katar, HeavyTool, Samurai, Spear, GreatHammer, GreatAxe, Rifle }

namespace GreyBastion.Game;

/// <content>Numbers over struck units, words that float, and bars over heads.</content>
public static partial class PSEffectManager
{
    private const int KnownNumbers = 1 << 14;
    private const float SameTarget = 2, Scatter = 0.05f, Lane = 64;

    /// <summary>Colours of healing, pain and breath.</summary>
    public static readonly Colour baseHealHpColor = Style.Gain, BurningDamageColor = Colour.Hex(0xFF8A2B), PoisonedDamageColor = Colour.Hex(0x8BE04E),
        BurningBlueDamageColor = Colour.Hex(0x5AA0FF), missDamageColor = Colour.Hex(0xB9C2CC);

    private static readonly WorldLocal<List<FloatingWords>> texts = new(static () => []);
    private static readonly WorldLocal<List<RisingWords>> notices = new(static () => []);
    private static readonly WorldLocal<List<HpBarHandler>> hpBars = new(static () => []);

    // The same small numbers come up all the time in a fight; each is written once.
    private static readonly string?[] numbers = new string?[KnownNumbers], criticals = new string?[KnownNumbers];

    /// <summary>The number of a hit.</summary>
    /// <inheritdoc cref="DamageText(string, DamageType, Vector3, bool, bool, bool, float)"/>
    public static void DamageText(int damage, DamageType type, Vector3 position, bool isTakenByPlayer, bool toCheckDist = false, bool isGunFire = false, float delay = 0) =>
        DamageText(type == DamageType.Critical ? Written(damage, criticals, "!") : Written(damage, numbers, ""), type, position, isTakenByPlayer, toCheckDist, isGunFire, delay);

    /// <summary>What a hit did, over whom it hit.</summary>
    /// <param name="isTakenByPlayer">Whether it colours as the player's pain.</param>
    /// <param name="toCheckDist">Whether it is left out far from the player.</param>
    /// <param name="isGunFire">Bullets are many; their numbers are smaller.</param>
    /// <param name="delay">Seconds before it shows.</param>
    public static void DamageText(string text, DamageType type, Vector3 position, bool isTakenByPlayer, bool toCheckDist = false, bool isGunFire = false, float delay = 0)
    {
        if (!World.Current.Tweens.HasFreeSlot || toCheckDist && isOutOfDistance(position))
            return;
        var (size, leap) = type switch
        {
            DamageType.Critical => (40, 2),
            DamageType.Skill => (50, 3),
            DamageType.Miss => (35, 1),
            DamageType.Defense => (30, 1),
            DamageType.Element_Fire or DamageType.Element_Ice or DamageType.Element_Light => (isGunFire ? 18 : 32, 2),
            _ => (isGunFire ? 21 : 32, 1.3f),
        };
        var place = position + new Vector3(Chance.Shared.Range(-Scatter, Scatter), 0.5f, Chance.Shared.Range(-Scatter, Scatter));
        // One beside the other, so that quick blows stay readable.
        var aside = ((FloatingNear(position) + 1) % 3 - 1) * Lane;
        Words().Show(text, FormulaManager.DamageColor(type, isTakenByPlayer), place, size, leap, 138, 0.85f, delay, aside);
    }

    /// <summary>Words that float up in the world.</summary>
    public static void TextEffect(string text, Colour colour, Vector3 position, int size) => Words().Show(text, colour, position, size, 1.2f, 260, 1.2f);

    /// <summary>Words that rise over a page, from a point of the canvas.</summary>
    public static void TextEffect2D(string text, Colour colour, Vector2 point) => Notice().Show(text, colour, point, 30, 46, 1.2f, 0.2f);

    /// <summary>News in the world.</summary>
    /// <param name="addTime">Seconds more for which it stays.</param>
    /// <param name="needPunch">Whether it leaps out.</param>
    public static void TextNotice(string text, Colour colour, Vector3 position, float addTime = 0, bool needPunch = false) =>
        Words().Show(text, colour, position, needPunch ? 32 : 25, needPunch ? 2 : 1, 80, 1.5f + addTime);

    /// <summary>News on the screen, at a point of the canvas.</summary>
    /// <inheritdoc cref="TextNotice(string, Colour, Vector3, float, bool)"/>
    public static void TextNotice(string text, Colour colour, Vector2 point, float addTime = 0, bool needPunch = false) =>
        Notice().Show(text, colour, point, needPunch ? 32 : 25, 40, 1.5f + addTime, 0.5f + addTime);

    /// <summary>A coin flies from the world to the player's purse.</summary>
    public static void UICoinEffect(Vector3 position, Element purse)
    {
        if (Camera.Main?.ToScreen(position + new Vector3(0, 0.5f, 0)) is not { Z: > 0 } seen)
            return;
        var all = World.Current.Interface;
        var (from, to) = (all.FromScreen(new(seen.X, seen.Y)), purse.Bounds);
        Notice().Fly(from, new(to.Left + to.Width / 2, to.Top + to.Height / 2), 0.3f);
    }

    /// <summary>A bar for a unit's head.</summary>
    public static HpBarHandler CreateHpbar(DetectorHandler owner)
    {
        var bar = new HpBarHandler { owner = owner };
        World.Current.Add(new SceneObject("HpbarHere") { IsActive = false, Layer = Layers.IgnoreRaycast, Components = [bar, new FloatingBar()] });
        hpBars.Value.DropDestroyed();
        hpBars.Value.Add(bar);
        return bar;
    }

    private static int FloatingNear(Vector3 position)
    {
        var count = 0;
        foreach (var words in texts.Value)
            if (words.Owner.IsActive && ((words.Owner.Position - position) with { Y = 0 }).Length() < SameTarget)
                count++;
        return count;
    }

    private static string Written(int number, string?[] known, string mark) =>
        (uint)number < KnownNumbers ? known[number] ??= new UnitValue(number).value + mark : new UnitValue(number).value + mark;

    private static FloatingWords Words()
    {
        var all = texts.Value;
        foreach (var words in all)
            if (!words.Owner.IsActive)
                return words;
        var made = new FloatingWords();
        World.Current.Add(new SceneObject("Text_Damage") { IsActive = false, Components = [made, new FloatingText { KeepsSize = true }] });
        all.Add(made);
        return made;
    }

    private static RisingWords Notice()
    {
        foreach (var words in notices.Value)
            if (!words.IsActive)
                return words;
        var made = new RisingWords();
        World.Current.Add(new Group { Name = "Text_Notice", Tier = Tier.Toast, BlocksTouches = false, Children = [made] });
        notices.Value.Add(made);
        return made;
    }

    private static void ClearTexts()
    {
        foreach (var words in texts.Value)
            words.Owner.Destroy();
        texts.Value.Clear();
        foreach (var words in notices.Value)
            words.Container!.Destroy();
        notices.Value.Clear();
    }
}

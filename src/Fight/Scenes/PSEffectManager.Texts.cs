namespace GreyBastion.Fight;

/// <content>Damage numbers, floating texts and health bars.</content>
public static partial class PSEffectManager
{
    private const int CachedNumbers = 1 << 14;
    private const float SameTargetRadius = 2,
        Scatter = 0.05f,
        FirstLane = 76,
        LaneWidth = 84;

    /// <summary>The colours of healing, damage over time and misses.</summary>
    public static readonly Colour baseHealHpColor = Style.Gain,
        BurningDamageColor = Colour.Hex(0xFF8A2B),
        PoisonedDamageColor = Colour.Hex(0x8BE04E),
        BurningBlueDamageColor = Colour.Hex(0x5AA0FF),
        missDamageColor = Colour.Hex(0xB9C2CC);

    private static readonly WorldLocal<List<WorldPopupText>> texts = new(static () => []);
    private static readonly WorldLocal<List<FlyingCoin>> coins = new(static () => []);
    private static readonly WorldLocal<List<HpBarHandler>> hpBars = new(static () => []);

    // The same small numbers come up all the time in a fight, so their strings are cached.
    private static readonly string?[] numbers = new string?[CachedNumbers],
        criticals = new string?[CachedNumbers];

    /// <summary>The number of a hit.</summary>
    /// <inheritdoc cref="DamageText(string, DamageType, Vector3, bool, bool, bool, float)"/>
    public static void DamageText(
        int damage,
        DamageType type,
        Vector3 position,
        bool isTakenByPlayer,
        bool toCheckDist = false,
        bool isGunFire = false,
        float delay = 0
    ) =>
        DamageText(
            type == DamageType.Critical ? Format(damage, criticals, "!") : Format(damage, numbers, ""),
            type,
            position,
            isTakenByPlayer,
            toCheckDist,
            isGunFire,
            delay
        );

    /// <summary>Shows a damage text over the target.</summary>
    /// <param name="isTakenByPlayer">Whether it has the colour of damage to the player.</param>
    /// <param name="toCheckDist">Whether it is left out far from the player.</param>
    /// <param name="isGunFire">Bullets are many; their numbers are smaller, like those of weak elements.</param>
    /// <param name="delay">Seconds before it shows.</param>
    public static void DamageText(
        string text,
        DamageType type,
        Vector3 position,
        bool isTakenByPlayer,
        bool toCheckDist = false,
        bool isGunFire = false,
        float delay = 0
    )
    {
        if (!World.Current.Tweens.HasFreeSlot || toCheckDist && isOutOfDistance(position))
            return;
        var (size, popScale) = type switch
        {
            DamageType.Critical => (40, 2),
            DamageType.Skill => (50, 3),
            DamageType.Miss => (35, 1),
            DamageType.Defense => (30, 1),
            DamageType.Element_Fire or DamageType.Element_Ice or DamageType.Element_Light => (isGunFire ? 18 : 32, 2),
            _ => (isGunFire ? 21 : 32, 1.3f),
        };
        var place =
            position + new Vector3(SeededRandom.Shared.Range(-Scatter, Scatter), 0.5f, SeededRandom.Shared.Range(-Scatter, Scatter));
        // Quick hits stand side by side, to the right and left of the health bar.
        var near = FloatingNear(position);
        var aside = (near % 2 == 0 ? 1 : -1) * (FirstLane + near / 2 % 2 * LaneWidth);
        TakeWorldText().Show(text, DamageColours.DamageColor(type, isTakenByPlayer), place, size, popScale, 138, 0.85f, delay, aside);
    }

    /// <summary>Shows a text that floats up in the world.</summary>
    public static void TextEffect(string text, Colour colour, Vector3 position, int size) =>
        TakeWorldText().Show(text, colour, position, size, 1.2f, 260, 1.2f);

    /// <summary>Shows a notice in the world.</summary>
    /// <param name="addTime">Seconds more for which it stays.</param>
    /// <param name="needPunch">Whether it pops.</param>
    public static void TextNotice(string text, Colour colour, Vector3 position, float addTime = 0, bool needPunch = false) =>
        TakeWorldText().Show(text, colour, position, needPunch ? 32 : 25, needPunch ? 2 : 1, 80, 1.5f + addTime);

    /// <summary>Flies a coin from the world to the coin counter.</summary>
    public static void UICoinEffect(Vector3 position, Element counter)
    {
        if (Cutscene.IsPlaying || Camera.Main?.ToScreen(position + new Vector3(0, 0.5f, 0)) is not { Z: > 0 } seen)
            return;
        var all = World.Current.Interface;
        var (from, to) = (all.FromScreen(new(seen.X, seen.Y)), counter.Bounds);
        TakeCoin().Fly(from, new(to.Left + to.Width / 2, to.Top + to.Height / 2), 0.3f);
    }

    /// <summary>A bar for a unit's head.</summary>
    public static HpBarHandler CreateHpbar(DetectorHandler owner)
    {
        var bar = new HpBarHandler { owner = owner };
        World.Current.Add(
            new SceneObject("HpbarHere")
            {
                IsActive = false,
                Layer = Layers.IgnoreRaycast,
                Components = [bar, new FloatingBar()],
            }
        );
        hpBars.Value.DropDestroyed();
        hpBars.Value.Add(bar);
        return bar;
    }

    private static int FloatingNear(Vector3 position)
    {
        var count = 0;
        foreach (var words in texts.Value)
            if (words.Owner.IsActive && ((words.Owner.Position - position) with { Y = 0 }).Length() < SameTargetRadius)
                count++;
        return count;
    }

    private static string Format(int number, string?[] cache, string suffix) =>
        (uint)number < CachedNumbers ? cache[number] ??= new UnitValue(number).value + suffix : new UnitValue(number).value + suffix;

    private static WorldPopupText TakeWorldText()
    {
        var all = texts.Value;
        foreach (var words in all)
            if (!words.Owner.IsActive)
                return words;
        var made = new WorldPopupText();
        World.Current.Add(
            new SceneObject("Text_Damage")
            {
                IsActive = false,
                Layer = Layers.Gameplay,
                Components = [made, new FloatingText { KeepsSize = true }],
            }
        );
        all.Add(made);
        return made;
    }

    private static FlyingCoin TakeCoin()
    {
        foreach (var coin in coins.Value)
            if (!coin.IsActive)
                return coin;
        var made = new FlyingCoin();
        World.Current.Add(
            new Group
            {
                Name = "FlyingCoin",
                Tier = Tier.Toast,
                BlocksTouches = false,
                Children = [made],
            }
        );
        coins.Value.Add(made);
        return made;
    }

    private static void ClearTexts()
    {
        foreach (var words in texts.Value)
            words.Owner.Destroy();
        texts.Value.Clear();
        foreach (var words in coins.Value)
            words.Container?.Destroy();
        coins.Value.Clear();
    }
}

namespace GreyBastion.Fight;

/// <summary>Plays pooled effects by name. The number of each at once grows with the graphics level, and distant ones are skipped.</summary>
public static partial class PSEffectManager
{
    private const float VisibleRange = 15,
        Seconds = 3;

    private static readonly WorldLocal<Dictionary<string, EffectPool>> pools = new(static () => new(StringComparer.OrdinalIgnoreCase));

    /// <summary>All effects that were made, playing or waiting.</summary>
    public static IEnumerable<PooledEffect> psEffects => pools.Value.Values.SelectMany(static pool => pool.Effects);

    /// <summary>Plays an effect at a point, unless that is too far away for anybody to see.</summary>
    /// <param name="parent">The object that it follows.</param>
    public static void PSEffect(string name, Vector3 position, SceneObject? parent = null, float size = 1, float seconds = Seconds)
    {
        if (!isOutOfDistance(position))
            Take(name, position)?.Play(seconds, parent, size);
    }

    /// <summary>Plays sparks that burst out at a point and then fly into somebody's chest.</summary>
    public static void SparksInto(SceneObject somebody, Vector3 position)
    {
        const float chestHeight = 1.15f,
            wait = 0.35f,
            kept = 0.87f;
        if (isOutOfDistance(position) || Take("Gain_Sparks", position) is not { } effect)
            return;
        var pull =
            effect.Get<ParticleSystemToEndPosition>()
            ?? effect.Owner.Attach(
                new ParticleSystemToEndPosition
                {
                    speed = kept,
                    waitTime = wait,
                    Height = chestHeight,
                }
            );
        pull.endPoint = somebody;
        effect.Play(Seconds);
    }

    /// <summary>Plays an effect at a point, turned as given, however far away.</summary>
    public static void PSEffectWithPositionOnly(string name, Vector3 position, Quaternion rotation, float seconds = Seconds)
    {
        if (Take(name, position) is not { } effect)
            return;
        effect.Owner.Rotation = rotation;
        effect.Play(seconds);
    }

    /// <summary>
    /// An inactive effect at a point, for the caller to activate; deactivating returns it to the pool. Null for an unknown name.
    /// </summary>
    public static SceneObject? CreatePSEffect(string name, Vector3 position) => Take(name, position, isLimited: false)?.Owner;

    /// <summary>Whether something happens too far from the player to be shown. Height doesn't count.</summary>
    public static bool isOutOfDistance(Vector3 position) =>
        v3rdPersonCamera.instance?.target?.Position is { } seen
        && MathF.Abs(position.X - seen.X) + MathF.Abs(position.Z - seen.Z) > VisibleRange;

    /// <summary>Destroys all effects, for a new room.</summary>
    public static void ClearAllPSEffect()
    {
        foreach (var pool in pools.Value.Values)
            pool.Clear();
        foreach (var bar in hpBars.Value)
            bar.Owner.Destroy();
        hpBars.Value.Clear();
        ClearTexts();
        World.Current.Stage.ClearDecals();
    }

    /// <summary>Sparks where a weapon lands, with a burst of its element.</summary>
    public static void HitEffect(Vector3 position, WeaponType weapon, ElementType element = ElementType.None)
    {
        if (!World.Current.Tweens.HasFreeSlot)
            return;
        PSEffect(SparksOf(weapon), position, seconds: 1);
        if (element is ElementType.Fire or ElementType.Ice or ElementType.Light)
            PSEffect($"Hit_{element}", position, seconds: 1);
    }

    /// <summary>Plays blood for flesh and sparks for machines; always sparks when blood is turned off.</summary>
    /// <param name="isDead">Whether it was the last blow.</param>
    /// <param name="targetType">0 for flesh, 1 for machines, above that nothing.</param>
    public static void BloodEffect(WeaponType weapon, Vector3 position, bool isDead = false, int targetType = 0)
    {
        if (!World.Current.Tweens.HasFreeSlot)
            return;
        var isGun = weapon is WeaponType.Gun or WeaponType.TwoHandRifle;
        var name = DisablesBlood
            ? BloodlessOf(weapon, isDead)
            : targetType switch
            {
                < 1 => "BloodFX",
                1 => isGun ? "Blood_Robot" : "Blood_Robot_Spark",
                _ => null,
            };
        if (name != null)
            PSEffect(name, position, size: isGun && !isDead ? 0.55f : 1);
    }

    /// <summary>Whether the player has turned blood off.</summary>
    internal static bool DisablesBlood => LocalSaveManager.GetInt(LocalSaveKey.GameSetting_BloodFX) == 0;

    private static string SparksOf(WeaponType weapon) =>
        weapon switch
        {
            WeaponType.Punch => "Hit_Punch",
            WeaponType.Gun or WeaponType.TwoHandRifle => "Hit_Gun",
            WeaponType.DaggerWeapon or WeaponType.SingleHandWeapon or WeaponType.SamuraiSword => "Hit_SamuraiSword",
            WeaponType.TwoHandSword or WeaponType.SingleHandAxe => "Hit_TwoHandSword",
            WeaponType.KatarWeapon => "Hit_KatarWeapon",
            WeaponType.HeavyToolWeapon or WeaponType.TwoHandHammer => "Hit_Hammer",
            WeaponType.SpearWeapon => "Hit_SpearWeapon",
            _ => "Hit_WhiteLight",
        };

    private static string BloodlessOf(WeaponType weapon, bool isDead) =>
        weapon switch
        {
            WeaponType.Punch or WeaponType.Gun or WeaponType.TwoHandRifle => "Blood_Robot",
            WeaponType.DaggerWeapon or WeaponType.SingleHandWeapon or WeaponType.SingleHandAxe or WeaponType.KatarWeapon => isDead
                ? "Blood_Robot_Spark_Medium_2"
                : Any("Blood_Robot_Spark_Small_1", "Blood_Robot_Spark_Small_2", "Blood_Robot_Spark_Small_3"),
            _ => isDead
                ? "Blood_Robot_Spark"
                : Any("Blood_Robot_Spark_Medium_1", "Blood_Robot_Spark_Medium_2", "Blood_Robot_Spark_Medium_3"),
        };

    private static string Any(params ReadOnlySpan<string> names) => names[SeededRandom.Shared.Range(0, names.Length)];

    private static PooledEffect? Take(string name, Vector3 position, bool isLimited = true)
    {
        if (!pools.Value.TryGetValue(name, out var pool))
            pools.Value.Add(name, pool = new EffectPool(name));
        return pool.Take(position, isLimited ? World.Current.Stage.Level + 2 : int.MaxValue);
    }
}

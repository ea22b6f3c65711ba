namespace GreyBastion.Art;

/// <summary>A boss's own weapon, in the axes of a <see cref="WeaponModel"/> and measured as if a man carried it.</summary>
/// <param name="Kind">The kind that it counts as, for its sounds.</param>
/// <param name="Shape">Builds its mesh.</param>
/// <param name="Tip">Its far end, or its muzzle.</param>
internal sealed record BossWeapon(WeaponModelKind Kind, Action<PartBuilder> Shape, Vector3 Tip)
{
    /// <summary>Where the left hand holds it.</summary>
    public Vector3? SecondGrip { get; init; }

    /// <summary>What the left hand holds instead.</summary>
    public BossWeapon? OffHand { get; init; }

    /// <summary>One of it in each hand.</summary>
    public BossWeapon Pair => this with { OffHand = this };

    /// <summary>How a hand holds it.</summary>
    public HeldItem Held => Tip.Z > Tip.Y ? HeldItem.Barrel : HeldItem.Blade;

    /// <summary>The model for a boss of a size.</summary>
    public WeaponModel Build(int id, float size)
    {
        var mesh = new HardSurfaceBuilder();
        Shape(new(mesh, size, Humanoid.Standard));
        return new()
        {
            Id = id,
            Kind = Kind,
            Mesh = mesh.Build(),
            SecondGrip = SecondGrip * size,
            LaunchPoint = Kind is WeaponModelKind.Gun or WeaponModelKind.Rifle ? Tip * size : null,
            Blade = (Tip * size * 0.1f, Tip * size),
            Trail = Colour.Hex(0xFF8A6A),
            OffHand = OffHand?.Build(id, size),
        };
    }
}

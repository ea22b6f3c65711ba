namespace GreyBastion.Art;

/// <summary>
/// A weapon by itself. The right hand closes around the origin. The handle runs along y with its upper end, at the thumb, towards +y;
/// z is where the knuckles point. So blades and heads stand up along +y with their edge towards +z,
/// while what points out of the fist, barrels and punching blades, runs along +z. x is the flat side.
/// </summary>
public sealed record WeaponModel
{
    /// <summary>The item id.</summary>
    public required int Id { get; init; }

    /// <summary>How it is held and swung.</summary>
    public required WeaponModelKind Kind { get; init; }

    /// <summary>Its shape, without a skeleton.</summary>
    public required MeshData Mesh { get; init; }

    /// <summary>Where the left hand holds it, on a weapon for both hands.</summary>
    public Vector3? SecondGrip { get; init; }

    /// <summary>Where shots leave it, on a gun.</summary>
    public Vector3? LaunchPoint { get; init; }

    /// <summary>The two ends of the striking part, for the trail and for hits.</summary>
    public (Vector3 Low, Vector3 High) Blade { get; init; }

    /// <summary>The colour of its trail: its element's, else plain steel.</summary>
    public Colour Trail { get; init; } = Colour.White;

    /// <summary>The one for the left hand, when they come as a pair.</summary>
    public WeaponModel? OffHand { get; init; }
}

namespace GreyBastion.Art;

/// <summary>Everything that is seen of one boss: body, weapon and way of moving. A boss is either a human or a robot.</summary>
internal abstract class BossDesign(int id)
{
    protected static readonly Surface Iron = Fabric.Steel(0x3A3C42, 0.5f),
        Steel = Fabric.Steel(0xA4AAB4, 0.3f),
        Rust = Fabric.Steel(0x7A4A30, 0.7f),
        Brass = Fabric.Steel(0xC8963A, 0.3f),
        Black = Fabric.Rubber(0x17171A),
        Wood = Fabric.Leather(0x6A4628, 0.75f),
        White = Fabric.Paint(0xD8D4C8),
        Red = Fabric.Paint(0xA82418),
        Fire = Fabric.Light(Elemental.Fire.Light(), 1.3f),
        Ice = Fabric.Light(Elemental.Ice.Light(), 0.8f),
        Lightning = Fabric.Light(Elemental.Lightning.Light(), 1.3f),
        Lamp = Fabric.Light(Colour.Hex(0xFFC860), 1.3f);

    /// <summary>The template id.</summary>
    public int Id => id;

    /// <summary>The name of its state machine.</summary>
    public string MachineName => $"Boss_{id}";

    /// <summary>Its height relative to a man's.</summary>
    public float Size => Robot?.Size ?? Proportions.Scale(Body!);

    /// <summary>The body of a human boss.</summary>
    public virtual BodyRecipe? Body => null;

    /// <summary>The body of a robot boss.</summary>
    public virtual RobotLook? Robot => null;

    public abstract BossWeapon Weapon { get; }

    public abstract BossStyle Style { get; }

    /// <summary>Adds cloth to a human boss, over the clothes of its recipe.</summary>
    public virtual void Dress(ClothingBuilder clothes) { }

    /// <summary>Adds the rigid parts that make its outline.</summary>
    public abstract void AddParts(PartBuilder parts);

    /// <summary>Adds a robe or coat skirt of a length, open in front unless it is 180 degrees wide to each side.</summary>
    protected static void Skirt(ClothingBuilder clothes, Surface cloth, float length, float flare, float wide = 180, float ragged = 0) =>
        clothes.Fit.HangingCloth(cloth, clothes.Waist + 0.02f, clothes.Waist - length * clothes.Scale, (180, wide), flare, 0.034f, ragged, (49, 7));

    /// <summary>Adds a cluster of flames.</summary>
    protected static void Flames(PartBuilder parts, Vector3 at, float radius, float height)
    {
        for (var i = 0; i < 7; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            var offset = new Vector3(sin, 0, cos) * radius * MathF.Sqrt(i / 7f);
            var (tall, wide) = (height * (1 - i * 0.09f), radius * 0.55f);
            parts.Lathe(
                i % 3 == 2 ? Lamp : Fire,
                at + offset,
                new Vector3(0, tall, 0) + offset * 0.6f,
                [(0, 0), (tall * 0.1f, wide * 0.8f), (tall * 0.3f, wide), (tall * 0.6f, wide * 0.4f), (tall, 0)],
                6
            );
        }
    }
}

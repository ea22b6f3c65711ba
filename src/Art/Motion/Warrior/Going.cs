namespace GreyBastion.Art;

/// <summary>Walking, running and sprinting with anything in hand, ahead or sideways.</summary>
internal static class Going
{
    /// <summary>In no hurry.</summary>
    public static readonly Gait Walk = new()
    {
        Speed = 1.7f,
        Round = 0.98f,
        Ground = 0.57f,
        Lift = 0.045f,
        Kick = 45,
        Crouch = 0.025f,
        Bob = 0.016f,
        Sway = 0.024f,
        Lean = 4,
        Twist = 6,
        Arms = 0.75f,
        Hang = 1,
    };

    private static readonly Gait run = new() { Speed = 4.4f, Round = 0.64f, Lean = 15, Lift = 0.16f };

    /// <summary>As fast as legs can.</summary>
    public static readonly Gait Sprint = new()
    {
        Speed = 6.6f,
        Round = 0.56f,
        Ground = 0.25f,
        Lift = 0.2f,
        Kick = 95,
        Crouch = 0.08f,
        Bob = 0.045f,
        Lean = 26,
        Twist = 16,
        Arms = 1.25f,
    };

    /// <summary>Everything that the state "Run" plays: by weapon, by speed, and in a shooting stance in all directions.</summary>
    public static Motion Run { get; } = new Blend("RunType", [.. Carry.ByRunType.Select(static (carry, type) => new Blend("OnShootingMode", Ahead(carry, type), Strafe(carry, type)) { IsChoice = true })]) { IsChoice = true };

    /// <summary>Slowly round an enemy, the weapon up.</summary>
    public static Motion Guarded(int way, float direction) => new Blend("WeaponType", [.. Styles.All.Select(style => (Walk with
    {
        Direction = direction, Crouch = 0.09f, Ground = 0.62f, Speed = 1.3f, Width = 0.11f, Right = style.Right, Left = style.Left,
        Carry = (part, stance) => Idles.Alive(stance with
        {
            Chest = style.Guard.Chest, RightHand = style.Guard.RightHand, LeftHand = style.Guard.LeftHand, RightBlade = style.Guard.RightBlade, LeftBlade = style.Guard.LeftBlade, Grip = style.Guard.Grip, GripAt = style.Guard.GripAt, Fingers = style.Guard.Fingers,
        }, part, 0.6f),
    }).Clip($"Guarded_{way}_{(int)style.Kind}"))])
    { IsChoice = true };

    /// <summary>One way of carrying a weapon, straight ahead.</summary>
    public static Clip Plain(int type, string name = "") => Run.Clips.First(clip => clip.Name == (name.Length > 0 ? name : $"Run_{type}"));

    /// <summary>The same, without turning away from an enemy.</summary>
    public static Clip Sideways(int type, float direction) => Run.Clips.First(clip => clip.Name == $"Strafe_{(int)MathF.Round((direction + 360) % 360 / 45)}_{type}");

    private static Blend Ahead(Carry carry, int type) => new("OnSprint",
        new Blend("RunSpeed", Clip($"Walk_{type}", Walk, carry), Clip($"Run_{type}", run, carry), Clip($"Sprint_{type}", Sprint, carry)),
        Clip($"Sprint_{type}", Sprint, carry));

    private static Compass Strafe(Carry carry, int type) => new("Axis_Horizontal", "Axis_Vertical", null,
        [.. Enumerable.Range(0, 8).Select(i => Clip($"Strafe_{i}_{type}", run with { Direction = Angles.Wrap(i * 45), Speed = i is 0 ? 4.2f : i is 1 or 7 ? 3.9f : 3.3f, Width = 0.1f, Lean = 8, Kick = 60, Lift = 0.1f }, carry))]);

    private static Clip Clip(string name, Gait gait, Carry carry) => (gait with { Carry = carry.Hold, Right = carry.Right }).Clip(name);
}

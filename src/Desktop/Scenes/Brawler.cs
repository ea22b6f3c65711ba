using System.Numerics;

namespace GreyBastion.Desktop;

/// <summary>Strikes at one foe in a beat of its own, keeps at arm's length, and never dies.</summary>
internal sealed class Brawler : Behaviour, IMind
{
    private const int Pause = 70;
    private const float Reach = 1.5f;

    private DetectorHandler fighter = null!;
    private Vector3 home;

    /// <summary>Whom it strikes at.</summary>
    public SceneObject? Foe { get; set; }

    /// <summary>Tells its beat from the others'.</summary>
    public int Beat { get; init; }

    public SceneObject? Target => Foe;

    public bool IsHeld => false;

    public void Hold() { }

    /// <inheritdoc/>
    protected override void OnCreate() => (fighter, home) = (Get<DetectorHandler>()!, Owner.Position);

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        fighter.currentHp = fighter.MaxHp;
        if (Foe == null)
            return;
        var way = Foe.Position - Owner.Position;
        Owner.Heading = Angles.Of(way);
        // Blows carry them along; between two they step back to where they belong.
        if (fighter.Plays("Idle"))
            Owner.Position += Vector3.Clamp(home - Owner.Position, new(-0.02f), new(0.02f)) with { Y = 0 };
        if ((World.Current.Ticks + Beat * 17) % Pause == 0 && way.Length() < Reach * 2)
            Get<Animator>()!.Fire("Attack");
    }
}

using System.Numerics;
using GreyBastion.Art;

namespace GreyBastion.Desktop;

/// <summary>An AI controller that attacks one opponent at a fixed interval, holds its position and never dies.</summary>
internal sealed class Brawler : Behaviour, IAIController
{
    private const int AttackInterval = 70;
    private const float Reach = 1.5f;

    private DetectorHandler fighter = null!;
    private Vector3 home;

    /// <summary>The opponent to attack.</summary>
    public SceneObject? Opponent { get; set; }

    /// <summary>Offsets the attack timing from the other brawlers'.</summary>
    public int Phase { get; init; }

    public SceneObject? Target => Opponent;

    public bool IsHeld => false;

    public void Hold() { }

    /// <inheritdoc/>
    protected override void OnCreate() => (fighter, home) = (Get<DetectorHandler>()!, Owner.Position);

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        fighter.Stats.currentHp = fighter.Stats.MaxHp;
        if (Opponent == null)
            return;
        var direction = Opponent.Position - Owner.Position;
        Owner.Heading = Angles.Of(direction);
        // Attacks move the character; between attacks it returns to its start position.
        if (fighter.Plays(States.Idle))
            Owner.Position += Vector3.Clamp(home - Owner.Position, new(-0.02f), new(0.02f)) with { Y = 0 };
        if ((World.Current.Ticks + Phase * 17) % AttackInterval == 0 && direction.Length() < Reach * 2)
            Get<Animator>()!.Fire(Parameters.Attack);
    }
}

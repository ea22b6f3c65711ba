namespace GreyBastion.Game;

/// <summary>Takes a fighter where his clips lead him. Nothing else moves him but falls and pushes.</summary>
public sealed class Walker : Behaviour
{
    private Animator animator = null!;
    private Body body = null!;

    /// <summary>Multiplies the way that his clips make, so that a blow can reach farther than its step.</summary>
    public float Stride { get; set; } = 1;

    /// <inheritdoc/>
    protected override void OnCreate()
    {
        animator = Get<Animator>()!;
        body = Get<Body>()!;
        animator.MovesOwner = false;
    }

    /// <inheritdoc/>
    protected override void OnLate()
    {
        var travel = animator.IsRunning ? animator.TravelThisTick : default;
        if (travel.Turn != 0)
            Owner.Heading += travel.Turn;
        body.Walk(Vector3.Transform(travel.Way, Owner.Rotation) * Stride);
    }
}

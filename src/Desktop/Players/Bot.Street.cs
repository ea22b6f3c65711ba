using System.Numerics;

namespace GreyBastion.Desktop;

/// <content>The street before the tower.</content>
public sealed partial class Bot
{
    /// <summary>What the street asks for now; null where it asks for nothing but the fight at hand.</summary>
    private SceneObject? StreetGoal =>
        IntroStepPortal.instance?.Goal.Alive() is { } goal && (opponent.Alive()?.IsDead() != false || Distance(opponent) > SafeDistance)
            ? goal
            : null;

    /// <summary>Goes there, and hits, picks up, opens or climbs what it finds.</summary>
    private void Visit(SceneObject goal)
    {
        GoTo(goal.Position);
        if (Vector3.Distance(goal.Position, Position) > Reach)
            return;
        Steer(goal.Position - Position);
        Press(Attack, 0.5f);
    }
}

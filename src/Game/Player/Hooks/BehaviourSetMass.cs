namespace GreyBastion.Game;

/// <summary>How hard he is to push. Against the great bosses nobody moves the player.</summary>
public sealed class BehaviourSetMass : FighterHook
{
    private const float Usual = 80, Unmoved = 99999;

    /// <inheritdoc/>
    protected override void Enter(DetectorHandler unit, Animator animator)
    {
        if (unit.rigidBody is { } body)
            body.Mass = !unit.IsGameEnemy() && EnemyTargetHandler.instance?.IsBossFight == true ? Unmoved : Usual;
    }
}

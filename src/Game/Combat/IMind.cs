namespace GreyBastion.Game;

/// <summary>What leads a fighter that nobody plays, as far as blows have to know it. It is a component beside the fighter's own.</summary>
public interface IMind
{
    /// <summary>Whom it goes for.</summary>
    SceneObject? Target { get; }

    /// <summary>Whether somebody else decides over the fighter's body for now.</summary>
    bool IsHeld { get; }

    /// <summary>How strong the move under way is, for bosses whose moves differ.</summary>
    float AttackPower => 0;

    /// <summary>Leaves the body to somebody else until the animation of that is over.</summary>
    void Hold();

    /// <summary>It learns of an enemy.</summary>
    void FoundedTarget(DetectorHandler? target) { }

    /// <summary>A blow was turned back on whoever struck it.</summary>
    void CounterAttack(DetectorHandler attacker) { }

    /// <summary>The fighter died: there is nothing left to lead.</summary>
    void StartDead() { }
}

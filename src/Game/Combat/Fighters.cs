using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>Puts fighters together: joints, weight, rig, sheet, and whatever else they need.</summary>
public static class Fighters
{
    /// <summary>A fighter who is ready to enter the world.</summary>
    /// <param name="name">What the object is called.</param>
    /// <param name="figure">How he looks.</param>
    /// <param name="machine">What he can do: the name of a state machine, such as "Character".</param>
    /// <param name="fighter">His sheet, with his role and team.</param>
    /// <param name="more">His mind, or the player's hand.</param>
    public static SceneObject Make(string name, Figure figure, string machine, DetectorHandler fighter, params Behaviour[] more) => new(name)
    {
        Tag = fighter.roleType == RoleType.Player ? "Player" : "Enemy",
        Layer = fighter.roleType == RoleType.Player ? Layers.Player : Layers.Enemy,
        Components =
        [
            new Animator(Resources.Load<StateMachine>("Animator/" + machine)!, figure.Skeleton) { FeelsGround = fighter.roleType == RoleType.Player },
            new CapsuleCollider { Centre = new(0, figure.Height / 2, 0), Height = figure.Height, Radius = figure.Radius },
            new Body { Mass = 80, Freeze = Freeze.Rotation, Friction = 0 },
            new Walker(),
            new SoundLoader(),
            new FighterVoice(),
            new BodyNode(figure),
            fighter,
            .. more,
        ],
    };
}

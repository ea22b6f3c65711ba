using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>Builds the scene objects of combat units.</summary>
public static class FighterFactory
{
    /// <summary>Blows go over whatever is lower than this.</summary>
    private const float LowestHitBox = 1.6f;

    /// <summary>Builds a unit with animator, collider, body and rig.</summary>
    /// <param name="name">The object's name.</param>
    /// <param name="figure">The unit's model.</param>
    /// <param name="machine">The name of its state machine, such as "Character".</param>
    /// <param name="fighter">Its combat component, with role and team.</param>
    /// <param name="more">Further components: an AI controller or the player's input handler.</param>
    public static SceneObject Make(string name, Figure figure, string machine, DetectorHandler fighter, params Behaviour[] more) =>
        new(name)
        {
            Tag = fighter.roleType == RoleType.Player ? "Player" : "Enemy",
            Layer = fighter.roleType == RoleType.Player ? Layers.Player : Layers.Enemy,
            Components = [.. Parts(figure, machine, fighter), .. more],
        };

    /// <summary>The components that every unit has.</summary>
    public static Behaviour[] Parts(Figure figure, string machine, DetectorHandler fighter) =>
        [
            new Animator(Resources.Load<StateMachine>("Animator/" + machine)!, figure.Skeleton)
            {
                UsesFootIk = fighter.roleType == RoleType.Player,
            },
            .. Physique(MathF.Max(figure.Height, LowestHitBox), figure.Radius),
            new SoundLoader(),
            new FighterVoice(),
            new BodyNode(figure),
            fighter,
            .. FighterPart.MakeAll(),
            new FighterHighlight(),
        ];

    /// <summary>What lets a unit walk, fall and be pushed.</summary>
    internal static Behaviour[] Physique(float height, float radius) =>
        [
            new CapsuleCollider
            {
                Centre = new(0, height / 2, 0),
                Height = height,
                Radius = radius,
            },
            new Body
            {
                Mass = 80,
                Freeze = Freeze.Rotation,
                Friction = 0,
            },
            new CharacterMotor(),
        ];
}

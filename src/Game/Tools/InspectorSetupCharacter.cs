using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>Makes a character of an object by adding the components that it lacks.</summary>
internal static class InspectorSetupCharacter
{
    /// <summary>Returns how many components were added. A fighter that exists keeps its role; other roles than these three change nothing.</summary>
    public static int Setup(SceneObject character, RoleType roleType, Figure figure)
    {
        if (roleType is not (RoleType.Player or RoleType.Enemy_Normal or RoleType.Enemy_Boss))
            return 0;
        var isPlayer = roleType == RoleType.Player;
        var fighter = new DetectorHandler
        {
            roleType = roleType,
            teamIndex = Hostility.PlayerTeam + (isPlayer ? 0 : 1),
            canGetHit_ = true,
        };
        var missing = FighterFactory
            .Parts(figure, isPlayer ? "Character" : "MEnemy", fighter)
            .Append(isPlayer ? new CharacterJoystickHandler() : new EnemyAIHumanController())
            .Where(part => !character.Components.Any(part.GetType().IsInstanceOfType))
            .ToList();
        missing.ForEach(part => character.Attach(part));
        (character.Tag, character.Layer) = isPlayer ? ("Player", Layers.Player) : ("Enemy", Layers.Enemy);
        if (isPlayer)
        {
            BattleManager.instance?.player = character.Get<DetectorHandler>();
            v3rdPersonCamera.instance?.Follow(character);
        }
        return missing.Count;
    }
}

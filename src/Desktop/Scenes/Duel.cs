namespace GreyBastion.Desktop;

/// <summary>One enemy after the other, all of a kind: duel-4000010 against boomers, duel-1 against armed people.</summary>
internal sealed class Duel(int enemy) : Arena
{
    private const float Ahead = 6;

    /// <inheritdoc/>
    protected override IEnumerable<int> Enemies(int wave) => [enemy];

    /// <inheritdoc/>
    protected override SceneObject Door()
    {
        var player = Battle.player!.Owner;
        var door = new SceneObject("Door") { Position = World.Current.WalkMap.Nearest(player.Position + player.Forward * Ahead) };
        door.LookAt(player.Position);
        return door;
    }
}

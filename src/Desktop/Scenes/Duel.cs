namespace GreyBastion.Desktop;

/// <summary>One enemy at a time, all of one type: duel-4000010 for boomers, duel-1 for armed humans.</summary>
internal sealed class Duel(int enemy) : WaveArena
{
    private const float Ahead = 6;

    /// <inheritdoc/>
    protected override IEnumerable<int> Enemies(int wave) => [enemy];

    /// <inheritdoc/>
    protected override SceneObject PickSpawnPoint()
    {
        var player = Battle.player!.Owner;
        var door = new SceneObject("Door") { Position = World.Current.WalkMap.Nearest(player.Position + player.Forward * Ahead) };
        door.LookAt(player.Position);
        return door;
    }
}

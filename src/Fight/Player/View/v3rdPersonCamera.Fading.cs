namespace GreyBastion.Fight;

/// <content>Who turns see-through, so that the player and his enemy are seen.</content>
public sealed partial class v3rdPersonCamera
{
    /// <summary>
    /// How much is still seen of him and his weapon when the camera can't come any closer, of him before his locked enemy, and of others
    /// before him.
    /// </summary>
    private const float SeenWhenClose = 0.6f,
        WeaponWhenClose = 0.35f,
        SeenBeforeLocked = 0.5f,
        SeenBeforePlayer = 0.4f,
        FadeRate = 0.2f;

    private float hidesLocked;

    /// <summary>Whether a character stands between the camera and the player.</summary>
    /// <param name="body">The character.</param>
    /// <param name="besidePlayer">How much nearer to the camera than the player it may stand all the same, in metres.</param>
    internal bool IsCoveredBy(BodyNode body, float besidePlayer = 0.45f)
    {
        if (!IsActiveCamera || target is not { } player)
            return false;
        var sight = player.Position + Vector3.UnitY * ChestHeight - Owner.Position;
        var (height, width) = (body.Figure.Height, body.skinBody.Bounds is var (low, high) ? high.X - low.X : 0);
        // Giants bend over him, right into the picture.
        if (body.HeadPoint is { } face && Vector3.Distance(face.Position, Owner.Position) < height * 0.4f)
            return true;
        // Broad ones near the camera hide him with their lower parts, too, and with what they carry even when they stand beside him.
        var nearer = Math.Clamp(2.4f - width, 0.1f, besidePlayer);
        for (var part = 0.35f; part < 1; part += 0.3f)
        {
            var centre = body.Owner.Position + Vector3.UnitY * (height * part);
            var along = Math.Clamp(Vector3.Dot(centre - Owner.Position, sight) / sight.LengthSquared(), 0, 1);
            if (
                (1 - along) * sight.Length() > nearer
                && Vector3.Distance(centre, Owner.Position + sight * along) < MathF.Max(height * 0.4f, width * 0.35f)
            )
                return true;
        }
        return false;
    }

    /// <summary>Fades the player where he fills the picture or stands before his locked enemy.</summary>
    private void FadePlayer(SceneObject player, float distance)
    {
        var closeness = IsActiveCamera && cameraMode == CameraMode.Melee ? CameraRoom.Closeness(distance) : 0;
        hidesLocked += ((HidesLocked(player.Position) ? 1 : 0) - hidesLocked) * FadeRate;
        closeness *= closeness;
        player
            .Get<BodyNode>()
            ?.Fade(
                MathF.Min(float.Lerp(1, SeenWhenClose, closeness), float.Lerp(1, SeenBeforeLocked, hidesLocked)),
                float.Lerp(1, WeaponWhenClose, closeness)
            );
    }

    private bool HidesLocked(Vector3 player)
    {
        const float Beside = 0.4f;
        if (!IsActiveCamera || cameraMode != CameraMode.Melee || Locked is not { } enemy)
            return false;
        var sight = enemy.Owner.Position + Vector3.UnitY * ChestHeight - Owner.Position;
        var chest = player + Vector3.UnitY * ChestHeight - Owner.Position;
        var along = Vector3.Dot(chest, sight) / sight.LengthSquared();
        return along < 1 && Vector3.Distance(chest, sight * along) < Beside;
    }

    /// <summary>Fades others that cover the player, and their weapons and shields, also where only those do.</summary>
    private void FadeCovering(List<DetectorHandler> others)
    {
        foreach (var other in others)
        {
            if (other is not { IsDestroyed: false, bodyNode: { } body })
                continue;
            var covers = !other.IsDead() && IsCoveredBy(body);
            body.skinBody.Opacity += ((covers ? SeenBeforePlayer : 1) - body.skinBody.Opacity) * FadeRate;
            foreach (var weapon in body.Weapons)
                if (weapon.Get<MeshRenderer>() is { } mesh)
                    mesh.Opacity += ((covers || HidesPlayer(mesh) ? SeenBeforePlayer : 1) - mesh.Opacity) * FadeRate;
        }
    }

    /// <summary>Whether a weapon or shield stands between the camera and the player.</summary>
    internal bool HidesPlayer(MeshRenderer mesh)
    {
        if (
            !IsActiveCamera
            || target is not { } player
            || mesh.Bounds is not var (low, high)
            || !Matrix4x4.Invert(mesh.Owner.WorldMatrix, out var toLocal)
        )
            return false;
        var box = new CutawayBox(toLocal, low, high);
        return box.Hides(Owner.Position, player.Position + Vector3.UnitY * ChestHeight)
            || box.Hides(Owner.Position, player.Position + Vector3.UnitY * HeadHeight);
    }
}

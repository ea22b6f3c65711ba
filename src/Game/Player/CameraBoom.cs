namespace GreyBastion.Game;

/// <summary>
/// The arm from the player's chest to the camera. It ducks under lintels and rises at walls before it gets shorter, and because it
/// always starts at the player, nothing solid comes between and the player stays in the picture.
/// </summary>
internal sealed class CameraBoom
{
    private const float Radius = 0.22f,
        WallGap = 0.65f,
        ClearanceRate = 0.25f;
    private const float MaxDuck = 14,
        MaxPitch = 88,
        PitchStep = 3.5f,
        PitchRate = 0.14f,
        PitchRecoveryRate = 0.04f;

    /// <summary>Below the first length the boom starts to rise; below the second it does so at once.</summary>
    private const float ComfortableLength = 2.8f,
        MinLength = 1.9f;

    /// <summary>How much flatter than the boom the view is when the boom is upright, so that the way ahead stays visible.</summary>
    private const float LookAhead = 11;

    /// <summary>After a pull-in the boom waits before it extends, so that it does not pump.</summary>
    private const float HoldTime = 0.45f,
        ExtendRate = 0.04f,
        RetractRate = 0.1f,
        PredictionTime = 0.35f;

    private float pitchOffset;
    private double extendsAt;
    private Vector3 chest,
        origin,
        offset,
        clearance;
    private float yaw,
        wantedLength;

    /// <summary>The distance from the player to the camera.</summary>
    public float Length { get; private set; }

    /// <summary>The camera's position.</summary>
    public Vector3 Position { get; private set; }

    /// <summary>The camera's downward pitch in degrees.</summary>
    public float ViewPitch { get; private set; }

    /// <summary>How far a sphere as large as the camera can move. Uses a ray when the sphere starts touching a wall.</summary>
    public static float FreeDistance(Vector3 from, Vector3 direction, float wanted)
    {
        var physics = World.Current.Physics;
        if (physics.SphereCast(from, Radius, direction, wanted, Layers.Walls) is not { } wall)
            return wanted;
        if (wall.Distance > 0.01f)
            return wall.Distance - 0.01f;
        return physics.Cast(from, direction, wanted + Radius, Layers.Walls) is { } ahead ? MathF.Max(0, ahead.Distance - Radius) : wanted;
    }

    /// <summary>Starts at a length, without easing.</summary>
    public void Reset(float length) => (Length, pitchOffset, clearance) = (length, 0, default);

    /// <summary>Places the boom for one tick.</summary>
    /// <param name="chest">Where it starts.</param>
    /// <param name="velocity">The player's velocity, for retracting ahead of corners.</param>
    /// <param name="shift">Added to the camera's position at full length, to frame the player off centre.</param>
    /// <param name="orbit">The wanted pitch and yaw in degrees, and the wanted length.</param>
    /// <param name="isAiming">Whether the pitch aims a gun and may only change to keep the player in view.</param>
    public void Update(Vector3 chest, Vector3 velocity, Vector3 shift, (float Pitch, float Yaw, float Length) orbit, bool isAiming)
    {
        this.chest = chest;
        clearance = Vector3.Lerp(clearance, AwayFromWalls(chest), ClearanceRate);
        (origin, offset, yaw, wantedLength) = (chest + clearance, shift, orbit.Yaw, orbit.Length);
        var best = BestPitch(orbit.Pitch, isAiming) - orbit.Pitch;
        pitchOffset +=
            (best - pitchOffset) * (MathF.Abs(best) > MathF.Abs(pitchOffset) || best * pitchOffset < 0 ? PitchRate : PitchRecoveryRate);
        var pitch = MathF.Min(MaxPitch, orbit.Pitch + pitchOffset);
        var free = FreeAt(pitch);
        while (free < MinLength && pitch < MaxPitch)
        {
            pitch = MathF.Min(MaxPitch, pitch + 1);
            (pitchOffset, free) = (pitch - orbit.Pitch, FreeAt(pitch));
        }
        Resize(free, Predict(pitch, velocity));
        Position = origin + Direction(pitch) * Length;
        var direction = Position - chest;
        var toPlayer = float.RadiansToDegrees(MathF.Atan2(direction.Y, -Vector3.Dot(direction, Angles.Direction(yaw))));
        ViewPitch = Math.Clamp(pitch - LookAhead * Math.Clamp(pitchOffset / 50, 0, 1), MathF.Min(toPlayer - LookAhead, MaxPitch), MaxPitch);
    }

    /// <summary>Moves the boom's foot off the walls that the player leans on, so that there is room to rise along them.</summary>
    private static Vector3 AwayFromWalls(Vector3 chest)
    {
        var away = Vector3.Zero;
        foreach (var direction in (ReadOnlySpan<Vector3>)[Vector3.UnitX, -Vector3.UnitX, Vector3.UnitZ, -Vector3.UnitZ])
            if (World.Current.Physics.Cast(chest, direction, WallGap, Layers.Walls) is { } wall)
                away -= direction * (WallGap - wall.Distance);
        return away;
    }

    /// <summary>The shift fades as the boom rises, or it would lean an upright boom into the wall.</summary>
    private Vector3 Direction(float pitch)
    {
        var back = -Vector3.Transform(Vector3.UnitZ, Angles.Rotation(pitch, yaw, 0));
        return Vector3.Normalize(offset * (1 - back.Y * back.Y) + back * wantedLength);
    }

    /// <summary>
    /// How long the boom can be. Its foot is off the walls, so it could look round a corner that the player stands behind.
    /// </summary>
    private float FreeAt(float pitch)
    {
        const float Step = 0.85f;
        var direction = Direction(pitch);
        var free = FreeDistance(origin, direction, wantedLength);
        while (free > MinLength / 2 && IsHidden(origin + direction * free))
            free *= Step;
        return free;
    }

    private bool IsHidden(Vector3 eye)
    {
        const float HalfBody = 0.2f,
            Waist = 0.42f;
        var (physics, sight, hips) = (World.Current.Physics, eye - chest, chest - Vector3.UnitY * Waist);
        return physics.SphereCast(chest, HalfBody, sight, sight.Length(), Layers.Walls) is { Distance: > 0.01f }
            || physics.Cast(hips, eye - hips, Vector3.Distance(eye, hips), Layers.Walls) != null;
    }

    private float Predict(float pitch, Vector3 velocity)
    {
        var step = velocity.Length() * PredictionTime;
        return step < 0.1f
            ? wantedLength
            : FreeDistance(origin + Vector3.Normalize(velocity) * FreeDistance(origin, velocity, step), Direction(pitch), wantedLength);
    }

    private float BestPitch(float pitch, bool isAiming)
    {
        var (best, longest) = (pitch, FreeAt(pitch));
        for (
            var lower = pitch - PitchStep;
            !isAiming && longest < wantedLength && lower >= MathF.Max(0, pitch - MaxDuck);
            lower -= PitchStep
        )
            Try(lower);
        var enough = isAiming ? MinLength : ComfortableLength;
        for (var higher = pitch + PitchStep; longest < enough && higher < MaxPitch + PitchStep; higher += PitchStep)
            Try(MathF.Min(higher, MaxPitch));
        return best;

        void Try(float other)
        {
            if (FreeAt(other) is var free && free > longest + 0.01f)
                (best, longest) = (other, free);
        }
    }

    private void Resize(float free, float predicted)
    {
        var goal = MathF.Min(free, MathF.Max(predicted, ComfortableLength));
        if (goal < wantedLength && goal < Length + 0.05f)
            extendsAt = Clock.Now + HoldTime;
        if (goal < Length)
            Length += (goal - Length) * RetractRate;
        else if (Clock.Now >= extendsAt || Length < ComfortableLength)
            Length += (goal - Length) * (Length < ComfortableLength ? RetractRate : ExtendRate);
        if (free < wantedLength)
            Length = MathF.Min(Length, free);
    }
}

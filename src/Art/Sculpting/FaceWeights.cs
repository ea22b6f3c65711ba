namespace GreyBastion.Art;

/// <summary>Hangs the skin around brows and mouth on the <see cref="FaceJoints"/>.</summary>
internal sealed class FaceWeights(Skeleton skeleton)
{
    // How much higher the outer corners of eyes are than the inner ones.
    private const float Slant = 0.11f;

    private readonly Vector3 head = skeleton.Rest.Length > Humanoid.Head ? skeleton.Rest[Humanoid.Head] : default,
        eye = skeleton.Eye;

    // The angle from the middle of the eye up to a little above the edge of its lid.
    private readonly float edge = skeleton.EyeOpening * 0.0086f + 0.045f;

    /// <summary>Gives a vertex of the head its share of the face joints.</summary>
    /// <param name="skin">Its weights so far.</param>
    /// <param name="place">Where it is.</param>
    /// <param name="layer">Its layer; brows don't move what is worn over them.</param>
    public Skinning Add(Skinning skin, Vector3 place, int layer)
    {
        if (eye == default || skin.A is not (Humanoid.Head or Humanoid.Jaw))
            return skin;
        // As parts of the distances to the eye, which grow with the head.
        var from = (place - head) / eye;
        from.X = MathF.Abs(from.X);
        if (from.Z < 0.6f)
            return skin;
        var mouth = Share(from, new(0.8f, 0.44f, 1.3f), new(0.8f, 0.44f, 1.3f), 0.2f);
        if (mouth > 0)
            return skin.Mix(FaceJoints.MouthCorners, mouth);
        return layer == 0 ? skin.Mix(FaceJoints.Brows, Share(from, new(0.4f, 1.2f, 1.56f), new(1.55f, 1.19f, 1.22f), 0.17f)) : skin;
    }

    /// <summary>The skinning of a point on an upper eyelid.</summary>
    public Skinning Lid(Vector3 place)
    {
        // The edge, which is lower towards the corners, goes all the way; the fold above it stays.
        var from = place - head - eye * new Vector3(MathF.Sign(place.X), 1, 1);
        var aside = from.X / from.Length();
        var open = MathF.Sqrt(MathF.Max(0, 1 - aside * aside * 1.15f));
        var above = MathF.Atan2(from.Y - MathF.CopySign(from.X, from.X * place.X) * Slant, from.Z) - edge * open;
        var share = Math.Clamp(1 - above / (0.2f * MathF.Max(open, 0.4f)), 0, 1);
        var shut = open * share * share * (3 - 2 * share) * (1 + Math.Clamp(above, -0.2f, 0) * 1.5f);
        return new(FaceJoints.Lids, Humanoid.Head, 0, 0, new(shut, 1 - shut, 0, 0));
    }

    // 1 near a line, 0 from a distance on.
    private static float Share(Vector3 from, Vector3 a, Vector3 b, float reach)
    {
        // x spans a third of what y does.
        var scale = new Vector3(0.325f, 1, 0.3f);
        (from, a, b) = (from * scale, a * scale, b * scale);
        var t = Math.Clamp(Vector3.Dot(from - a, b - a) / ((b - a).LengthSquared() + 1e-9f), 0, 1);
        var near = Math.Clamp(1.4f - 1.4f * Vector3.Distance(from, Vector3.Lerp(a, b, t)) / reach, 0, 1);
        return near * near * (3 - 2 * near);
    }
}

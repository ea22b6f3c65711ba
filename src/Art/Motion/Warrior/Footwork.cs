namespace GreyBastion.Art;

/// <summary>Foot placement for stepping into an attack.</summary>
internal static class Footwork
{
    /// <summary>The leading foot lands beyond the step while the other pushes off.</summary>
    public static (Foot Right, Foot Left) StepForward(in Stance from, float step, bool rightLeads)
    {
        var lead = new Foot(rightLeads ? 0.12f : -0.12f, step + 0.32f, rightLeads ? 4 : -4);
        return rightLeads
            ? (lead, from.LeftFoot with { Heel = 24, Z = Math.Clamp(from.LeftFoot.Z, step - 0.58f, step - 0.26f) })
            : (from.RightFoot with { Heel = 24, Z = Math.Clamp(from.RightFoot.Z, step - 0.58f, step - 0.26f) }, lead);
    }
}

namespace GreyBastion.Art;

/// <summary>Where feet go when somebody steps into a blow.</summary>
internal static class Feet
{
    /// <summary>One foot leads to beyond the step; the other stays where it pushes off.</summary>
    public static (Foot Right, Foot Left) Ahead(in Stance from, float step, bool rightLeads)
    {
        var lead = new Foot(rightLeads ? 0.12f : -0.12f, step + 0.32f, rightLeads ? 4 : -4);
        return rightLeads
            ? (lead, from.LeftFoot with { Heel = 24, Z = Math.Clamp(from.LeftFoot.Z, step - 0.58f, step - 0.26f) })
            : (from.RightFoot with { Heel = 24, Z = Math.Clamp(from.RightFoot.Z, step - 0.58f, step - 0.26f) }, lead);
    }
}

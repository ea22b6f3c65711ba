namespace GreyBastion.Fight;

/// <summary>A pool of blood on the floor, shown only while blood is turned on.</summary>
public sealed class BloodStain : Behaviour
{
    /// <summary>Follows a change of the setting.</summary>
    public static void RefreshAll()
    {
        foreach (var stain in World.Current.Roots.SelectMany(static root => root.AllBelow<BloodStain>()).ToArray())
            stain.Refresh();
    }

    /// <inheritdoc/>
    protected override void OnCreate() => Refresh();

    private void Refresh() => Owner.Get<MeshRenderer>()!.IsEnabled = !PSEffectManager.DisablesBlood;
}

namespace GreyBastion.Fight;

/// <summary>Switches its objects when something strikes them.</summary>
public sealed class SuperFunGenerator1 : SwitchedObjects
{
    private const float Volume = 0.6f;

    private bool isStruck;

    /// <inheritdoc/>
    protected override void OnTriggerEnter(Collider own, Collider other)
    {
        if (isStruck || !own.IsTrigger || other.Owner is not ({ Tag: "Weapon" } or { Name: "GunBullet" }))
            return;
        isStruck = true;
        Switch(true);
        SoundHandler.Play3DSound(Owner, $"Environment/Spark_{SoundHandler.RandomVariant(2)}", Volume);
    }
}

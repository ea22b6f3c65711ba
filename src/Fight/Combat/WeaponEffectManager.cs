namespace GreyBastion.Fight;

/// <summary>Dresses a weapon in the particles and the glow of an element.</summary>
public static class WeaponEffectManager
{
    /// <summary>Adds an element's effect to a weapon; returns null for anything but fire, ice and lightning.</summary>
    public static SceneObject? AddEffect(WeaponHandler weapon, ElementType element)
    {
        if (
            element is not (ElementType.Fire or ElementType.Ice or ElementType.Light)
            || Resources.Load<EffectData>($"Prefabs/Effects/Element_{element}") is not { Flash: { } light } data
        )
            return null;
        var (low, high) = weapon.Blade;
        var alongBlade = data with
        {
            Emitters =
            [
                .. data.Emitters.Select(emitter => emitter with { SpawnExtents = Vector3.Abs(high - low) / 2 + new Vector3(0.02f) }),
            ],
        };
        if (weapon.Get<MeshRenderer>() is { } mesh)
            (mesh.Rim, mesh.RimWidth) = (light.Colour with { A = 0.5f }, 0.3f);
        return weapon.Owner.Add(
            new SceneObject($"Element_{element}")
            {
                Layer = weapon.Owner.Layer,
                LocalPosition = (low + high) / 2,
                Components = [new ParticleEffect { Data = alongBlade }],
            }
        );
    }
}

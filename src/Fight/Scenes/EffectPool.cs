namespace GreyBastion.Fight;

/// <summary>All effects of one name. They are particles by name, or whole objects such as a bullet.</summary>
internal sealed class EffectPool(string name)
{
    private const string Folder = "Prefabs/Effects/";

    private static readonly string[] rewards = ["Levelup", "Gain_Sparks", "OpenLootEffect", "IdentifyFinish"];

    private readonly Template? template = Resources.Exists<Template>(Folder + name) ? Resources.Load<Template>(Folder + name) : null;
    private readonly EffectData? data = Resources.Exists<Template>(Folder + name) ? null : Resources.Load<EffectData>(Folder + name);
    private readonly List<PooledEffect> effects = [];

    public IReadOnlyList<PooledEffect> Effects => effects;

    /// <summary>A free effect or a new one; null when the limit is reached or the name is unknown.</summary>
    public PooledEffect? Take(Vector3 position, int limit)
    {
        PooledEffect? found = null;
        var playing = 0;
        for (var i = effects.Count - 1; i >= 0; i--)
            if (effects[i].IsDestroyed)
                effects.RemoveAt(i);
            else if (effects[i].Owner.IsActive)
                playing++;
            else
                found = effects[i];
        if (found == null)
        {
            if (playing >= limit || Make() is not { } made)
                return null;
            effects.Add(found = made);
        }
        found.Reset(position);
        return found;
    }

    public void Clear()
    {
        foreach (var effect in effects)
            if (!effect.IsDestroyed)
                effect.Owner.Destroy();
        effects.Clear();
    }

    private PooledEffect? Make()
    {
        var instance = template?.Invoke() ?? (data == null ? null : new SceneObject { Components = [new ParticleEffect { Data = data }] });
        if (instance == null)
            return null;
        instance.Name = name;
        instance.IsActive = false;
        if (rewards.Contains(name))
            instance.SetLayerBelow(Layers.Gameplay);
        var effect = instance.Attach(new PooledEffect());
        World.Current.Add(instance);
        return effect;
    }
}

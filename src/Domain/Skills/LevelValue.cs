namespace GreyBastion.Domain;

/// <summary>A value that changes by the same step with every level.</summary>
public readonly record struct LevelValue(float First, float Step = 0)
{
    public float At(int level) => First + Step * (level - 1);
}

namespace GreyBastion.Art;

/// <summary>The pictures of the combat skills that use a prop: renders of that prop.</summary>
public static class SkillPictures
{
    private const int Side = 256;

    /// <summary>The picture of a skill by its name; null when it uses no prop.</summary>
    public static Picture? Of(string skill) =>
        skill switch
        {
            "Skill_TankTurrent" => Render(
                Angles.Rotation(0, 125, 0),
                static () => [Part(TurretMeshes.Stand), Part(TurretMeshes.Head, 1.05f), Part(TurretMeshes.Lights, 1.05f)]
            ),
            "Skill_SuperShotGun" => Render(Angles.Rotation(-32, 100, 0), static () => [Part(HandProps.ShotGun)]),
            "Skill_LaserBeam" => Render(Angles.Rotation(-28, 130, 0), static () => [Part(HandProps.Launcher)]),
            "Skill_OilTank" => Render(Angles.Rotation(-14, 0, -12), static () => [Part(Hazards.Barrel.Plain!)]),
            _ when ThrownMeshes.Has(skill) => Render(Angles.Rotation(-10, 0, -18), () => [Part(ThrownMeshes.Of(skill))]),
            _ => null,
        };

    private static Picture Render(Quaternion rotation, Func<SceneObject[]> parts) =>
        new(Side, Side, new Portrait(() => new SceneObject { Children = [new SceneObject { LocalRotation = rotation, Children = parts() }] }));

    private static SceneObject Part(MeshData mesh, float height = 0) =>
        new() { LocalPosition = new(0, height, 0), Components = [new MeshRenderer { Mesh = mesh }] };
}

using System.Reflection;

namespace GreyBastion.Tests;

/// <summary>A game that runs for days goes on as on its first.</summary>
public sealed class DaysOfPlayTests
{
    [Theory]
    [InlineData(2)]
    [InlineData(5)]
    [InlineData(30)]
    public void A_weapon_burns_and_its_owner_blinks_after_days_in_one_place(int days)
    {
        using var arena = new PlayerArena();
        Set(arena.World.Stage, "IsDrawn", true);
        arena.Run(1);
        var fire = new ParticleEffect { Data = new EffectData(new Emitter(ParticleShape.Flame) { Rate = 100 }) { Length = 0 } };
        arena.World.Add(new SceneObject("Fire") { Components = [fire] });
        Set(fire, "Time", days * 86_400);
        var person = arena.Player.animatorHandler!;
        Set(Get(person, "face")!, "time", days * 86_400);

        for (var blink = 0; blink < 3; blink++)
        {
            Assert.True(arena.RunUntil(() => Lids() < -0.5f, 8));
            Assert.True(arena.RunUntil(() => Lids() > -0.3f, 1));
        }

        float Lids() =>
            Vector3.TransformNormal(Vector3.UnitZ, person.Joints[FaceJoints.Lids]).Y
            - Vector3.TransformNormal(Vector3.UnitZ, person.Joints[Humanoid.Head]).Y;
    }

    private static void Set(object of, string name, object value)
    {
        var field = Field(of, name);
        field.SetValue(of, Convert.ChangeType(value, field.FieldType));
    }

    private static object? Get(object of, string name) => Field(of, name).GetValue(of);

    private static FieldInfo Field(object of, string name) =>
        of.GetType()
            .GetFields(BindingFlags.Instance | BindingFlags.NonPublic)
            .First(field => field.Name == name || field.Name == $"<{name}>k__BackingField");
}

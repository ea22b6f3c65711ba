using System.Collections.Concurrent;

namespace GreyBastion.Art;

/// <summary>Makes bodies, and keeps them: those who look alike share one. Safe on any thread.</summary>
public static class Figures
{
    private static readonly ConcurrentDictionary<BodyRecipe, Lazy<Figure>> people = new();

    /// <summary>The body of a recipe.</summary>
    public static Figure Of(BodyRecipe recipe) => people.GetOrAdd(recipe, static recipe => new(() => Make(recipe))).Value;

    /// <summary>The body of an enemy template; ids that have no row of their own look like their family.</summary>
    public static Figure Enemy(int template) => Of(new() { Female = template % 2 == 1, Hair = 101 + template % 6 });

    private static Figure Make(BodyRecipe recipe)
    {
        var skeleton = Humanoid.Standard;
        var forge = new Forge();
        for (var joint = 0; joint < Humanoid.Count; joint++)
        {
            forge.Surface = new(joint is Humanoid.Head or Humanoid.Jaw or Humanoid.RightHand or Humanoid.LeftHand ? recipe.Skin : joint >= Humanoid.RightUpLeg ? Colour.Hex(0x2F3644) : Colour.Hex(0x512A2C));
            forge.Joint = joint;
            var from = skeleton.Rest[joint];
            foreach (var (child, place) in skeleton.Joints.Select((j, i) => (j, i)).Where(pair => pair.j.Parent == joint))
                forge.Bar(from, skeleton.Rest[place], 0.05f, 0.04f);
            if (joint == Humanoid.Head)
                forge.Bar(from + new Vector3(0, 0.07f, 0.01f), from + new Vector3(0, 0.11f, 0), 0.08f, 0.09f);
        }
        return new(forge.Build(skinned: true), skeleton, AttachNodes.Of(skeleton));
    }
}

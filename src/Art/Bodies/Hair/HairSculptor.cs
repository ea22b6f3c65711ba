namespace GreyBastion.Art;

/// <summary>Sculpts a hair style: close hair on the scalp, and some dozen locks that are combed over it.</summary>
internal sealed partial class HairSculptor
{
    private readonly Sculpture sculpture;
    private readonly BodyRecipe recipe;
    private readonly HeadFrame head;
    private readonly Scalp scalp;
    private readonly LockBuilder locks;
    private readonly Surface hair;
    private readonly Random random;
    private readonly HairCover cover;
    private readonly HairShade? shade;

    // Whether nothing presses single locks down, or mats them.
    private readonly bool isFree;

    public HairSculptor(Sculpture sculpture, Skeleton skeleton, BodyRecipe recipe)
    {
        (this.sculpture, this.recipe, head) = (sculpture, recipe, new(skeleton, recipe));
        hair = new(recipe.HairColour * (recipe.Decay == null ? 0.9f : 0.6f), recipe.Decay == null ? 0.62f : 0.97f, 0, 0, Grain.Hair);
        random = new(recipe.Hair * 7 + (recipe.Female ? 1 : 0));
        scalp = new(sculpture, skeleton, recipe);
        cover = Headgear.CoverOf(recipe.Helmet);
        isFree = cover is (HairCover.None or HairCover.Band) && recipe.Decay == null;
        shade = isFree && sculpture.IsCloseUp ? new(scalp) : null;
        locks = new(sculpture, scalp, hair, cover) { IsMatted = recipe.Decay != null, Shade = shade };
    }

    public void Sculpt()
    {
        var isShaved = head.Face.Beard is Beard.None or Beard.Stubble;
        if (!recipe.Female && recipe.Decay == null && (!isShaved || sculpture.IsCloseUp) && !Headgear.HidesJaw(recipe.Helmet))
        {
            var beard = hair with { Albedo = recipe.Beard ?? recipe.HairColour.Mix(recipe.Skin, 0.19f), Roughness = 1 };
            new BeardSculptor(sculpture, head, new(sculpture, scalp, beard, HairCover.None) { Joint = Humanoid.Jaw }, beard).Sculpt(
                head.Face.Beard,
                hasSideburns: recipe.Hair is not (0 or 103)
            );
        }
        if (recipe.Hair == 0)
            return;
        var style = Math.Clamp(recipe.Hair - 101, 0, 5);
        Shade(
            style == (recipe.Female ? 4 : 2) ? 0.14f
            : !recipe.Female && style < 2 ? 0.4f
            : 0.7f
        );
        if (cover == HairCover.All)
            return;
        if (recipe.Female)
            Women(style);
        else
            Men(style);
        shade?.Add(sculpture, recipe.Skin);
    }

    private void Men(int style)
    {
        switch (style)
        {
            case 0:
                SweptUp();
                break;
            case 1:
                Cropped();
                break;
            case 2:
                Crest();
                break;
            case 3:
                CombedBack();
                break;
            case 4:
                SideParted();
                break;
            default:
                TiedUp(Below(180, 30), 0.7f);
                Knot(Below(180, 30), 0.029f);
                break;
        }
    }

    private void Women(int style)
    {
        switch (style)
        {
            case 0:
                Bob();
                break;
            case 1:
                TiedUp(Below(180, 36), 1);
                Tail(Below(180, 36));
                Knot(Below(180, 36), 0.018f);
                FrameFace();
                break;
            case 2:
                Long();
                break;
            case 3:
                Curls();
                break;
            case 4:
                OneSided();
                break;
            default:
                foreach (var side in (ReadOnlySpan<int>)[1, -1])
                {
                    TiedUp(Below(122 * side, 50), 1, side);
                    Knot(Below(122 * side, 50), 0.031f);
                }
                FrameFace();
                break;
        }
    }

    private static Vector3 D(float around, float up) => Scalp.Direction(around, up);

    // Where hair is tied up: under a hat it is tied low at the back.
    private Vector3 Below(float around, float up) =>
        cover == HairCover.Crown ? D(around + (180 - MathF.Abs(around)) * MathF.Sign(around) * 0.5f, -38) : D(around, up);

    private float Jitter(float by) => ((float)random.NextDouble() * 2 - 1) * by;

    private float Tone(float by = 0.1f) => 1 + Jitter(by);

    // How thick close hair is below what covers it.
    private float Pressed(float thickness) =>
        cover switch
        {
            HairCover.None => thickness,
            HairCover.Crown => 0.001f,
            _ => MathF.Min(thickness, 0.0025f),
        };

    // With a parting, the skin shows along the line between two directions.
    private void Close(float thickness = 0.0025f, (Vector3 From, Vector3 To)? parting = null)
    {
        thickness = Pressed(thickness);
        locks.Below = thickness + 0.003f;
        var across = parting is var (from, to) ? Vector3.Normalize(Vector3.Cross(from, to)) : default;
        CloseHair.Add(
            sculpture,
            scalp,
            hair,
            recipe.Skin,
            thickness,
            n =>
                recipe.Decay != null ? 0.65f + Jitter(0.25f)
                : parting == null ? 1
                : Math.Clamp(MathF.Abs(Vector3.Dot(n, across)) * 26 + MathF.Max(0, -n.Z - 0.3f) * 5, 0.62f, 1),
            isBelowHat: cover == HairCover.Crown
        );
    }

    // A direction on the top of the head, in degrees from the crown to the right and forward.
    private static Vector3 Top(float right, float forward) =>
        D(MathF.Atan2(right, forward) * 180 / MathF.PI, 90 - MathF.Sqrt(right * right + forward * forward));

    // Combs locks over the head side by side, and lays some on top, each on its own way.
    // Both are given by a place from 0 at the first to 1 at the last.
    private void Comb(int count, int over, Func<float, Lock> each, bool isRing = false, float from = 0, float to = 1, float arch = 0.3f, float wide = 0.0135f)
    {
        locks.AddCombed(count, i => each(i / (isRing ? count : count - 1f)) with { Arch = arch }, isRing);
        for (var i = 0; i < over && isFree; i++)
        {
            var @lock = each(float.Lerp(from, to, (i + 0.5f + Jitter(0.3f)) / over));
            locks.Add(
                @lock with
                {
                    Wide = wide * (1 + Jitter(0.3f)),
                    // Its sides lie on the others.
                    Lift = @lock.Lift + (@lock.Fall > 0 ? 0.0006f : 0.0012f + wide * 0.1f),
                    Fall = @lock.Fall * (1 + Jitter(0.1f)),
                    Taper = 1,
                    Root = 0.92f,
                    Thin = 0.25f,
                    Tone = Tone(0.07f),
                    IsOver = true,
                }
            );
        }
    }

    // Tints the scalp with the hair colour, fading towards the face.
    private void Shade(float dense)
    {
        var colour = recipe.Skin.Mix(recipe.HairColour * 0.6f, dense);
        void Tint(Vector3 from, Vector3 to, float radius, float hard) => sculpture.Tint(colour, from, to, radius * scalp.Size, 1, 1, hard, 0, Grain.Skin);
        Tint(scalp.At(0, 0.165f, -0.06f), scalp.At(0, 0.172f, -0.012f), 0.08f, 4);
        Tint(scalp.At(-0.046f, 0.135f, -0.036f), scalp.At(0.046f, 0.135f, -0.036f), 0.056f, 4);
        Tint(scalp.At(-0.02f, 0.09f, -0.07f), scalp.At(0.02f, 0.09f, -0.07f), 0.045f, 3);
        // Men's is cut short at the nape, and fades into the neck.
        if (!recipe.Female)
            Tint(scalp.On(D(-158, -60)), scalp.On(D(158, -60)), 0.024f, 1.2f);
    }
}

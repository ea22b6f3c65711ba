/*
 * Describes one human boss who fights with a pistol in each hand. Body sets the figure and its
 * clothes, Dress hangs the poncho over them, and AddParts fixes the hat and tongue to the head.
 * Style poses both arms for the paired guns. Pistol builds a single gun in weapon axes, and its
 * mesh must agree with the tip given in Weapon.
 */
using static GreyBastion.Art.BossStrikes;

namespace GreyBastion.Art;

/// <summary>Black Tongue: a gaunt gunslinger in a very wide hat and a torn poncho, with a hanging tongue and two long pistols.</summary>
internal sealed class BlackTongueDesign() : BossDesign(2401101)
{
    public override BodyRecipe Body =>
        new()
        {
            Size = 1.32f,
            Shape = ShapeValues.Build(-0.2f, -1),
            Chest = 14033,
            Legs = 19033,
            Hair = 104,
            Head = 203,
            Skin = Colour.Hex(0x8A8478),
            Decay = new(Elemental.Fire.Light(), 9, 1),
        };

    /// <summary>
    /// Pair puts a copy without an off hand into the left hand, so building the model stops after
    /// the second gun. Being a gun with its tip further along z than y, it is held by the barrel
    /// line and launches shots from the tip, scaled by the boss's size.
    /// </summary>
    public override BossWeapon Weapon => new BossWeapon(WeaponModelKind.Gun, Pistol, new(0, 0.07f, 0.52f)).Pair;

    /// <summary>
    /// Both hands carry a gun, so the left hand and blade repeat the right with the sideways
    /// position and first blade angle negated. Change them in pairs to keep the stance even.
    /// </summary>
    public override BossStyle Style =>
        new(
            BossStyle.Upright with
            {
                HipOffset = new(0, -0.1f, 0.04f),
                Chest = new(0, -4),
                Head = new(0, 14),
                RightFoot = new(0.26f, 0, 28),
                LeftFoot = new(-0.26f, 0, -28),
                RightHand = Hand.At(0.42f, -0.36f, 0.08f, 35),
                RightBlade = new(15, -40),
                LeftHand = Hand.At(-0.42f, -0.36f, 0.08f, 35),
                LeftBlade = new(-15, -40),
            },
            BossStyle.Upright with
            {
                Chest = new(0, -14),
                RightHand = Hand.At(0.4f, 0.3f, 0.1f, 20),
                RightBlade = new(30, 70),
                LeftHand = Hand.At(-0.4f, 0.3f, 0.1f, 20),
                LeftBlade = new(-30, 70),
            }
        )
        {
            Combo = [Haymaker, Left(Haymaker), Boot],
            Heavy = Boot,
            Charge = Jab,
            Shots = [BossShotPose.Fire, BossShotPose.Fire, BossShotPose.Throw],
            Entrance = BossEntrance.March,
            Death = BossDeath.Spin,
            StrikeTime = 0.8f,
            Rhythm = new(Combo: 0.7f) { Pauses = [BossRhythm.AtOnce, BossRhythm.Late] },
            Aim = BossStyle.Crouched with
            {
                Hips = new(0, 4),
                Chest = new(0, 4),
                RightHand = Hand.At(0.24f, -0.04f, 0.56f, 10),
                RightBlade = new(-2, -4),
                LeftHand = Hand.At(-0.24f, -0.04f, 0.56f, 10),
                LeftBlade = new(2, -4),
            },
        };

    /// <summary>
    /// The cloth is centred on the back and reaches 178 degrees to each side, which leaves a slit
    /// of 4 degrees in front. The large ragged value tears the hem.
    /// </summary>
    public override void Dress(ClothingBuilder clothes) =>
        clothes.Fit.HangingCloth(
            Fabric.Cloth(0x7A3420),
            clothes.Rest(Humanoid.Neck).Y + 0.04f,
            clothes.Waist - 0.3f,
            (180, 178),
            0.12f,
            0.02f,
            0.28f,
            (27, 7),
            0.22f
        );

    public override void AddParts(PartBuilder parts)
    {
        var felt = Fabric.Leather(0x221A18, 0.8f);
        // The outline runs from the underside of the brim, out to a rim that droops by 0.04, then
        // back in and up the crown. Ring 5 lies where crown meets brim and makes a glowing
        // hatband.
        parts
            .On(Humanoid.Head)
            .Lathe(
                felt,
                new(0, 0.16f, 0),
                Vector3.UnitY,
                [(0, 0), (0, 0.2f), (-0.04f, 0.42f), (-0.025f, 0.42f), (0.02f, 0.2f), (0.025f, 0.108f), (0.06f, 0.104f), (0.22f, 0.09f), (0.22f, 0)],
                18,
                ring => ring == 5 ? Fire : felt
            );
        // Still attached to the head, as the joint chosen above stays current. The tongue starts
        // inside the mouth, bends forward and hangs down, swaying from side to side so that it
        // does not look like a rod.
        parts.Pipe(
            Fabric.Leather(0x140C14, 0.2f),
            0.02f,
            new(0, 0.028f, 0.07f),
            new(0, 0.01f, 0.14f),
            new(0.02f, -0.1f, 0.19f),
            new(-0.015f, -0.22f, 0.2f),
            new(0.02f, -0.34f, 0.23f)
        );
    }

    private static void Pistol(PartBuilder parts)
    {
        parts.Box(White, new(0, -0.01f, -0.01f), new(0.032f, 0.12f, 0.045f)).Box(Iron, new(0, 0.062f, 0.05f), new(0.04f, 0.06f, 0.2f));
        // The barrel starts at z 0.14 and flares out 0.38 further on, at 0.52, which is the tip
        // that shots leave from. The outline then turns back to 0.34, giving a hollow mouth whose
        // inside glows from ring 3.
        parts.Lathe(
            Iron,
            new(0, 0.07f, 0.14f),
            Vector3.UnitZ,
            [(0, 0), (0, 0.022f), (0.28f, 0.022f), (0.38f, 0.055f), (0.34f, 0.02f), (0.34f, 0)],
            10,
            ring => ring >= 3 ? Fire : Iron
        );
    }
}

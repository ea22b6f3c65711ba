/*
 * Maps a template id to the data that describes a robot's appearance, with two sources for it: the
 * design of a boss, and a fixed table for the rest. A lookup asks for a boss design under the id
 * as given, and only when there is none does it search the table, under the normalised id. The
 * table's entries are shared between calls, so anything specific to one template is put on a copy
 * made with a record's "with". Null means that no robot look was found.
 */
namespace GreyBastion.Art;

/// <summary>The look of every robot, by template id.</summary>
internal static class RobotLooks
{
    /// <summary>
    /// Packed as 0xRRGGBB without alpha: Blue is red 0x3C, green 0xB4, blue 0xFF. The table passes
    /// these as the fourth argument, Light, while hull and accent colours are written out in place.
    /// </summary>
    private const int Blue = 0x3CB4FF,
        Red = 0xFF3020,
        Amber = 0xFFA020,
        Ice = 0x7AD0FF,
        Violet = 0x9A5CFF,
        Green = 0x60E080;

    /// <summary>
    /// Keys must be ids that NormalId leaves unchanged, or the lookup won't reach them. The last
    /// two arguments are the right tool, then the left: 20003 has the beam on the right and the
    /// cannon on the left. Whatever an entry omits keeps the record's default, so 20005 has
    /// Shoulders 1.55, Arms 1.12 and Wear 0.3. A repeated key would silently replace the earlier
    /// entry, because index initialisers assign rather than add.
    /// </summary>
    private static readonly Dictionary<int, RobotLook> all = new()
    {
        [20001] = new(1.3f, 0xA85A28, 0x4A4E54, Amber, RobotChassis.Loader, RobotHead.Cab, RobotTool.Claw, RobotTool.Claw)
        {
            Wear = 0.9f,
            Extras = RobotExtras.Stripes,
        },
        [20002] = new(1.3f, 0xD8A41E, 0x2E3238, Amber, RobotChassis.Loader, RobotHead.Cab, RobotTool.Claw, RobotTool.Claw)
        {
            Wear = 0.2f,
            Extras = RobotExtras.Stripes | RobotExtras.Lamps,
        },
        [20003] = new(1.5f, 0x4C5440, 0x343A30, Red, RobotChassis.Bunker, RobotHead.Slit, RobotTool.Beam, RobotTool.Cannon)
        {
            Bulk = 1.3f,
            Shoulders = 1.75f,
            Legs = 0.74f,
            Extras = RobotExtras.Skirt,
        },
        [20004] = new(1.12f, 0xC8CED6, 0x2C4C7C, Blue, RobotChassis.Core, RobotHead.Eye, RobotTool.Bolter, RobotTool.Bolter)
        {
            Bulk = 0.8f,
            Shoulders = 1.35f,
            Wear = 0.1f,
            Legs = 1,
        },
        [20005] = new(1.38f, 0x6A4A7A, 0x2E2A36, Violet, RobotChassis.Bunker, RobotHead.Dome, RobotTool.Launcher, RobotTool.Launcher)
        {
            Bulk = 1.15f,
            Legs = 0.76f,
        },
        [20006] = new(1.16f, 0x5A6066, 0xB85A20, Amber, RobotChassis.Barrel, RobotHead.Slit, RobotTool.Torch, RobotTool.Torch)
        {
            Wear = 0.7f,
            Shoulders = 1.4f,
            Arms = 1.25f,
        },
        [20007] = new(1.72f, 0x7A2A20, 0x3A3C40, Red, RobotChassis.Loader, RobotHead.Twin, RobotTool.Hammer, RobotTool.Hammer)
        {
            Bulk = 1.35f,
            Shoulders = 1.8f,
            Arms = 1.25f,
            Legs = 0.78f,
            Wear = 0.6f,
            Extras = RobotExtras.Chimneys | RobotExtras.Stripes,
        },
        [20008] = new(1.22f, 0xD8DCE0, 0x9A2A24, Red, RobotChassis.Core, RobotHead.Slit, RobotTool.Cannon, RobotTool.Bolter)
        {
            Wear = 0.05f,
            Shoulders = 1.5f,
            Legs = 0.98f,
            Extras = RobotExtras.Lamps,
        },
        [20009] = new(1.78f, 0x30343C, 0x6A2420, Red, RobotChassis.Bunker, RobotHead.Slit, RobotTool.Cannon, RobotTool.Cannon)
        {
            Bulk = 1.45f,
            Shoulders = 1.95f,
            Legs = 0.76f,
            Extras = RobotExtras.Pods | RobotExtras.Skirt | RobotExtras.Chimneys,
        },
        [20011] = new(1.34f, 0x1E2228, 0x4A7A3A, Green, RobotChassis.Core, RobotHead.Eye, RobotTool.Cannon, RobotTool.Launcher)
        {
            Shoulders = 1.5f,
            Legs = 1.06f,
            Bulk = 0.9f,
            Extras = RobotExtras.Wings,
        },
        [20012] = new(0.92f, 0xB4B09C, 0x3A5A6A, Ice, RobotChassis.Barrel, RobotHead.Twin, RobotTool.Beam, RobotTool.Beam)
        {
            Shoulders = 1.3f,
            Extras = RobotExtras.Lamps,
        },
        [20013] = new(0.62f, 0x7AA0A8, 0xD0CCC0, Blue, RobotChassis.Barrel, RobotHead.Eye, RobotTool.Bolter, RobotTool.Brush) { Shoulders = 1.3f, Legs = 0.7f },
        [20014] = new(0.62f, 0xA8A070, 0x6A6A70, Amber, RobotChassis.Barrel, RobotHead.Twin, RobotTool.Brush, RobotTool.Brush)
        {
            Shoulders = 1.3f,
            Legs = 0.7f,
            Wear = 0.7f,
        },

        [2401801] = new(1.95f, 0x16181E, 0xB08A3A, Red, RobotChassis.Core, RobotHead.Slit, RobotTool.Fist, RobotTool.Fist)
        {
            Bulk = 0.86f,
            Shoulders = 1.35f,
            Arms = 1.55f,
            Legs = 1.2f,
            Wear = 0.05f,
            Extras = RobotExtras.Spikes,
        },
        [2401902] = new(1.45f, 0x8A7A5C, 0x4A4A48, Amber, RobotChassis.Loader, RobotHead.Eye, RobotTool.Claw, RobotTool.Fist)
        {
            Bulk = 1.15f,
            Wear = 1,
            Extras = RobotExtras.Stripes,
        },
    };

    /// <summary>The look of a template; null if it is not a robot.</summary>
    public static RobotLook? Of(int template)
    {
        // A boss design without a robot gives null at once and does not fall back to the table,
        // even if the table has its normalised id.
        var normal = BossDesigns.NormalId(template);
        var look = BossDesigns.Of(template) is { } boss
            ? boss.Robot is { } robot
                ? robot with
                {
                    Boss = boss,
                }
                : null
            : all.GetValueOrDefault(normal);
        // An id that normalisation changes marks the look as corrupted, whether it came from a
        // boss or the table. The copy keeps that mark off the shared entry, which the normal id
        // still returns as it is.
        return look != null && normal != template ? look with { IsCorrupted = true } : look;
    }
}

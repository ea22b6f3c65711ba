/*
 * Holds a fixed table that maps a template number to the plain description of one machine: its
 * size, three colours, trunk, head, two tools and proportions. The table is filled once, when the
 * class is first used, and is only read afterwards through a single lookup. That lookup hands out
 * the stored record itself, so callers asking for the same template share one instance. A number
 * without an entry, such as 20010, gives null instead of an exception, and the caller has to treat
 * that as "not a machine".
 */
namespace GreyBastion.Art;

/// <summary>The machines of the tower, by template.</summary>
internal static class MachineLooks
{
    /// <summary>
    /// Packed as 0xRRGGBB, like the hull and accent colours beside them: Red has its largest byte
    /// first, Blue its largest last. Each entry passes one of these as its fourth argument, the
    /// Light. The constant Ice is only a colour and is separate from the flag Extra.Ice; template
    /// 2400801 uses both.
    /// </summary>
    private const int Blue = 0x3CB4FF, Red = 0xFF3020, Amber = 0xFFA020, Fire = 0xFF6A14, Ice = 0x7AD0FF, Violet = 0x9A5CFF, Green = 0x60E080;

    /// <summary>
    /// The arguments run size, hull, accent, light, chassis, head, right tool, left tool, so 20003
    /// has its beam on the right and its cannon on the left. Swapping two colours or the two tools
    /// still compiles. What the braces leave out keeps the record's defaults: 20001 sets only Wear
    /// and Extras, and so has Shoulders 1.55, Arms 1.12, Legs 0.86 and Bulk 1. Extras are flags and
    /// are joined with |. The index form lets a repeated number silently replace the earlier entry,
    /// so check that a new number is free.
    /// </summary>
    private static readonly Dictionary<int, MachineLook> all = new()
    {
        [20001] = new(1.3f, 0xA85A28, 0x4A4E54, Amber, Chassis.Loader, Visage.Cab, Tool.Claw, Tool.Claw) { Wear = 0.9f, Extras = Extra.Stripes },
        [20002] = new(1.3f, 0xD8A41E, 0x2E3238, Amber, Chassis.Loader, Visage.Cab, Tool.Claw, Tool.Claw) { Wear = 0.2f, Extras = Extra.Stripes | Extra.Lamps },
        [20003] = new(1.5f, 0x4C5440, 0x343A30, Red, Chassis.Bunker, Visage.Slit, Tool.Beam, Tool.Cannon) { Bulk = 1.3f, Shoulders = 1.75f, Legs = 0.74f, Extras = Extra.Skirt },
        [20004] = new(1.12f, 0xC8CED6, 0x2C4C7C, Blue, Chassis.Core, Visage.Eye, Tool.Bolter, Tool.Bolter) { Bulk = 0.8f, Shoulders = 1.35f, Wear = 0.1f, Legs = 1 },
        [20005] = new(1.38f, 0x6A4A7A, 0x2E2A36, Violet, Chassis.Bunker, Visage.Dome, Tool.Launcher, Tool.Launcher) { Bulk = 1.15f, Legs = 0.76f },
        [20006] = new(1.16f, 0x5A6066, 0xB85A20, Amber, Chassis.Barrel, Visage.Slit, Tool.Torch, Tool.Torch) { Wear = 0.7f, Shoulders = 1.4f, Arms = 1.25f },
        [20007] = new(1.72f, 0x7A2A20, 0x3A3C40, Red, Chassis.Loader, Visage.Twin, Tool.Hammer, Tool.Hammer) { Bulk = 1.35f, Shoulders = 1.8f, Arms = 1.25f, Legs = 0.78f, Wear = 0.6f, Extras = Extra.Chimneys | Extra.Stripes },
        [20008] = new(1.22f, 0xD8DCE0, 0x9A2A24, Red, Chassis.Core, Visage.Slit, Tool.Cannon, Tool.Bolter) { Wear = 0.05f, Shoulders = 1.5f, Legs = 0.98f, Extras = Extra.Lamps },
        [20009] = new(1.78f, 0x30343C, 0x6A2420, Red, Chassis.Bunker, Visage.Slit, Tool.Cannon, Tool.Cannon) { Bulk = 1.45f, Shoulders = 1.95f, Legs = 0.76f, Extras = Extra.Pods | Extra.Skirt | Extra.Chimneys },
        [20011] = new(1.34f, 0x1E2228, 0x4A7A3A, Green, Chassis.Core, Visage.Eye, Tool.Cannon, Tool.Launcher) { Shoulders = 1.5f, Legs = 1.06f, Bulk = 0.9f, Extras = Extra.Wings },
        [20012] = new(0.92f, 0xB4B09C, 0x3A5A6A, Ice, Chassis.Barrel, Visage.Twin, Tool.Beam, Tool.Beam) { Shoulders = 1.3f, Extras = Extra.Lamps },
        [20013] = new(0.62f, 0x7AA0A8, 0xD0CCC0, Blue, Chassis.Barrel, Visage.Eye, Tool.Bolter, Tool.Brush) { Shoulders = 1.3f, Legs = 0.7f },
        [20014] = new(0.62f, 0xA8A070, 0x6A6A70, Amber, Chassis.Barrel, Visage.Twin, Tool.Brush, Tool.Brush) { Shoulders = 1.3f, Legs = 0.7f, Wear = 0.7f },

        [2400101] = new(1.62f, 0xC8701C, 0x3A3E46, Amber, Chassis.Loader, Visage.Cab, Tool.Claw, Tool.Hammer) { Bulk = 1.3f, Shoulders = 1.8f, Legs = 0.78f, Wear = 0.5f, Extras = Extra.Crown | Extra.Stripes | Extra.Lamps | Extra.Coils },
        [2400201] = new(1.66f, 0x3A302C, 0x7A3A1C, Fire, Chassis.Barrel, Visage.Slit, Tool.Claw, Tool.Torch) { Bulk = 1.3f, Shoulders = 1.75f, Legs = 0.76f, Wear = 0.7f, Extras = Extra.Crown | Extra.Chimneys },
        [2400401] = new(1.85f, 0x4A5A70, 0xB8A468, Blue, Chassis.Tower, Visage.Lamp, Tool.Bolter, Tool.Bolter) { Bulk = 1.1f, Shoulders = 1.5f, Legs = 1, Wear = 0.25f, Extras = Extra.Coils },
        [2400801] = new(1.76f, 0xA8C0D0, 0x3A5A78, Ice, Chassis.Bunker, Visage.Slit, Tool.Fist, Tool.Beam) { Bulk = 1.35f, Shoulders = 1.85f, Legs = 0.82f, Wear = 0.1f, Extras = Extra.Ice | Extra.Crown },
        [2401301] = new(1.82f, 0x241E1E, 0x8A2414, Fire, Chassis.Barrel, Visage.Slit, Tool.Drill, Tool.Shears) { Bulk = 1.45f, Shoulders = 1.9f, Legs = 0.78f, Extras = Extra.Chimneys | Extra.Pods | Extra.Spikes },
        [2401701] = new(1.7f, 0x5A5C78, 0xC8C0A0, Violet, Chassis.Core, Visage.Dome, Tool.Fist, Tool.Fist) { Bulk = 1.4f, Shoulders = 1.9f, Arms = 1.3f, Legs = 0.86f, Wear = 0.15f, Extras = Extra.Pods | Extra.Coils },
        [2401801] = new(1.95f, 0x16181E, 0xB08A3A, Red, Chassis.Core, Visage.Slit, Tool.Fist, Tool.Fist) { Bulk = 0.86f, Shoulders = 1.35f, Arms = 1.55f, Legs = 1.2f, Wear = 0.05f, Extras = Extra.Spikes },
        [2401902] = new(1.45f, 0x8A7A5C, 0x4A4A48, Amber, Chassis.Loader, Visage.Eye, Tool.Claw, Tool.Fist) { Bulk = 1.15f, Wear = 1, Extras = Extra.Stripes },
        [2410201] = new(1.74f, 0x4A2018, 0x2A2624, Fire, Chassis.Barrel, Visage.Twin, Tool.Torch, Tool.Launcher) { Bulk = 1.35f, Shoulders = 1.8f, Legs = 0.76f, Wear = 0.8f, Extras = Extra.Chimneys | Extra.Spikes | Extra.Crown },
    };

    /// <summary>The machine of a template; null when it is none.</summary>
    public static MachineLook? Of(int template) => all.GetValueOrDefault(template);
}

namespace GreyBastion.Art;

/// <summary>The look of every robot, by template id.</summary>
internal static class RobotLooks
{
    private const int Blue = 0x3CB4FF,
        Red = 0xFF3020,
        Amber = 0xFFA020,
        Fire = 0xFF6A14,
        Ice = 0x7AD0FF,
        Violet = 0x9A5CFF,
        Green = 0x60E080;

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

        [2400101] = new(1.62f, 0xC8701C, 0x3A3E46, Amber, RobotChassis.Loader, RobotHead.Cab, RobotTool.Claw, RobotTool.Hammer)
        {
            Bulk = 1.3f,
            Shoulders = 1.8f,
            Legs = 0.78f,
            Wear = 0.5f,
            Extras = RobotExtras.Crown | RobotExtras.Stripes | RobotExtras.Lamps | RobotExtras.Coils,
        },
        [2400201] = new(1.66f, 0x3A302C, 0x7A3A1C, Fire, RobotChassis.Barrel, RobotHead.Slit, RobotTool.Claw, RobotTool.Torch)
        {
            Bulk = 1.3f,
            Shoulders = 1.75f,
            Legs = 0.76f,
            Wear = 0.7f,
            Extras = RobotExtras.Crown | RobotExtras.Chimneys,
        },
        [2400401] = new(1.85f, 0x4A5A70, 0xB8A468, Blue, RobotChassis.Tower, RobotHead.Lamp, RobotTool.Bolter, RobotTool.Bolter)
        {
            Bulk = 1.1f,
            Shoulders = 1.5f,
            Legs = 1,
            Wear = 0.25f,
            Extras = RobotExtras.Coils,
        },
        [2400801] = new(1.76f, 0xA8C0D0, 0x3A5A78, Ice, RobotChassis.Bunker, RobotHead.Slit, RobotTool.Fist, RobotTool.Beam)
        {
            Bulk = 1.35f,
            Shoulders = 1.85f,
            Legs = 0.82f,
            Wear = 0.1f,
            Extras = RobotExtras.Ice | RobotExtras.Crown,
        },
        [2401301] = new(1.82f, 0x241E1E, 0x8A2414, Fire, RobotChassis.Barrel, RobotHead.Slit, RobotTool.Drill, RobotTool.Shears)
        {
            Bulk = 1.45f,
            Shoulders = 1.9f,
            Legs = 0.78f,
            Extras = RobotExtras.Chimneys | RobotExtras.Pods | RobotExtras.Spikes,
        },
        [2401701] = new(1.7f, 0x5A5C78, 0xC8C0A0, Violet, RobotChassis.Core, RobotHead.Dome, RobotTool.Fist, RobotTool.Fist)
        {
            Bulk = 1.4f,
            Shoulders = 1.9f,
            Arms = 1.3f,
            Legs = 0.86f,
            Wear = 0.15f,
            Extras = RobotExtras.Pods | RobotExtras.Coils,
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
        [2410201] = new(1.74f, 0x4A2018, 0x2A2624, Fire, RobotChassis.Barrel, RobotHead.Twin, RobotTool.Torch, RobotTool.Launcher)
        {
            Bulk = 1.35f,
            Shoulders = 1.8f,
            Legs = 0.76f,
            Wear = 0.8f,
            Extras = RobotExtras.Chimneys | RobotExtras.Spikes | RobotExtras.Crown,
        },
    };

    /// <summary>The look of a template; null if it is not a robot.</summary>
    public static RobotLook? Of(int template) => all.GetValueOrDefault(template);
}

namespace GreyBastion.Art;

/// <summary>The bosses of the tower, by template id.</summary>
public static class BossDesigns
{
    private const int HardModeOffset = 1000000,
        OverloadedSwitchman = 2400402;

    /// <summary>All designs, from the lowest floor to the highest.</summary>
    internal static IReadOnlyList<BossDesign> All { get; } =
    [
        new GatekeeperDesign(),
        new StokerDesign(),
        new SmelterDesign(),
        new SwitchmanDesign(),
        new VossDesign(),
        new KrayDesign(),
        new MullDesign(),
        new ButcherDesign(),
        new HeadNurseDesign(),
        new HarbormasterDesign(),
        new BurnedManDesign(),
        new WardenDesign(),
        new OperatorDesign(),
        new PumpDesign(),
        new BlackTongueDesign(),
        new DoctorHaleDesign(),
        new ArmorerDesign(),
        new ForemanDesign(),
        new LanternKeeperDesign(),
        new ScytheKeeperDesign(),
    ];

    /// <summary>Their ids. Each is also the id of the boss's weapon, and "Boss_" before it names its state machine.</summary>
    public static IEnumerable<int> Ids => All.Select(static boss => boss.Id);

    /// <summary>The design of a template or of its hard-mode twin; null if it has none.</summary>
    internal static BossDesign? Of(int template)
    {
        // The boss table lends these two models to the Pump and the Foreman.
        var id = NormalId(template) switch
        {
            2401701 => 2401103,
            40004 => 2401401,
            var own => own,
        };
        return All.FirstOrDefault(boss => boss.Id == id);
    }

    /// <summary>The template that a corrupted twin is made from; any other id stays as it is.</summary>
    internal static int NormalId(int template) =>
        template switch
        {
            >= 3400000 and < 3500000 => template - HardModeOffset,
            OverloadedSwitchman => template - 1,
            _ => template,
        };
}

namespace GreyBastion.Game;

/// <summary>The controls of the wardrobe bench.</summary>
internal sealed class WardrobeTab : ToolTab
{
    private readonly ForTestingEquipmentHandler bench;

    public WardrobeTab(DeveloperConsole console)
        : base(console) =>
        Children = [
            Line(
                bench = new(console.Report) { Width = 320, Height = 410 },
                new Column(8)
                {
                    Grow = 1,
                    Children =
                    [
                        .. ForTestingEquipmentHandler.Slots.Select(SlotLine),
                        Line(
                            Command("Random hair", bench.RandomHairButton),
                            Command("Random face", bench.RandomFaceButton),
                            Command("Other gender", bench.SwitchGender)
                        ),
                        Line(
                            Command("Clear", bench.ClearButton),
                            Command("Try all gear", () => console.StartRoutine(bench.ScanAllEquip()))
                        ),
                    ],
                }
            ),
        ];

    private Row SlotLine(EquipmentType slot)
    {
        var id = Number(ForTestingEquipmentHandler.NextId(slot, 0));
        return Line(
            Caption($"{slot}"),
            id,
            Command("Wear", Wear),
            Command(
                "Next",
                () =>
                {
                    id.Text = $"{ForTestingEquipmentHandler.NextId(slot, Read(id))}";
                    Wear();
                }
            )
        );

        void Wear() => bench.EquipButton(slot, Read(id));
    }
}

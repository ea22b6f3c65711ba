namespace GreyBastion.Game;

/// <summary>The special offer: a set of gear for one day, shown on the player's warrior.</summary>
public sealed class QP_DailyOffer : DialogPage
{
    /// <summary>The page of one of the eight offers.</summary>
    public QP_DailyOffer(int offer)
        : base(ShopTexts.TodaysOffer, 860)
    {
        var (pack, gear) = (QP_DailyOffer_Static.PackOf(offer), QP_DailyOffer_Static.ItemOffer(offer, QP_DailyOffer_Static.SeedOf(offer)));
        var model = new WarriorView { Width = 300, Height = 440 };
        model.Show(Dressed(gear), role: RoleType.None);
        FirstFocus = CloseButton;
        Content =
        [
            new Row(24)
            {
                Children =
                [
                    model,
                    new Column(18, Align.Centre)
                    {
                        Grow = 1,
                        Children =
                        [
                            new Heading(pack.Name, Style.Title) { Align = Align.Centre, Colour = Style.Price },
                            new Row(10, Align.Centre)
                            {
                                Children =
                                [
                                    .. gear.Select(static item => new UICardUpgrade(item, 108)
                                    {
                                        IsAside = true,
                                        Clicked = () => QP_PopUpDetail.ShowLite(item),
                                    }),
                                ],
                            },
                            new Note(ShopNotices.Describe(pack.items), Style.Body) { Align = Align.Centre },
                            new LiveLabel(static () => ShopNotices.EndsIn(CorvinUIScript.SpecialShopLeft), 18)
                            {
                                Colour = Style.TextColour,
                            },
                            new PurchaseButton(pack, Close)
                            {
                                DisabledReason = static () =>
                                    CorvinUIScript.SpecialShopLeft > TimeSpan.Zero ? default(Text) : ShopTexts.Ended,
                            },
                        ],
                    },
                ],
            },
        ];
    }

    [HubButton(HubSlot.SpecialOffer)]
    private static HubLink InHud() =>
        new(static () => new QP_DailyOffer(CorvinUIScript.GetSpecialShopCustId()).Open())
        {
            IsShown = static () => CorvinUIScript.SpecialShopLeft > TimeSpan.Zero,
            TimeLeft = static () => CorvinUIScript.SpecialShopLeft,
        };

    [PageSample]
    private static void Sample()
    {
        CorvinUIScript.OpenSpecialShop();
        InHud().Open();
    }

    /// <summary>A copy of the player's warrior who wears the gear, of two helmets the rarer one, and nothing that would cover it.</summary>
    private static UserWarrior Dressed(List<GameItem> gear)
    {
        var warrior = Clone.DeepClone(StaticHelper.GetCurrentWarrior());
        warrior.SetBackStaticContent();
        new GearSlot(EquipmentType.Skin).Put(warrior, 0);
        new GearSlot(EquipmentType.Cloak).Put(warrior, 0);
        // A helmet that is sold shows even so.
        if (Loadout.IsHelmetHidden)
            new GearSlot(EquipmentType.Helmet).Put(warrior, 0);
        foreach (var piece in gear.OfType<GameEquip>().OrderBy(static piece => piece.itemRarity).Select(Clone.DeepClone))
        {
            piece.SetBackStaticContent();
            warrior.warriorGearSlot[piece.bagId = ++warrior.lastMaxItemSlotId] = piece;
            new GearSlot(piece.equipType).Put(warrior, piece.bagId);
        }
        return warrior;
    }
}

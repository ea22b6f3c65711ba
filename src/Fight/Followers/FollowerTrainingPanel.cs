using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>A follower's stats and skill, with the manuals and gifts that raise them. A held item is given again and again.</summary>
public sealed class FollowerTrainingPanel : Column
{
    private const float FlightTime = 0.15f;

    private readonly Heading name = new(size: Style.Title),
        level = new(size: 18),
        loyalty = new(size: 18);
    private readonly Note career = new(size: Style.Body),
        experience = new();
    private readonly StatRow attack = new(FollowerTexts.Attack),
        effect = new(FollowerTexts.SkillEffect);
    private readonly Note noGifts = new(FollowerTexts.NoGifts) { Align = Align.Centre, Colour = Style.Price };
    private readonly Label skill = new() { Grow = 1 };
    private readonly Bar experienceBar = new(),
        loyaltyBar = new();
    private readonly Dictionary<int, ItemFrame> cells = [];
    private readonly FollowerVisit visit;
    private readonly Action changed;
    private int followerId;

    /// <summary>A panel that adds to a visit, and reports each item given.</summary>
    public FollowerTrainingPanel(FollowerVisit visit, Action changed)
        : base(10)
    {
        (this.visit, this.changed) = (visit, changed);
        Children =
        [
            new Row(14, across: Align.Centre) { Children = [name, career] },
            new Panel
            {
                Padding = 16,
                Colour = Style.Sunk,
                Height = 84,
                Layout = Layout.Row(24, across: Align.Centre),
                Children = [new Column(Style.Space) { Width = 230, Children = [attack, effect] }, skill],
            },
            new Spacer(),
            noGifts,
            new Row(across: Align.Centre) { Children = [level, new Spacer(), experience] },
            experienceBar,
            Shelf(FollowerGrowth.Manuals, 100),
            new Spacer(),
            new Row { Children = [loyalty] },
            loyaltyBar,
            Shelf(FollowerGrowth.Gifts, 78),
        ];
    }

    /// <summary>Whether a manual or gift is left to give.</summary>
    public bool HasGifts => !noGifts.IsActive;

    /// <summary>What a follower does besides fighting.</summary>
    public static string SkillOf(FollowerData data) =>
        data.followerStatuses.Count == 0
            ? (Text)FollowerTexts.NoSkill
            : string.Join(
                '\n',
                data.followerStatuses.Select(status =>
                    $"<b>{(Text)FollowerTexts.SkillName(status)}</b>\n"
                    + GameLanguageManager.Format(
                        FollowerTexts.SkillDescription(status),
                        ("<VALUE>", FollowerGrowth.ReturnFollowerSkillDamage(status, data))
                    )
                )
            );

    /// <summary>Shows a follower, with what its next level adds.</summary>
    public void Show(int id)
    {
        var data = FollowerGrowth.InitFollowerDataWithLevel(followerId = id, visit.Preview(id));
        var next = FollowerGrowth.InitFollowerDataWithLevel(id, new() { lv = data.level + 1 });
        (name.Text, skill.Text) = (id, SkillOf(data));
        career.Text =
            $"{(Text)FollowerTexts.Career(data.careerType)}  ·  {(Text)(data.AttackType == 0 ? FollowerTexts.Ranged : FollowerTexts.Melee)}";
        attack.Show(data.finalAttack, next.finalAttack - data.finalAttack);
        effect.Show(data.finalValue, next.finalValue - data.finalValue);
        effect.IsActive = data.baseValue > 0;

        var need = FollowerGrowth.CalUpgradeNextLevelNeedExp(data.level);
        (level.Text, experience.Text, loyalty.Text) = (
            $"{(Text)CommonTexts.Level} {data.level}",
            $"{data.exp:n0} / {need:n0}",
            $"{(Text)FollowerTexts.Loyalty} {data.loyalty}%"
        );
        loyalty.Colour = loyaltyBar.Colour =
            data.loyalty > 74 ? Style.Gain
            : data.loyalty > 49 ? Style.Price
            : Style.Error;
        Slide(experienceBar, (float)data.exp / need);
        Slide(loyaltyBar, (float)data.loyalty / FollowerGrowth.MaxLoyalty);
        foreach (var (itemId, cell) in cells)
            cell.Count = $"×{visit.Remaining(itemId):n0}";
        noGifts.IsActive = cells.Keys.All(itemId => visit.Remaining(itemId) == 0);
    }

    private static void Slide(Bar bar, float fill)
    {
        Tween.Cancel(bar);
        Tween.Value(bar, fill < bar.Fill ? 0 : bar.Fill, fill, 0.3f, value => bar.Fill = value).WithEase(Ease.OutQuad);
    }

    private static void FlyLight(Element cell, Element bar)
    {
        var (from, to) = (cell.Bounds, bar.Bounds);
        var way = new System.Numerics.Vector2(to.Left + to.Width / 2 - from.Left - from.Width / 2, from.Top + from.Height / 2 - to.Top);
        var light = cell.Add(new Image(Icons.Star, Style.Price, 22) { BlocksTouches = false });
        Tween.Value(light, 0, 1, FlightTime, t => light.Offset = way * t);
        Tween.Delay(cell, FlightTime, light.Destroy);
    }

    private Row Shelf(IReadOnlyDictionary<int, int> items, float height) =>
        new()
        {
            Children =
            [
                .. items.Select(item =>
                    cells[item.Key] = new ItemFrame
                    {
                        Grow = 1,
                        Height = height,
                        Picture = Sprites.GetSpriteDirectly(item.Key),
                        Rarity = (int)StaticWeaponData.instance.GetItemById(item.Key)!.itemRarity,
                        Caption = $"+{item.Value}",
                        Tooltip = item.Key,
                        Repeats = true,
                        IsCostly = true,
                        DisabledReason = () => visit.WhyNot(followerId, item.Key)?.TextId ?? default(Text),
                        Clicked = () => Give(item.Key),
                    }
                ),
            ],
        };

    private void Give(int itemId)
    {
        var before = visit.Preview(followerId).lv;
        visit.AddItemToSendServerDict(followerId, itemId);
        var hasRisen = visit.Preview(followerId).lv > before;
        var label = FollowerGrowth.Gifts.ContainsKey(itemId) ? loyalty : level;
        FlyLight(cells[itemId], label == loyalty ? loyaltyBar : experienceBar);
        Tween.Value(label, hasRisen ? 1.5f : 1.15f, 1, 0.3f, size => label.Scale = size);
        if (hasRisen)
        {
            UIMessageManager.StartMessage((Text)FollowerTexts.LevelUp, 1);
            SoundHandler.Play("MenuEffect/PickLevelUp");
        }
        changed();
    }
}

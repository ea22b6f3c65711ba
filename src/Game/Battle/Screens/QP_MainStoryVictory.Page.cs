/*
 * Builds the victory screen and puts the results of a won mission into it. The constructor makes
 * the whole tree, with the results panel and a hidden dialog box, and Make hands out its root.
 * Fill writes the objectives and statistics, and FillLoot adds the loot icons but sets cards aside
 * in cardList for ShowCards. ShowReward, ShowCards and Offer take turns in the one box through
 * OpenBox. Stars and loot icons both count their delays from FirstStar, so they appear side by
 * side.
 */
using GreyBastion.Art;

namespace GreyBastion.Game;

/// <content>The element tree.</content>
public sealed partial class QP_MainStoryVictory
{
    private const int Columns = 6,
        MostShown = 18;

    private readonly SceneObject root,
        stage;
    private readonly Label missionLabel;
    /// <summary>
    /// One star and one text for each objective, in the order of the lines given to Fill. They are
    /// made before the constructor runs, so that it can place them in the tree and Fill can change
    /// them later.
    /// </summary>
    private readonly (Image Star, Label Text)[] objectives = [(Star(), new()), (Star(), new()), (Star(), new())];
    private readonly CountingLabel killTotal = new(),
        maxDamage = new(),
        hitSuffer = new();
    private readonly Label timeLabel = new();
    /// <summary>
    /// The surrounding scroll view is 236 high: two rows of 86 with gaps of 10 take up 192, so
    /// about half of a third row peeks out and shows that there is more.
    /// </summary>
    private readonly Grid iconList;
    private readonly TextButton nextButton;
    private readonly Backdrop box;
    private readonly Column boxContent;
    /// <summary>
    /// The frame of the item that is still held back. FillLoot sets it, and it stays null if the
    /// held index matches no weapon or equipment.
    /// </summary>
    private ItemFrame? lockedIcon;

    private QP_MainStoryVictory()
    {
        stage = VictoryStage.Make();
        // The instance hangs on its own root as a component, so handing out the root is enough to
        // pass on the whole screen.
        root = new SceneObject("Victory")
        {
            Components = [this],
            Children =
            [
                stage,
                new Group
                {
                    Tier = Tier.Page,
                    IsSolid = true,
                    Children =
                    [
                        new SafeArea
                        {
                            Children =
                            [
                                new Panel
                                {
                                    Area = new(0.5f, 0, 0.5f, 1),
                                    Left = -30,
                                    Right = 56,
                                    Top = 44,
                                    Bottom = 44,
                                    Shadow = 30,
                                    Children =
                                    [
                                        new Column(20)
                                        {
                                            Left = 34,
                                            Right = 34,
                                            Top = 28,
                                            Children =
                                            [
                                                new Row(0, across: Align.End)
                                                {
                                                    Children =
                                                    [
                                                        new Label(HudTexts.Victory, 40) { IsBold = true, Grow = 1 },
                                                        missionLabel = new Label
                                                        {
                                                            TextSize = 18,
                                                            Colour = Style.Dim,
                                                            Wraps = false,
                                                        },
                                                    ],
                                                },
                                                new Column(10)
                                                {
                                                    Children =
                                                    [
                                                        .. objectives.Select(static line => new Row(12, across: Align.Centre)
                                                        {
                                                            Children = [line.Star, line.Text],
                                                        }),
                                                    ],
                                                },
                                                new Row(10)
                                                {
                                                    Children =
                                                    [
                                                        StatBox(HudTexts.Time, timeLabel),
                                                        StatBox(HudTexts.EnemiesDefeated, killTotal),
                                                        StatBox(HudTexts.HighestDamage, maxDamage),
                                                        StatBox(HudTexts.HitsTaken, hitSuffer),
                                                    ],
                                                },
                                                new ScrollView { Height = 236, Children = [iconList = new Grid(86, 86, 10)] },
                                            ],
                                        },
                                        nextButton = new TextButton(HudTexts.Next, Icons.Right)
                                        {
                                            Right = 34,
                                            Bottom = 26,
                                            Width = 190,
                                            Height = 48,
                                            TextSize = 18,
                                            IsMain = true,
                                            Clicked = Next,
                                            Sound = null,
                                        },
                                    ],
                                },
                            ],
                        },
                    ],
                },
                box = new Backdrop
                {
                    Tier = Tier.Box,
                    IsActive = false,
                    Children =
                    [
                        new Panel
                        {
                            Width = 520,
                            Padding = 30,
                            Layout = Layout.Column(22),
                            Shadow = 36,
                            Children = [boxContent = new Column(20, across: Align.Centre)],
                        },
                    ],
                },
            ],
        };

        // Styles the label it is given instead of making a new one, so the boxes show the very
        // fields that Fill writes to. The equal Grow lets the boxes share the row.
        static Panel StatBox(int title, Label value)
        {
            (value.TextSize, value.IsBold, value.Align, value.Wraps) = (24, true, Align.Centre, false);
            return new()
            {
                Grow = 1,
                Padding = new(6, 10),
                Layout = Layout.Column(3),
                Colour = Style.Sunk,
                Children = [value, new Label(title, Style.Tiny) { Colour = Style.Dim, Align = Align.Centre }],
            };
        }
    }

    [Template("Prefabs/UIShare/QP_MainStoryVictory")]
    public static SceneObject Make() => new QP_MainStoryVictory().root;

    /// <summary>
    /// Starts out faint and stays so for a missed objective; LightStar gives it its full colour. It
    /// has to be static because a field initializer calls it.
    /// </summary>
    private static Image Star() => new(Icons.Star, Style.Faint.Fade(0.5f), 30);

    /// <summary>Shows the title and statistics, and lights the earned stars one by one.</summary>
    private void Fill(string title, (string Text, bool IsDone)[] lines)
    {
        missionLabel.Text = title;
        // Needs at least as many lines as there are objectives, which is three; a shorter array
        // would throw here.
        for (var i = 0; i < objectives.Length; i++)
        {
            var (star, text) = objectives[i];
            TextInputHelper.InputText(text, lines[i].Text);
            text.Colour = Style.Dim;
            // A copy for the delayed lambda: i is shared by the whole loop and would already be 3
            // when a star lights up. For the third line i is 2, so the star waits FirstStar + 2 *
            // NextStar and plays Star_3. The delay follows the position, so a missed second
            // objective leaves a pause before the third star.
            var number = i + 1;
            if (lines[i].IsDone)
                Tween.Delay(star, FirstStar + i * NextStar, () => LightStar(star, text, number));
        }
        // The figures are read once, here, so Fill must run while the counters still hold the
        // finished mission.
        var counters = BattleQuestCounterManager.instance;
        timeLabel.Text = CommonUtil.ConvertSecToTimeString(counters.SecondsPlayed);
        killTotal.CountTo(BattleBase.killedEnemyInThisMission);
        maxDamage.CountTo(counters.highestDamage);
        hitSuffer.CountTo(counters.GetResultCounter(QuestCounterType.Suffer_Hit_Time));
    }

    private static void LightStar(Image star, Label text, int number)
    {
        (star.Tint, text.Colour) = (Style.Price, Style.TextColour);
        // The star shrinks from 2.2 times its size; the ease overshoots, so it dips a little below
        // 1 before it settles.
        Tween.Value(star, 2.2f, 1, 0.4f, size => star.Scale = size).WithEase(Ease.OutBack);
        SoundHandler.Play("SoundEffect/Star_" + number);
    }

    /// <summary>Shows coins and experience, then the items: gear singly, the rest stacked. Cards get a dialog of their own.</summary>
    private void FillLoot(int coin, int xp, List<GameItem> loot, int held)
    {
        // Coins get an icon even when there are none, experience only above zero.
        Show(Coins, coin);
        if (xp > 0)
            Show(Experience, xp);
        // Keeps the frame and the running total for each item id, so a repeated item raises the
        // count instead of adding a frame. Two entries of one id that carry 2 and 3 show ×2 first
        // and then ×5 in the same frame.
        var stacks = new Dictionary<int, (ItemFrame Icon, int Count)>();
        for (var i = 0; i < loot.Count; i++)
        {
            var item = loot[i];
            // An item with no number set still counts as one.
            var count = Math.Max(1, item.carryNumber);
            // Tested before gear and stacks, so a card gets no icon in the grid. The amounts add
            // to what cardList already holds, so filling the same loot twice would double them.
            if (CommonUtil.IsCheckCard(item))
                cardList[item.itemId] = cardList.GetValueOrDefault(item.itemId) + count;
            else if (item is GameWeapon or GameEquip)
            {
                // Each piece has a frame of its own, because its level is shown under it and may
                // differ from that of another piece with the same id.
                var icon = Show(item, 1);
                icon.Caption = $"Lv {item.itemMainLevel}";
                // The held value is a position in loot, not an item id. A position outside the
                // list, or one that holds no gear, locks nothing.
                if (i == held)
                    (lockedIcon = icon).Mark = Icons.Lock;
            }
            else if (stacks.TryGetValue(item.itemId, out var stack))
                stack.Icon.Count = $"×{(stacks[item.itemId] = (stack.Icon, stack.Count + count)).Count}";
            else
                stacks.Add(item.itemId, (Show(item, count), count));
        }
    }

    /// <summary>
    /// Ids used to fetch the pictures, since coins and experience arrive as plain amounts and not
    /// as items in loot.
    /// </summary>
    private const int Coins = 7001,
        Experience = 7002;

    /// <summary>
    /// For plain amounts: the number goes into the caption with a plus sign, and the frame has
    /// rarity 0.
    /// </summary>
    private ItemFrame Show(int itemId, int count)
    {
        var icon = Icon(InterfaceManager.GetSpriteDirectly(itemId), 0);
        icon.Caption = $"+{count:n0}";
        return icon;
    }

    /// <summary>
    /// A single item shows no number; from two on it reads ×2 and so forth.
    /// </summary>
    private ItemFrame Show(GameItem item, int count)
    {
        var icon = Icon(InterfaceManager.GetSpriteDirectly(item), CommonUtil.ConvertRarityToInt(item.itemRarity));
        icon.Count = count > 1 ? $"×{count}" : "";
        return icon;
    }

    /// <summary>Adds an icon that pops up shortly after the previous one.</summary>
    private ItemFrame Icon(Picture? picture, int rarity)
    {
        // Transparent from the start, so that it cannot be seen while it waits for its turn.
        var icon = iconList.Add(
            new ItemFrame
            {
                Picture = picture,
                Rarity = rarity,
                Opacity = 0,
            }
        );
        // The position of the frame just added, with coins and experience counted too. Each icon
        // starts 0.07 after the one before it, so index 10 begins 0.7 after FirstStar.
        var index = iconList.Children.Count - 1;
        // One value drives both effects: halfway through, the icon is half visible and 1.25 times
        // its size, and it ends opaque at its normal size.
        Tween
            .Value(icon, 0, 1, 0.25f, part => (icon.Opacity, icon.Scale) = (part, 1.5f - 0.5f * part))
            .WithEase(Ease.OutQuad)
            .After(FirstStar + index * 0.07f);
        return icon;
    }

    /// <summary>
    /// Takes the lock off once the held item is won. It does nothing when no frame was locked, and
    /// repeating it changes nothing.
    /// </summary>
    private void Unlock()
    {
        if (lockedIcon != null)
            lockedIcon.Mark = null;
    }

    /// <summary>Shows the reward for the first three-star clear.</summary>
    private void ShowReward(int reward)
    {
        // The sign tells two kinds of reward apart. A negative one is an amount of the
        // PiecesToGems item, so -20 shows that item with ×20; any other value is the id of an item
        // that is shown once.
        var item = StaticWeaponData.instance.CloneItem(reward < 0 ? PiecesToGems : reward);
        OpenBox(
            new Row(10) { Children = [.. Enumerable.Range(0, 3).Select(static _ => new Image(Icons.Star, Style.Price, 44))] },
            new Label(HudTexts.ThreeStarReward) { Align = Align.Centre, Colour = Style.Dim },
            LargeItem(item, reward < 0 ? -reward : 1),
            new TextButton(HudTexts.Next)
            {
                Width = 200,
                IsMain = true,
                Clicked = Next,
                Sound = null,
            }
        );
        SoundHandler.instance?.PlaySuccessGain();
    }

    /// <summary>
    /// Shows the first four entries of cardList, each with the total that FillLoot added up;
    /// further cards are left out of the dialog.
    /// </summary>
    private void ShowCards() =>
        OpenBox(
            new Label(HudTexts.CardPieces, Style.Heading) { IsBold = true, Align = Align.Centre },
            new Row(14)
            {
                Children =
                [
                    .. cardList.Take(4).Select(static card => LargeItem(StaticWeaponData.instance.CloneItem(card.Key), card.Value)),
                ],
            },
            new TextButton(HudTexts.Next)
            {
                Width = 200,
                IsMain = true,
                Clicked = Next,
                Sound = null,
            }
        );

    /// <summary>
    /// Skipping leads straight to Next. Claiming plays an advert and passes SuccessfulGetAdsItem
    /// along as the callback, so the click itself does not grant the item.
    /// </summary>
    private void Offer(GameItem held) =>
        OpenBox(
            LargeItem(held, 1),
            new Label(HudTexts.BonusItemOffer)
            {
                Align = Align.Centre,
                Colour = Style.Dim,
                Width = 380,
            },
            new Row(12)
            {
                Children =
                [
                    new TextButton(HudTexts.SkipBonus)
                    {
                        Width = 180,
                        Clicked = Next,
                        Sound = null,
                    },
                    new TextButton(HudTexts.ClaimBonus, Icons.Clock)
                    {
                        Width = 180,
                        IsMain = true,
                        Clicked = () => OneAdsManager.PlayAds(SuccessfulGetAdsItem),
                    },
                ],
            }
        );

    /// <summary>
    /// Accepts null, so callers can pass on the result of a lookup unchecked: the frame then has no
    /// picture, rarity 0 and text id 0. The name under the frame is the text whose id equals the
    /// item's id.
    /// </summary>
    private static Column LargeItem(GameItem? item, int count) =>
        new(8, across: Align.Centre)
        {
            Children =
            [
                new ItemFrame
                {
                    Width = 116,
                    Height = 116,
                    IsFocusable = false,
                    Picture = item == null ? null : InterfaceManager.GetSpriteDirectly(item),
                    Rarity = item == null ? 0 : CommonUtil.ConvertRarityToInt(item.itemRarity),
                    Count = count > 1 ? $"×{count}" : "",
                    Caption = item is GameWeapon or GameEquip ? $"Lv {item.itemMainLevel}" : "",
                },
                new Label(item?.itemId ?? 0)
                {
                    IsBold = true,
                    Align = Align.Centre,
                    Width = 140,
                },
            ],
        };

    /// <summary>
    /// The dialogs share one box, so the old content has to go first or the new would be added
    /// below it.
    /// </summary>
    private void OpenBox(params Element[] content)
    {
        // Loops over a copy, because destroying an element can change Children during the loop.
        foreach (var old in boxContent.Children.ToArray())
            old.Destroy();
        foreach (var part in content)
            boxContent.Add(part);
        CommonUtil.FadeInAndShow(box, FadeIn);
    }

    private void CloseBox()
    {
        // Without this check a box that is already hidden would be faded out again; with it, the
        // method can be called whether or not a dialog is open.
        if (box.IsActive)
            CommonUtil.FadeOutAndDisable(box, 0.15f);
    }
}

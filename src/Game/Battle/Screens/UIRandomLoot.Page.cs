/*
 * Builds the loot box screen: the possible prizes on top, a row of closed boxes below, and the
 * choices that follow an opening. A click on a box calls OnOpenBox with its number. RevealPrize
 * then plays the opening and ticks the matching prize, and ShowChoices offers to return, open
 * another box or go on to the next mission. BoxButton holds its own animation state and can be
 * opened by a click once.
 */
using GreyBastion.Art;

namespace GreyBastion.Game;

/// <content>The element tree.</content>
public sealed partial class UIRandomLoot
{
    private readonly Backdrop root;
    /// <summary>
    /// RevealPrize finds a frame by its Name, which has to be the item id as text, and treats a
    /// null Mark as not yet won.
    /// </summary>
    private readonly ItemFrame[] prizes = [new(), new(), new()];
    /// <summary>
    /// Box numbers start at 1 but the array starts at 0, so box 1 is boxes[0].
    /// </summary>
    private readonly BoxButton[] boxes;
    private readonly Label gemLabel,
        title,
        price = new() { TextSize = Style.Small, Wraps = false };
    /// <summary>
    /// Hidden until ShowChoices fades it in.
    /// </summary>
    private readonly Element choices;
    private readonly TextButton againButton,
        nextButton;

    private UIRandomLoot(MapMission mission)
    {
        this.mission = mission;
        // Must come before the tree, which takes the array as the children of a row. Each lambda
        // captures its own box number, so the clicks don't share one value.
        boxes = [.. Enumerable.Range(1, Boxes).Select(box => new BoxButton { Clicked = () => OnOpenBox(box) })];
        root = new Backdrop
        {
            Name = "UIMissionLoot",
            Tier = Tier.Page,
            Colour = Colour.Hex(0x070B12, 0.97f),
            Components = [this],
            Children =
            [
                new Row(7, across: Align.Centre)
                {
                    Right = Style.Margin,
                    Top = 26,
                    Children =
                    [
                        new Image(Icons.Gem, Style.Accent, 20),
                        gemLabel = new Label
                        {
                            TextSize = 18,
                            IsBold = true,
                            Wraps = false,
                        },
                    ],
                },
                new Column(24, across: Align.Centre)
                {
                    Top = 56,
                    Children =
                    [
                        title = new Label(HudTexts.ChooseChest, 34) { IsBold = true, Wraps = false },
                        new Row(16)
                        {
                            Children =
                            [
                                .. prizes.Select(static prize =>
                                {
                                    (prize.Width, prize.Height, prize.IsFocusable, prize.TakesInput) = (92, 92, false, true);
                                    // Returns the existing frame instead of a new one, so that the
                                    // prizes field and the tree refer to the same objects and a
                                    // later tick is visible.
                                    return prize;
                                }),
                            ],
                        },
                    ],
                },
                new Row(36) { Top = 262, Children = boxes },
                choices = new Row(14)
                {
                    Bottom = 46,
                    IsActive = false,
                    Children =
                    [
                        new TextButton(HudTexts.BackToBase, Icons.Home)
                        {
                            Width = 210,
                            Height = 48,
                            Clicked = OnClickInstantReturn,
                        },
                        againButton = new TextButton(HudTexts.OpenAnother, Icons.Clock)
                        {
                            Width = 210,
                            Height = 48,
                            Clicked = OnLootAgain,
                            Children = [price, new Image(Icons.Gem, Style.Accent, 14)],
                        },
                        nextButton = new TextButton(HudTexts.NextMission, Icons.Right)
                        {
                            Width = 230,
                            Height = 48,
                            IsMain = true,
                            Clicked = OnClickAcceptResult,
                        },
                    ],
                },
            ],
        };
    }

    /// <summary>
    /// The label doesn't follow the balance by itself, so this has to be called again after gems
    /// change.
    /// </summary>
    private void ShowGems() => gemLabel.Text = $"{SaveDataManager.GetProfile().userGem:n0}";

    private void ShowChoices()
    {
        // Once openedBox reaches Boxes there is nothing left to open, and the button disappears.
        againButton.IsActive = openedBox < Boxes;
        price.Text = $"{GameMissionManager.PriceOfNextBox}";
        nextButton.IsActive = NextMission != null;
        CommonUtil.FadeInFromLarge(choices, Fade, 0, 1.1f, 1);
        (choices.IsActive, choices.TakesInput) = (true, false);
        // A short delay, so that repeated presses don't skip the prize.
        Tween.Delay(
            choices,
            Fade * 2,
            () =>
            {
                // Input, the back action and the focus all arrive together after the delay, so the
                // back button can't skip the prize either. Without a next mission nextButton is
                // inactive and the focus is cleared instead.
                choices.TakesInput = true;
                BackBtnScript.StaticAddExit(OnClickInstantReturn);
                World.Current.Interface.Focus(nextButton.IsActive ? nextButton : null);
            }
        );
    }

    /// <summary>Plays the opening of a box and ticks off its prize.</summary>
    private void RevealPrize(BoxButton box, GameItem? prize)
    {
        // A null prize still plays the sound and opens the box, but adds no card and ticks
        // nothing.
        SoundHandler.Play("MenuEffect/WeaponLevelUp");
        box.Open(prize);
        if (prize == null)
            return;
        // Stops at the first unticked frame with this id. If two frames show the same item, the
        // first win ticks one and a second win ticks the other.
        foreach (var shown in prizes)
            if (shown.Mark == null && shown.Name == $"{prize.itemId}")
            {
                shown.Mark = Icons.Tick;
                break;
            }
    }

    /// <summary>A closed box that shows its prize once opened.</summary>
    private sealed class BoxButton : Button
    {
        /// <summary>
        /// Width in layout units; the height follows as 250 * 0.92 = 230.
        /// </summary>
        private const float Side = 250;

        private readonly Image picture = new()
        {
            Picture = SupplyBox.Closed,
            Left = 6,
            Right = 6,
            Top = 30,
            Bottom = -6,
        };
        /// <summary>
        /// Is 0 while the box is closed and rises to 1 during the opening. It stays there, so Draw
        /// keeps the opened glow.
        /// </summary>
        private float light;

        /// <summary>
        /// The button has no click sound of its own; RevealPrize plays the opening sound.
        /// </summary>
        public BoxButton()
        {
            (Width, Height, Sound) = (Side, Side * 0.92f, null);
            Add(picture);
        }

        /// <summary>
        /// Clearing Clicked keeps an opened box from calling OnOpenBox again. The focus is released
        /// as well, since the box can no longer hold it.
        /// </summary>
        public void Open(GameItem? prize)
        {
            IsFocusable = false;
            Clicked = null;
            if (IsFocused)
                World.Current.Interface.Focus(null);
            picture.Picture = SupplyBox.Open;
            // One tween drives both the punch in scale and the light that Draw reads.
            Tween.Value(picture, 0, 1, 0.5f, t => (picture.Scale, light) = (1 + 0.16f * Ease.Punch(t), t));
            if (prize == null)
                return;
            // The rarity counts from 1, as the palette is read at rarity - 1; a value of 0 would
            // be out of range.
            var (rarity, count) = (CommonUtil.ConvertRarityToInt(prize.itemRarity), prize.carryNumber);
            // Weapons and equipment show their level, other items their count when it is above 1:
            // five potions give "×5", a single one gives no text, and a level 12 weapon gives "Lv
            // 12".
            var card = Add(
                new ItemFrame
                {
                    Width = 120,
                    Height = 120,
                    IsFocusable = false,
                    Picture = InterfaceManager.GetSpriteDirectly(prize),
                    Rarity = rarity,
                    Opacity = 0,
                    IsSelected = true,
                    Count = count > 1 && prize is not (GameWeapon or GameEquip) ? $"×{count}" : "",
                    Caption = prize is GameWeapon or GameEquip ? $"Lv {prize.itemMainLevel}" : "",
                }
            );
            var name = Add(
                new Label(prize.itemId)
                {
                    Bottom = -20,
                    IsBold = true,
                    Align = Align.Centre,
                    Colour = Palette.Rarity[rarity - 1].Mix(Colour.White, 0.3f),
                    Opacity = 0,
                }
            );
            // The card grows from 0.4 to full size while its offset goes from 0 to 62. OutBack
            // overshoots, so it passes both targets briefly before settling. The name starts at
            // 0.7, before the card finishes at 0.25 + 0.6 = 0.85.
            Tween
                .Value(card, 0, 1, 0.6f, t => (card.Opacity, card.Scale, card.Offset) = (t, 0.4f + 0.6f * t, new(0, 62 * t)))
                .WithEase(Ease.OutBack)
                .After(0.25f);
            Tween.Value(name, 0, 1, 0.3f, t => name.Opacity = t).After(0.7f);
        }

        protected override void Draw(Painter painter)
        {
            // Opened wins over hovered, so pointing at an open box doesn't dim its glow from 0.5
            // to 0.26.
            var glow =
                light > 0 ? 0.5f
                : IsHovered ? 0.26f
                : 0.08f;
            painter.Shadow(
                new(Size.X * 0.2f, Size.Y * 0.42f, Size.X * 0.6f, Size.Y * 0.36f),
                (light > 0 ? Style.Price : Style.Accent).Fade(glow),
                40,
                60
            );
        }
    }
}

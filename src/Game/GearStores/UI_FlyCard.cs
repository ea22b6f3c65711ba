using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The card of one prize, which turns from its back to its face.</summary>
public sealed class UI_FlyCard : Button
{
    /// <summary>The size of a card.</summary>
    public const float CardWidth = 190,
        CardHeight = 264;

    /// <summary>Bronze, silver and gold.</summary>
    private static readonly Colour[] metals = [Colour.Hex(0xC07B45), Colour.Hex(0xB8C0CC), Colour.Hex(0xFFC300)];

    private readonly Colour metal,
        colour;
    private readonly Element face,
        emblem;
    private readonly bool isEpic;

    /// <summary>A card that lies face down.</summary>
    public UI_FlyCard(GameItem prize)
    {
        prize.SetBackStaticContent();
        var worth = CommonUtil.ConvertRarityToGoldSilverBrozen(prize.itemRarity);
        (metal, colour, isEpic) = (
            metals[worth],
            RarityColor.ConvertRarityToColor(prize.itemRarity),
            prize.itemRarity >= RarityType.Legendary
        );
        (Width, Height, Bounces) = (CardWidth, CardHeight, false);
        Text kind =
            prize is GameWeapon ? BagTexts.Weapon
            : prize is GameEquip gear ? new GearSlot(gear.equipType).Name
            : BagTexts.Rune;
        // One tower on bronze, two on silver, three on gold.
        emblem = Add(
            new Row(2, across: Align.Centre)
            {
                Children = [.. Enumerable.Range(0, worth + 1).Select(_ => new Image(Icons.Tower, metal.Fade(0.8f), 84 - 18 * worth))],
            }
        );
        face = Add(
            new Column(2, across: Align.Centre)
            {
                Left = 8,
                Right = 8,
                Top = 10,
                Bottom = 12,
                Opacity = 0,
                Children =
                [
                    new Heading(ItemLabels.Grade(prize), Style.Small) { Colour = colour.Mix(Colour.White, 0.3f), Wraps = false },
                    new Group
                    {
                        Grow = 1,
                        Width = 170,
                        Children =
                        [
                            new LightRays(colour.Fade(0.5f), 190) { IsActive = isEpic },
                            new Image
                            {
                                Picture = Sprites.GetSpriteDirectly(prize),
                                Width = 150,
                                Height = 150,
                            },
                        ],
                    },
                    new Heading(ItemLabels.Name(prize), Style.Body)
                    {
                        Width = 170,
                        Align = Align.Centre,
                        Wraps = false,
                        MinTextSize = Style.Tiny,
                    },
                    new Row(4, across: Align.Centre)
                    {
                        Children =
                        [
                            new Label(
                                prize.IsGear ? $"{kind}   {(Text)CommonTexts.LevelPrefix}{Math.Max(1, prize.itemMainLevel)}" : kind,
                                Style.Small
                            )
                            {
                                Wraps = false,
                            },
                            .. Enumerable.Range(0, prize.quality).Select(static _ => new Image(Icons.Star, Style.Price, 13)),
                        ],
                    },
                ],
            }
        );
    }

    /// <summary>How far it is turned over, from 0 to 1.</summary>
    public float Turn
    {
        get;
        set
        {
            if (field < 0.5f && value >= 0.5f)
                SoundHandler.Play(isEpic ? "MenuEffect/WeaponLevelUp" : "MenuEffect/PageFlipClick");
            (field, emblem.Opacity, face.Opacity) = (value, Math.Clamp(1 - value * 4, 0, 1), Math.Clamp(value * 4 - 3, 0, 1));
        }
    }

    /// <inheritdoc/>
    protected override void Draw(Painter painter)
    {
        var width = Math.Max(2, Size.X * MathF.Abs(MathF.Cos(Turn * MathF.PI)));
        var (plate, isFace) = (new Box((Size.X - width) / 2, 0, width, Size.Y), Turn >= 0.5f);
        var (tint, corner) = (isFace ? colour : metal, Math.Min(Style.Corner, width / 2));
        painter.Shadow(plate, tint.Fade(isFace && isEpic ? 0.75f : 0.18f), corner, 28);
        painter.Fill(plate, Colour.Hex(0x111925), Colour.Hex(0x0D131C).Mix(tint, isFace ? 0.42f : 0.14f), corner);
        painter.Border(plate, IsHovered ? Colour.White : metal, corner, 3);
    }
}

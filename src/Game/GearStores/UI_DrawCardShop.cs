using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>Reveals prizes that are already in the bag: the keeper presents a box, and cards fly out of it and are turned over.</summary>
public sealed class UI_DrawCardShop : Page
{
    private const float BoxTime = 1.5f,
        FlightTime = 0.45f,
        DealPause = 0.08f,
        FlipPause = 0.14f;
    private const int PerRow = 5;
    private readonly UI_FlyCard[] cards;
    private readonly Element box;
    private readonly TextButton button;
    private readonly bool showsKeeper = Conversation.current?.Speaker != null;
    private float time;
    private float? openedAt;

    /// <param name="loot">One to ten prizes.</param>
    /// <param name="isGemDraw">Whether the box is gold instead of silver.</param>
    public UI_DrawCardShop(IReadOnlyList<GameItem> loot, bool isGemDraw)
    {
        var metal = isGemDraw ? Colour.Hex(0xFFC300) : Colour.Hex(0xB2B2B2);
        HidesLowerPages = PausesBattle = true;
        cards = [.. loot.Select(prize => new UI_FlyCard(prize) { IsShown = false, Clicked = () => Look(prize) })];
        box = new Group
        {
            Width = 300,
            Height = 300,
            Offset = new(0, showsKeeper ? -150 : 0),
            Children = [new LightRays(metal, 420), new Image(Icons.Gift, metal, 130)],
        };
        AddRange([
            box,
            .. cards,
            button = new TextButton(DrawTexts.Skip)
            {
                Width = 260,
                Height = 48,
                Bottom = 34,
                IsMain = true,
                Clicked = OnBack,
            },
        ]);
        FirstFocus = button;
    }

    private float DealtAt => BoxTime + FlightTime + DealPause * cards.Length;

    private bool IsRevealed => cards[^1].Turn == 1;

    /// <inheritdoc/>
    protected override void OnOpen()
    {
        SoundHandler.StopBackgroundMusic();
        SoundLoader.SkipFootStepForEnv = true;
        Conversation.current?.Speaker?.DoNPCAction(States.DrawCard);
    }

    /// <inheritdoc/>
    protected override void OnClose()
    {
        SoundLoader.SkipFootStepForEnv = false;
        SoundHandler.ResumeBackgroundMusicIfNeed();
    }

    /// <summary>Opens the cards, then shows them all at once, then closes.</summary>
    protected override void OnBack()
    {
        if (IsRevealed)
            Close();
        else
            openedAt = openedAt == null ? time = Math.Max(time, DealtAt) : 0;
    }

    /// <inheritdoc/>
    protected override void OnTick()
    {
        time += Clock.Delta;
        var burst = Part(BoxTime, FlightTime);
        (box.Angle, box.Scale, box.Opacity) = (
            MathF.Sin(time * 32) * 7 * Part(0, BoxTime),
            1 + 0.25f * Part(0, BoxTime) + burst,
            1 - burst
        );
        foreach (var (index, card) in cards.Index())
        {
            var flown = Ease.OutQuad(Part(BoxTime + DealPause * index, FlightTime));
            if (flown > 0 && !card.IsShown && openedAt == null)
                SoundHandler.Play("MenuEffect/PageFlipClick");
            (card.IsShown, card.Offset, card.Angle) = (flown > 0, Vector2.Lerp(box.Offset, PlaceOf(index), flown), 140 * (1 - flown));
            card.Scale = (cards.Length == 1 ? 1.6f : 1) * (0.2f + 0.8f * flown);
            card.Turn = openedAt is { } start ? Part(start + FlipPause * index, FlightTime) : 0;
        }
        button.Text =
            IsRevealed ? CommonTexts.Ok
            : openedAt != null || time < DealtAt ? DrawTexts.Skip
            : DrawTexts.Reveal;
    }

    /// <inheritdoc/>
    protected override void Draw(Painter painter)
    {
        var dark = showsKeeper ? 0.1f + 0.82f * Part(BoxTime - 0.2f, FlightTime) : 1;
        painter.Fill(new(0, 0, Size.X, Size.Y), Colour.Hex(0x141D2C, dark), Colour.Hex(0x05070B, dark));
    }

    [PageSample]
    private static void Sample() =>
        new UI_DrawCardShop(
            [.. Enumerable.Range(11401, 8).Append(14005).Append(20101).Select(static id => DisplayItems.Of(id)!)],
            isGemDraw: true
        ).Open();

    /// <summary>How far a stretch of the show has come, from 0 to 1.</summary>
    private float Part(float start, float seconds) => Math.Clamp((time - start) / seconds, 0, 1);

    private Vector2 PlaceOf(int index)
    {
        var (columns, rows) = (Math.Min(cards.Length, PerRow), (cards.Length + PerRow - 1) / PerRow);
        return new(
            (index % PerRow - (columns - 1) / 2f) * (UI_FlyCard.CardWidth + 26),
            40 - (index / PerRow - (rows - 1) / 2f) * (UI_FlyCard.CardHeight + 26)
        );
    }

    private void Look(GameItem prize)
    {
        if (IsRevealed)
            QP_PopUpDetail.ShowLite(prize);
        else
            OnBack();
    }
}

using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The ring of squares with the die in its middle, and a copy of the warrior as the token.</summary>
internal sealed class LuckyWalkBoard : Group
{
    private const int Columns = 4,
        Rows = 3;
    private const float TumbleTime = 1.2f,
        DieTime = 2.2f,
        StepTime = 0.5f;

    /// <summary>The column and row of each square, clockwise from the lower left.</summary>
    private static readonly Vector2[] places =
    [
        new(0, 2),
        new(0, 1),
        new(0, 0),
        new(1, 0),
        new(2, 0),
        new(3, 0),
        new(3, 1),
        new(3, 2),
        new(2, 2),
        new(1, 2),
    ];

    private readonly Group squares = new();
    private readonly Die die = new() { Width = 110, Height = 110 };
    private readonly Token token = new() { BlocksTouches = false };

    public LuckyWalkBoard() => Children = [squares, die, token];

    /// <summary>Lays out the prizes and puts the token on a square.</summary>
    public void Show(RewardsItemClass?[] prizes, int step)
    {
        squares.SetChildren(places.Select((_, square) => Square(square, square == step ? null : prizes[square], square == step)));
        token.Show(StaticHelper.GetCurrentWarrior());
        token.Area = AreaOf(places[step]);
    }

    /// <summary>Tumbles the die, and then walks the token square by square.</summary>
    public void Play(int from, int to, Action onEnd)
    {
        SoundHandler.Play(Style.TabSound);
        Tween
            .Value(this, 0, 1, TumbleTime, part => (die.Angle, die.Pips) = (720 * part, part < 1 ? (int)(part * 14) % 3 + 1 : to - from))
            .WithEase(Ease.OutQuad);
        Tween
            .Value(this, from, to, StepTime * (to - from), Walk)
            .After(DieTime)
            .Then(() =>
            {
                token.Run(Vector2.Zero);
                onEnd();
            });

        void Walk(float position)
        {
            var square = Math.Min((int)position, to - 1);
            var (start, end) = (places[square], places[(square + 1) % places.Length]);
            token.Area = AreaOf(Vector2.Lerp(start, end, position - square));
            token.Run(end - start);
        }
    }

    private static Box AreaOf(Vector2 place) => new(place.X / Columns, place.Y / Rows, 1f / Columns, 1f / Rows);

    private static Panel Square(int square, RewardsItemClass? prize, bool isCurrent)
    {
        var way = places[(square + 1) % places.Length] - places[square];
        var tint = square == 0 ? Style.Price : Style.Accent;
        var panel = new Panel
        {
            Area = AreaOf(places[square]),
            Left = 5,
            Top = 5,
            Right = 5,
            Bottom = 5,
            Corner = 18,
            Colour = Style.Raised.Mix(tint, isCurrent || square == 0 ? 0.25f : 0.05f),
            LowerColour = Style.Glass,
            Line = isCurrent ? tint : Style.Line,
            Children =
            [
                new Heading(square == 0 ? QuestTexts.Start : $"{square}", 18)
                {
                    Left = 14,
                    Top = 10,
                    Colour =
                        square == 0 ? tint
                        : isCurrent ? Style.TextColour
                        : Style.Dim,
                    Wraps = false,
                },
                new Image(
                    way.X > 0 ? Icons.Right
                        : way.X < 0 ? Icons.Left
                        : way.Y > 0 ? Icons.Down
                        : Icons.Up,
                    Style.Faint,
                    22
                )
                {
                    Right = 12,
                    Bottom = 12,
                },
            ],
        };
        if (prize != null)
            panel.Add(new VL_SimpleItemIcon(prize, 100));
        else if (!isCurrent)
            panel.Add(new Image(square == 0 ? Icons.Trophy : Icons.Shoe, square == 0 ? tint : Style.Faint.Fade(0.35f), 56));
        return panel;
    }

    private sealed class Die : Element
    {
        public int Pips { get; set; } = 3;

        protected override void Draw(Painter painter)
        {
            var (box, pip) = (new Box(0, 0, Size.X, Size.Y), Size.X * 0.19f);
            painter.Shadow(box, Style.Accent.Fade(0.3f), 20, 40);
            painter.Fill(box, Colour.White, Style.Dim, 20);
            for (var index = 0; index < Pips; index++)
            {
                var at = Size * (Pips == 1 ? 0.5f : 0.26f + 0.48f * index / (Pips - 1));
                painter.Fill(new(at.X - pip / 2, at.Y - pip / 2, pip, pip), Style.Raised, null, pip / 2);
            }
        }
    }

    private sealed class Token : WarriorView
    {
        private float turned;

        /// <summary>Runs in a direction of the screen; zero stands and faces the player.</summary>
        public void Run(Vector2 way)
        {
            var turn = way.Y < 0 ? 160 : way.X * 80;
            Turn(turn - turned);
            turned = turn;
            Body.Get<Animator>()!.Set(Parameters.Run, way != Vector2.Zero);
        }
    }
}

namespace GreyBastion.Tests;

public sealed class LayoutTests
{
    [Theory]
    [InlineData(1024, 640, 1334, 833.75f)]
    [InlineData(1334, 750, 1334, 750)]
    [InlineData(2560, 1080, 1777.78f, 750)]
    public void A_page_keeps_its_shape_in_every_window(int width, int height, float canvasWidth, float canvasHeight)
    {
        using var screen = new Screen(800, 600);
        Element corner,
            fill,
            middle,
            side,
            line,
            rest,
            end;
        screen.World.Add(
            new Panel
            {
                Children =
                [
                    corner = new Group
                    {
                        Right = 20,
                        Bottom = 10,
                        Width = 100,
                        Height = 50,
                    },
                    fill = new Group
                    {
                        Left = 30,
                        Right = 30,
                        Top = 40,
                        Height = 60,
                    },
                    middle = new Group { Width = 200, Height = 100 },
                    side = new Group { Area = new(0.5f, 0, 0.5f, 1), Left = 8 },
                    line = new Row(10)
                    {
                        Left = 0,
                        Right = 0,
                        Top = 0,
                        Height = 40,
                        Padding = new(20, 0),
                        Children =
                        [
                            new Group { Width = 50 },
                            rest = new Group(),
                            new Group { Width = 30, IsActive = false },
                            end = new Group { Width = 70, Height = 20 },
                        ],
                    },
                ],
            }
        );
        screen.World.Interface.Resize(width, height);
        Same(new(canvasWidth - 120, canvasHeight - 60, 100, 50), corner);
        Same(new(30, 40, canvasWidth - 60, 60), fill);
        Same(new(canvasWidth / 2 - 100, canvasHeight / 2 - 50, 200, 100), middle);
        Same(new(canvasWidth / 2 + 8, 0, canvasWidth / 2 - 8, canvasHeight), side);
        Same(new(80, 0, canvasWidth - 180, 40), rest);
        Same(new(canvasWidth - 90, 10, 70, 20), end);
    }

    [Fact]
    public void What_grows_moves_what_stands_below_it()
    {
        using var screen = new Screen();
        Label story;
        TextButton next;
        var box = screen.World.Add(
            new Panel
            {
                Width = 300,
                Layout = Layout.Column(10),
                Padding = 20,
                Children = [story = new("One line"), next = new("Next")],
            }
        );
        var (height, top) = (box.Size.Y, next.Bounds.Top);
        story.Text = "The lift stops between two floors, and something is scratching at the door. Nobody has come up here for years.";
        Assert.True(box.Size.Y > height + 30);
        Assert.Equal(next.Bounds.Bottom, box.Bounds.Bottom - 20, 2);
        story.IsActive = false;
        Assert.Equal(box.Bounds.Top + 20, next.Bounds.Top, 2);
        Assert.NotEqual(top, next.Bounds.Top);
    }

    [Fact]
    public void A_row_is_as_high_as_a_text_that_wraps_in_its_half()
    {
        using var screen = new Screen();
        Label text;
        Row row;
        screen.World.Add(
            new Panel
            {
                Width = 400,
                Layout = Layout.Column(),
                Children =
                [
                    row = new Row
                    {
                        Children = [text = new("Fire attack, and again for every 75") { Grow = 1 }, new Label("New") { Grow = 1 }],
                    },
                ],
            }
        );
        Assert.InRange(text.TextBounds.Height, 30, row.Size.Y + 0.5f);
    }

    [Fact]
    public void An_element_keeps_its_position_when_it_is_reparented()
    {
        using var screen = new Screen();
        Element bag,
            slot,
            sword;
        screen.World.Add(
            new Group
            {
                Children =
                [
                    bag = new Group
                    {
                        Left = 100,
                        Top = 100,
                        Width = 80,
                        Height = 80,
                        Children = [sword = new Group { Width = 40, Height = 40 }],
                    },
                    slot = new Group
                    {
                        Right = 100,
                        Bottom = 50,
                        Width = 60,
                        Height = 60,
                        Scale = 2,
                    },
                ],
            }
        );
        var place = sword.Bounds;
        sword.SetParent(slot, keepWorldPose: true);
        Assert.Equal(place.Centre.X, sword.Bounds.Centre.X, 2);
        Assert.Equal(place.Centre.Y, sword.Bounds.Centre.Y, 2);
        sword.Offset = default;
        Assert.Equal(slot.Bounds.Centre, sword.Bounds.Centre);
    }

    private static void Same(Box expected, Element element)
    {
        var actual = element.Bounds;
        Assert.True(
            MathF.Abs(expected.Left - actual.Left)
                + MathF.Abs(expected.Top - actual.Top)
                + MathF.Abs(expected.Width - actual.Width)
                + MathF.Abs(expected.Height - actual.Height)
                < 0.1f,
            $"{expected} but {actual}"
        );
    }

    [Fact]
    public void A_safe_area_within_an_open_page_follows_the_screen_s_margins()
    {
        using var screen = new Screen();
        Element inside;
        screen.World.Add(new Panel { Children = [new SafeArea { Children = [inside = new Group { Left = 5 }] }] });
        screen.Wait();
        foreach (var notch in (ReadOnlySpan<float>)[60, 0])
        {
            screen.World.Interface.SafeMargins = new(notch, 0, 0, 0);
            screen.Wait();
            Assert.Equal(notch + 5, inside.Bounds.Left, 0.1f);
        }
    }

    [Fact]
    public void What_a_page_shows_of_the_world_stays_in_place_while_the_page_moves()
    {
        using var screen = new Screen();
        var stage = new SceneObject("Stage") { LocalPosition = new(0, -500, 0) };
        Element page;
        screen.World.Add(page = new Panel { Left = 100, Children = [stage] });
        screen.Wait();
        page.LocalPosition += new Vector3(0, 17, 0);
        Assert.Equal(new Vector3(0, -500, 0), stage.Position);
    }

    [Fact]
    public void Wide_rings_leave_room_for_letters_on_the_largest_screens()
    {
        using var screen = new Screen(7680, 4320);
        screen.World.Add(new Rings { Children = [new Label("Stars")] });
        Assert.Equal("Stars", Assert.Single(screen.World.Interface.WrittenTexts()).Text);
    }

    private sealed class Rings : Panel
    {
        protected override void Draw(Painter painter)
        {
            for (var radius = 100; radius <= 400; radius += 100)
                painter.Border(new(0, 0, 2 * radius, 2 * radius), Style.Line, radius);
        }
    }
}

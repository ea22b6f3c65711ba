/*
 * Drives a session with weighted random input. Play repeats an action, a short pause and the
 * checks until its time is up, while CalmDown presses only what should lead back to control. Both
 * record their actions through Note, and Describe joins these with the state of the screen into
 * the text of a failure. The choices come from the Random passed in, so adding or reordering a
 * draw changes the whole game that a seed stands for.
 */
namespace GreyBastion.Tests;

/// <summary>Presses whatever a player can press, in any order, and checks the totals after each press.</summary>
internal sealed class RandomPlayer(Session session, Random random)
{
    private const int MaxCalmPresses = 60,
        ShownActions = 25;

    /// <summary>
    /// The ranges follow the numeric order of the Key enum, so a key added between Escape and Up
    /// would join the presses by itself.
    /// </summary>
    private static readonly Key[] keys =
    [
        .. Enum.GetValues<Key>()
            .Where(static key => key is >= Key.A and <= Key.Z or >= Key.D1 and <= Key.D5 or >= Key.Escape and <= Key.Up),
        Key.Space,
        Key.LeftShift,
    ];

    private static readonly Key[] walkKeys = [Key.W, Key.A, Key.S, Key.D];
    private static readonly (int Width, int Height)[] sizes = [(1334, 750), (3440, 1440), (1024, 640), (800, 1000)];
    private static readonly Currency[] currencies = [Currency.Coins, Currency.Gems, Currency.PvpPoints, Currency.Energy];

    private readonly List<string> actions = [];

    private Screen Screen => session.Screen;

    private World World => Screen.World;

    /// <summary>
    /// The null check on the interface comes before the battle is read, so the order of these
    /// conditions matters.
    /// </summary>
    private static bool IsWarriorInControl =>
        !MapManager.onLoading && InterfaceManager.instance is { IsInControl: true } && !BattleManager.instance!.isPauseBattle;

    /// <summary>
    /// The character customization page counts as control without being asked whether it is
    /// interactable.
    /// </summary>
    private static bool IsInControl =>
        IsWarriorInControl
        || !MapManager.onLoading && PageStack.Top is ScenePage { IsInteractable: true } or UICustomizationCharacterManager;

    /// <summary>Plays for a while, or until the game is quit, and returns the seconds played.</summary>
    public float Play(float seconds)
    {
        // Time is measured in game ticks, including those that the actions use themselves. The
        // last action may run past the limit, so the result can exceed the seconds asked for.
        var start = World.Ticks;
        while (Played() < seconds && !World.IsQuitting)
        {
            Note(Act());
            // Pauses for 0, 0.2 or 0.4 seconds, so some actions follow each other with no pause at
            // all.
            session.Run(random.Next(3) * 0.2f);
            if (Cutscene.IsPlaying && NewSettingUI.instance != null)
                Assert.Fail($"A cut-scene plays behind the pause menu. {Describe()}");
            // The balance is read only when a profile exists, which need not be so at the title.
            foreach (var currency in currencies)
                if (SaveDataManager.HasProfile && currency.BalanceOf(Session.Profile) < 0)
                    Assert.Fail($"{currency} is negative. {Describe()}");
        }
        return Played();

        float Played() => (World.Ticks - start) * Clock.Delta;
    }

    /// <summary>Lets go of everything, then backs out of pages and answers those that insist; false when that leads nowhere.</summary>
    public bool CalmDown()
    {
        World.Input.ReleaseAll();
        // Kept across the whole attempt, so that repeated clicks work through different buttons
        // instead of hitting the same one.
        var tried = new HashSet<Button>();
        for (var presses = 0; presses < MaxCalmPresses; presses++)
        {
            session.Run(0.5f);
            if (World.IsQuitting || IsInControl)
                return true;
            // Presses 0 to 4 are Escape, 5 is a click, 6 is Escape again, and so on. Clicks are
            // needed for pages that Escape does not close.
            Note(presses < 4 || presses % 2 == 0 ? Tap(Key.Escape) : ClickButton(prefersMain: true, tried));
        }
        return false;
    }

    public string Describe() =>
        $"Scene {MapManager.Scene}, loading {MapManager.onLoading}, cut-scene {Cutscene.IsPlaying}, paused {BattleManager.instance?.isPauseBattle}."
        + $"\nPages: {string.Join(", ", PageStack.Pages.Select(static page => page.Name))}"
        + $"\nOn the screen: {string.Join(" | ", Screen.Words)}"
        + $"\nLast actions: {string.Join(", ", actions)}";

    private void Note(string action)
    {
        actions.Add(action);
        if (actions.Count > ShownActions)
            actions.RemoveAt(0);
    }

    /// <summary>
    /// The arms are tried in order, so a draw whose condition fails falls through to the next one
    /// that fits. A 30 means Walk when the warrior is in control, but ClickButton when a menu is
    /// open. Clicks thus rise from 17 in a hundred to 62 without control.
    /// </summary>
    private string Act() =>
        random.Next(100) switch
        {
            < 25 when IsWarriorInControl && MapManager.Scene == MapManager.Basement => VisitSpot(),
            < 25 when IsWarriorInControl => Fight(),
            < 45 when IsWarriorInControl => Walk(),
            < 62 => ClickButton(prefersMain: random.Next(4) == 0, []),
            < 68 => Tap(Key.Escape),
            < 78 => Tap(Pick(keys)),
            < 86 => TapPad(),
            < 91 => PushPad(),
            < 94 => ClickAnywhere(),
            < 96 => Touch(),
            < 98 => SwitchAway(),
            _ => Resize(),
        };

    private T Pick<T>(IReadOnlyList<T> choices) => choices[random.Next(choices.Count)];

    private string Tap(Key key)
    {
        Screen.Tap(key);
        return key.ToString();
    }

    private string Walk()
    {
        var key = Pick(walkKeys);
        World.Input.Press(key);
        session.Run(random.NextSingle());
        World.Input.Release(key);
        return $"hold {key}";
    }

    /// <summary>Lets the bot play for a moment, so that missions also come to their end.</summary>
    private string Fight()
    {
        // The upper bound is exclusive, so a fight lasts 1 to 7 seconds, turned into ticks.
        var end = World.Ticks + random.Next(1, 8) * Clock.Rate;
        // FightUntil fails the test if its condition never holds. The end tick sees to that, and
        // the other two stop the bot early when there is nothing left to control.
        session.FightUntil(() => World.Ticks >= end || World.IsQuitting || !IsWarriorInControl);
        return "fight";
    }

    /// <summary>Stands at a keeper at once, since a random walk would seldom reach one.</summary>
    private string VisitSpot()
    {
        var (spot, warrior) = (Pick(Enum.GetValues<BasementSpot>()), Session.Player.Owner);
        (warrior.Position, warrior.Heading) = (BasementStage.StandPoint(spot), BasementStage.PlaceOf(spot).Heading + 180);
        // Gives the game time to notice where the warrior stands before E is pressed.
        session.Run(0.4f);
        Screen.Tap(Key.E);
        return $"visit {spot}";
    }

    private string ClickButton(bool prefersMain, HashSet<Button> tried)
    {
        var ui = World.Interface;
        // Keeps only buttons that a press at their centre would really reach, which leaves out
        // those covered by another page.
        var buttons = ui.VisibleElements()
            .OfType<Button>()
            .Where(each => each.IsInteractable && ui.PressedBy(each.Bounds.Centre) == each)
            .ToList();
        if (buttons.Count == 0)
            return ClickAnywhere();
        // Tried buttons are dropped only while an untried one is left, so the list never becomes
        // empty. With A and B tried, a screen of A and C leaves C, but a screen of A and B keeps
        // both.
        if (!tried.IsSupersetOf(buttons))
            buttons.RemoveAll(tried.Contains);
        var button = buttons.Find(each => prefersMain && each.IsMain) ?? Pick(buttons);
        tried.Add(button);
        // The text is built before the click, which may destroy the button.
        var action =
            $"click {button.Root.Name}/{button.VisibleElements().OfType<Label>().FirstOrDefault()?.Shown ?? button.GetType().Name}";
        Screen.Click(button);
        // One click in five is doubled, as long as the first left the button in place.
        if (random.Next(5) == 0 && !button.IsDestroyed)
            Screen.Click(button);
        return action;
    }

    private string ClickAnywhere()
    {
        var button = Pick([MouseButton.Left, MouseButton.Right]);
        World.Input.MovePointer(RandomPoint());
        World.Input.Scroll(random.Next(-2, 3));
        World.Input.Press(button);
        // Holding for a moment lets the game see the press and the release at different times.
        Screen.Wait(0.1f);
        World.Input.Release(button);
        return $"{button} click";
    }

    /// <summary>Puts one or two fingers on the screen, slides them and lifts them.</summary>
    private string Touch()
    {
        // Draws 1 or 2. All fingers go down before any moves, and all move before any lifts, so
        // two fingers overlap as in a pinch.
        var fingers = random.Next(1, 3);
        for (var finger = 0; finger < fingers; finger++)
            World.Input.TouchDown(finger, RandomPoint());
        Screen.Wait(random.NextSingle() * 0.3f);
        for (var finger = 0; finger < fingers; finger++)
            World.Input.TouchMove(finger, RandomPoint());
        Screen.Wait(random.NextSingle() * 0.6f);
        for (var finger = 0; finger < fingers; finger++)
            World.Input.TouchUp(finger);
        Screen.Wait(0.1f);
        return $"touch with {fingers}";
    }

    /// <summary>
    /// The point is drawn in interface units and then converted, so it stays on the screen after a
    /// resize.
    /// </summary>
    private Vector2 RandomPoint() => World.Interface.ToScreen(World.Interface.Size * new Vector2(random.NextSingle(), random.NextSingle()));

    private string TapPad()
    {
        var button = random.Next(12);
        Screen.Tap(button);
        return $"pad {button}";
    }

    private string PushPad()
    {
        // Each axis is -1, 0 or 1, so diagonals and an empty push occur too.
        Screen.Push(random.Next(-1, 2), random.Next(-1, 2));
        return "d-pad";
    }

    private string SwitchAway()
    {
        // Focus comes back within the same action, so later input is never sent to a game without
        // focus.
        World.SetFocus(false);
        Screen.Wait(0.2f);
        World.SetFocus(true);
        return "switch away";
    }

    private string Resize()
    {
        // The size is not put back, so the actions that follow are played at it.
        var (width, height) = Pick(sizes);
        World.Interface.Resize(width, height);
        Screen.Wait();
        return $"resize to {width}x{height}";
    }
}

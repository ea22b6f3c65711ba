using System.Globalization;

namespace GreyBastion.Fight;

/// <summary>The player's arrangement of the touch buttons.</summary>
/// <param name="Offsets">How far each button, by its id, was moved from its usual place.</param>
/// <param name="Opacity">The opacity of all of them.</param>
public sealed record TouchLayout(IReadOnlyDictionary<int, Vector2> Offsets, float Opacity)
{
    /// <summary>The lowest opacity, at which the buttons can still be found.</summary>
    public const float MinOpacity = 0.2f;

    private const string LayoutKey = "ButtonCustomizationCoordinate",
        OpacityKey = "ButtonAlphaKey";
    private const int FirstWeaponId = 8;

    private static readonly Dictionary<PlayerAction, int> ids = new()
    {
        [PlayerAction.Attack] = 0,
        [PlayerAction.Sprint] = 1,
        [PlayerAction.Skill] = 2,
        [PlayerAction.Roll] = 3,
        [PlayerAction.Reload] = 4,
        [PlayerAction.Potion] = 5,
        [PlayerAction.Lock] = 6,
        [PlayerAction.CombatSkill] = 7,
        [PlayerAction.Strong] = 11,
        [PlayerAction.NextTarget] = 12,
        [PlayerAction.Counter] = 20,
        [PlayerAction.Emote] = 21,
        [PlayerAction.FirstSkill] = 22,
        [PlayerAction.SecondSkill] = 23,
        [PlayerAction.ThirdSkill] = 24,
    };

    private static readonly WorldLocal<Holder> current = new(static () => new Holder { Layout = Load() });

    /// <summary>Every button in its usual place.</summary>
    public static TouchLayout Default { get; } = new(new Dictionary<int, Vector2>(), 1);

    /// <summary>The stored arrangement.</summary>
    public static TouchLayout Current => current.Value.Layout;

    /// <summary>The buttons that can be moved, with their ids.</summary>
    public static IEnumerable<(int Id, Button Button)> ButtonsOf(ActionBar actions, Element weapons) =>
        actions
            .Children.SelectMany(static child => child is ButtonSubSkill ? child.Children : [child])
            .OfType<ActionButton>()
            .Where(static button => ids.ContainsKey(button.Action))
            .Select(static button => (ids[button.Action], (Button)button))
            .Concat(weapons.Children.OfType<Button>().Select(static (slot, index) => (FirstWeaponId + index, slot)));

    /// <summary>Moves a button as far as it stays on the screen.</summary>
    public static void Move(Button button, Vector2 by)
    {
        var (box, screen) = (button.Bounds, World.Current.Interface.Size);
        button.Offset += Vector2.Clamp(by, new(-box.Left, box.Bottom - screen.Y), new(screen.X - box.Right, box.Top));
    }

    /// <summary>Arranges a set of buttons. They may have been moved on a larger screen, and stay on this one.</summary>
    public void Apply(ActionBar actions, Element weapons)
    {
        actions.Opacity = weapons.Opacity = Opacity;
        foreach (var (id, button) in ButtonsOf(actions, weapons))
        {
            var offset = Offsets.GetValueOrDefault(id);
            // A hidden button has no place yet.
            var isPlaced = button.IsActiveInWorld && offset != default;
            button.Offset = isPlaced ? default : offset;
            if (isPlaced)
                Move(button, offset);
        }
    }

    /// <summary>Stores this arrangement, which the HUD then takes over, and tells the player.</summary>
    public void Save()
    {
        var store = World.Current.Preferences;
        var entries = Offsets
            .OrderBy(static entry => entry.Key)
            .Select(static entry => FormattableString.Invariant($"{entry.Key},{entry.Value.X},{entry.Value.Y}"));
        store.Set(LayoutKey, string.Join('#', entries));
        store.Set(OpacityKey, Opacity);
        store.Flush();
        current.Value.Layout = this;
        UIMessageManager.StartMessage(GameLanguageManager.GetStringById(SettingTexts.LayoutSaved));
    }

    private static TouchLayout Load()
    {
        var (store, offsets) = (World.Current.Preferences, new Dictionary<int, Vector2>());
        foreach (var entry in store.GetText(LayoutKey).Split('#'))
            if (entry.Split(',').Select(Number).ToArray() is [{ } id, { } x, { } y, ..])
                offsets[(int)id] = new(x, y);
        return new(offsets, Math.Clamp(Number(store.GetText(OpacityKey)) ?? 1, MinOpacity, 1));

        static float? Number(string text) =>
            float.TryParse(text, CultureInfo.InvariantCulture, out var value) && float.IsFinite(value) ? value : null;
    }

    private sealed class Holder
    {
        public required TouchLayout Layout { get; set; }
    }
}

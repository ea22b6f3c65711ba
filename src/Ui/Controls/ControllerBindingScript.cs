using GreyBastion.Art;
using static GreyBastion.Ui.BindFunction;

namespace GreyBastion.Ui;

/// <summary>The page that rebinds the gamepad. It edits a copy, which only Save puts into use.</summary>
[Template("Corvin/UI_BindBtn")]
public sealed class ControllerBindingScript : FullPage
{
    private readonly List<Action> refreshers = [];
    private readonly Dictionary<BindFunction, Text> names = [];
    private readonly Note conflict = new() { Colour = Style.Error.Mix(Style.TextColour, 0.35f) };
    private PadBindings edited = PadBindings.Load();

    /// <summary>The page, with the stored bindings.</summary>
    public ControllerBindingScript()
        : base(SettingTexts.Gamepad)
    {
        (Subtitle, Currencies) = (SettingTexts.RebindHint, []);
        Content =
        [
            Group(
                Binder(Bind_Communicate, SettingTexts.BindInteract),
                Binder(Bind_Attack, SettingTexts.BindAttack),
                Binder(Bind_HeavyAttack, SettingTexts.BindHeavyAttack),
                Binder(Bind_RageAttack, SettingTexts.BindRage),
                Binder(Bind_Dodge, SettingTexts.BindDodge),
                Binder(Bind_Counter, HudTexts.Counter),
                Binder(Bind_Sprint, SettingTexts.BindSprint),
                Binder(Bind_Lock, SettingTexts.BindLock),
                Binder(Bind_ChangeTarget, SettingTexts.BindChangeTarget),
                Binder(Bind_Reload, SettingTexts.BindReload)
            ),
            Group(
                Binder(Bind_Health, SettingTexts.BindPotion),
                Binder(Bind_CombatSkill, SettingTexts.BindCombatSkill),
                Binder(Bind_NextItem, SettingTexts.BindNextItem),
                Binder(Bind_Item1, Numbered(SettingTexts.BindItem, 1)),
                Binder(Bind_Item2, Numbered(SettingTexts.BindItem, 2)),
                Binder(Bind_Item3, Numbered(SettingTexts.BindItem, 3)),
                Binder(Bind_NextWeapon, SettingTexts.BindNextWeapon),
                Binder(Bind_Weapon1, Numbered(SettingTexts.BindWeapon, 1)),
                Binder(Bind_Weapon2, Numbered(SettingTexts.BindWeapon, 2)),
                Binder(Bind_Weapon3, Numbered(SettingTexts.BindWeapon, 3))
            ),
            new Column(12)
            {
                Width = 480,
                Children =
                [
                    Group(
                        Binder(Bind_Left_Analogy_X, SettingTexts.BindMoveX),
                        Binder(Bind_Left_Analogy_Y, SettingTexts.BindMoveY),
                        Binder(Bind_Right_Analogy_X, SettingTexts.BindLookX),
                        Binder(Bind_Right_Analogy_Y, SettingTexts.BindLookY)
                    ),
                    conflict,
                    Preset(SettingTexts.Default, PadBindings.Default),
                    Preset(SettingTexts.TriggerLayout, PadBindings.OnTriggers),
                    new TextButton(SettingTexts.Save)
                    {
                        IsMain = true,
                        Height = 56,
                        Sound = null,
                        Clicked = PressSave,
                    },
                ],
            },
        ];
    }

    /// <inheritdoc/>
    public override void Refresh()
    {
        refreshers.ForEach(static refresh => refresh());
        var shared = names.Keys.FirstOrDefault(function => Sharing(function).Count > 1);
        conflict.IsActive = Sharing(shared).Count > 1;
        conflict.Text = GameLanguageManager.Format(
            KeyTexts.UsedTwice,
            ("<KEY>", edited[shared].Label),
            ("<ACTIONS>", string.Join(", ", Sharing(shared).Select(function => $"{names[function]}")))
        );
    }

    /// <inheritdoc/>
    protected override void OnBack()
    {
        if (edited.IsSame(PadBindings.Current))
            Close();
        else
            UIMessageManager.MakeYesNoBox(KeyTexts.LeaveUnsaved, "", Close);
    }

    private static string Numbered(int text, int number) => $"{GameLanguageManager.GetStringById(text)} {number}";

    private static Section Group(params IReadOnlyList<Element> rows) =>
        new()
        {
            Grow = 1,
            Layout = Layout.Column(0),
            Children = rows,
        };

    /// <summary>The functions on the same input as one of them; none if it has no input.</summary>
    private List<BindFunction> Sharing(BindFunction function) =>
        edited[function] == PadInput.None ? [] : [.. names.Keys.Where(other => edited[other] == edited[function])];

    private TextButton Preset(Text name, Func<PadBindings> make)
    {
        var (button, preset) = (new TextButton(name) { Height = 44 }, make());
        button.Clicked = () =>
        {
            edited = make();
            Refresh();
        };
        refreshers.Add(() => button.IsOn = edited.IsSame(preset));
        return button;
    }

    private Row Binder(BindFunction function, Text name)
    {
        var isStick = PadBindings.Sticks.Contains(function);
        names[function] = name;
        var binding = new TextButton
        {
            Width = 96,
            Clicked = () => new PadCaptureDialog(name, isStick, input => edited[function] = input).Open(),
        };
        var clear = new IconButton(Icons.Cross, SettingTexts.Clear, WhileOpen(() => edited[function] = PadInput.None), 32);
        var invert = new Toggle(SettingTexts.Invert)
        {
            Width = 112,
            IsActive = isStick,
            Changed = isOn => edited.SetReverse(function, isOn),
        };
        refreshers.Add(() =>
        {
            var isBound = edited[function] != PadInput.None;
            (binding.Text, clear.IsShown, invert.IsOn) = (isBound ? edited[function].Label : "–", isBound, edited.IsReversed(function));
            binding.TextColour = Sharing(function).Count > 1 ? Style.Error : Style.TextColour;
        });
        return new(across: Align.Centre) { Grow = 1, Children = [new Label(name) { Grow = 1 }, invert, binding, clear] };
    }

    private void PressSave()
    {
        edited.SaveBinding();
        UIMessageManager.StartMessage(GameLanguageManager.GetStringById(SettingTexts.ControlsSaved));
        SoundHandler.instance?.PlayChangeSlot();
    }
}

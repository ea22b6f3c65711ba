using GreyBastion.Art;
using static GreyBastion.Ui.BindFunction;

namespace GreyBastion.Ui;

/// <summary>The page that rebinds the gamepad.</summary>
[Template("Corvin/UI_BindBtn")]
public sealed class ControllerBindingScript : BindingPage<BindFunction>
{
    private PadBindings edited = PadBindings.Load();

    /// <summary>The page, with the stored bindings.</summary>
    public ControllerBindingScript()
        : base(SettingTexts.Gamepad, SettingTexts.RebindHint) =>
        Content = [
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
                    Conflict,
                    Preset(SettingTexts.Default, PadBindings.Default),
                    Preset(SettingTexts.TriggerLayout, PadBindings.OnTriggers),
                    SaveButton(whyNot: WhyUnplayable),
                ],
            },
        ];

    /// <inheritdoc/>
    protected override bool HasChanges => !edited.IsSame(PadBindings.Current);

    /// <inheritdoc/>
    protected override (string, IReadOnlyList<BindFunction>) Shared =>
        Names.Keys.Select(Sharing).FirstOrDefault(static functions => functions.Count > 1) is { } shared
            ? (edited[shared[0]].Label, shared)
            : ("", []);

    /// <inheritdoc/>
    protected override void Save() => edited.SaveBinding();

    /// <summary>The functions on the same input as one of them; none if it has no input.</summary>
    private List<BindFunction> Sharing(BindFunction function) =>
        edited[function] == PadInput.None ? [] : [.. Names.Keys.Where(other => edited[other] == edited[function])];

    private TextButton Preset(Text name, Func<PadBindings> make)
    {
        var (button, preset) = (new TextButton(name) { Height = 44 }, make());
        button.Clicked = () =>
        {
            edited = make();
            Refresh();
        };
        OnRefresh(() => button.IsOn = edited.IsSame(preset));
        return button;
    }

    private Row Binder(BindFunction function, Text name)
    {
        var isStick = PadBindings.Sticks.Contains(function);
        Names[function] = name;
        var binding = new TextButton
        {
            Width = 96,
            Clicked = () => new PadCaptureDialog(name, isStick, input => edited[function] = input).Open(),
        };
        FirstFocus ??= binding;
        var clear = new IconButton(Icons.Cross, SettingTexts.Clear, WhileOpen(() => edited[function] = PadInput.None), 32);
        var invert = new Toggle(SettingTexts.Invert)
        {
            Width = 112,
            IsActive = isStick,
            Changed = isOn => edited.SetReverse(function, isOn),
        };
        OnRefresh(() =>
        {
            var isBound = edited[function] != PadInput.None;
            (binding.Text, clear.IsShown, invert.IsOn) = (isBound ? edited[function].Label : "–", isBound, edited.IsReversed(function));
            binding.TextColour = Sharing(function).Count > 1 ? Style.Error : Style.TextColour;
        });
        return new(across: Align.Centre) { Grow = 1, Children = [new Label(name) { Grow = 1 }, invert, binding, clear] };
    }

    private Text WhyUnplayable() =>
        edited.Unreachable is { } function
            ? GameLanguageManager.Format(KeyTexts.NeedsButton, ("<ACTION>", $"{Names[function]}"))
            : default(Text);
}

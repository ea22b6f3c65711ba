using GreyBastion.Art;

namespace GreyBastion.Ui;

/// <summary>The page that rebinds keys and mouse buttons.</summary>
public sealed class KeyBindingPage : BindingPage<PlayerAction>
{
    private KeyBindings edited = KeyBindings.Load();

    /// <summary>The page, with the stored bindings.</summary>
    public KeyBindingPage()
        : base(KeyTexts.Title, KeyTexts.RebindHint) =>
        Content = [
            Group(
                Binder(PlayerAction.Forward, KeyTexts.Forward),
                Binder(PlayerAction.Backward, KeyTexts.Backward),
                Binder(PlayerAction.StepLeft, KeyTexts.StepLeft),
                Binder(PlayerAction.StepRight, KeyTexts.StepRight),
                Binder(PlayerAction.Sprint, SettingTexts.BindSprint),
                Binder(PlayerAction.Roll, SettingTexts.BindDodge),
                Binder(PlayerAction.Counter, HudTexts.Counter),
                Binder(PlayerAction.Lock, SettingTexts.BindLock),
                Binder(PlayerAction.NextTarget, SettingTexts.BindChangeTarget),
                Binder(PlayerAction.Use, KeyTexts.Use)
            ),
            Group(
                Binder(PlayerAction.Attack, SettingTexts.BindAttack),
                Binder(PlayerAction.Strong, SettingTexts.BindHeavyAttack),
                Binder(PlayerAction.Skill, SettingTexts.BindRage),
                Binder(PlayerAction.Potion, SettingTexts.BindPotion),
                Binder(PlayerAction.Reload, SettingTexts.BindReload),
                Binder(PlayerAction.CombatSkill, SettingTexts.BindCombatSkill),
                Binder(PlayerAction.NextSkill, SettingTexts.BindNextItem),
                Binder(PlayerAction.FirstSkill, Numbered(SettingTexts.BindItem, 1)),
                Binder(PlayerAction.SecondSkill, Numbered(SettingTexts.BindItem, 2)),
                Binder(PlayerAction.ThirdSkill, Numbered(SettingTexts.BindItem, 3))
            ),
            new Column(12)
            {
                Grow = 1,
                Children =
                [
                    Group(
                        Binder(PlayerAction.FirstWeapon, Numbered(SettingTexts.BindWeapon, 1)),
                        Binder(PlayerAction.SecondWeapon, Numbered(SettingTexts.BindWeapon, 2)),
                        Binder(PlayerAction.ThirdWeapon, Numbered(SettingTexts.BindWeapon, 3)),
                        Binder(PlayerAction.Emote, KeyTexts.Emote),
                        Binder(PlayerAction.Bag, KeyTexts.Bag),
                        Binder(PlayerAction.Pages, KeyTexts.Pages),
                        Binder(PlayerAction.FollowHint, KeyTexts.FollowHint),
                        Binder(PlayerAction.FreePointer, KeyTexts.FreePointer)
                    ),
                    Conflict,
                    new Row(12)
                    {
                        Children =
                        [
                            new TextButton(SettingTexts.Default)
                            {
                                Grow = 1,
                                Height = 56,
                                DisabledReason = () => edited.IsSame(new()) ? SettingTexts.NothingToReset : default(Text),
                                Clicked = () =>
                                {
                                    edited = new();
                                    Refresh();
                                },
                            },
                            SaveButton(grow: 1, WhyUnplayable),
                        ],
                    },
                ],
            },
        ];

    /// <inheritdoc/>
    protected override bool HasChanges => !edited.IsSame(KeyBindings.Current);

    /// <inheritdoc/>
    protected override (string, IReadOnlyList<PlayerAction>) Shared =>
        edited.Shared == Key.None ? ("", []) : (KeyBindings.LabelOf(edited.Shared), [.. edited.ActionsOn(edited.Shared)]);

    /// <inheritdoc/>
    protected override void Save() => edited.Save();

    private Row Binder(PlayerAction action, Text name)
    {
        Names[action] = name;
        return new(6, across: Align.Centre)
        {
            Grow = 1,
            Children =
            [
                new Label(name) { Grow = 1 },
                .. Enumerable.Range(0, KeyBindings.PerAction).Select(slot => KeyButton(action, slot)),
            ],
        };
    }

    private TextButton KeyButton(PlayerAction action, int slot)
    {
        var button = new TextButton { Width = 84, Padding = new(4, 4) };
        FirstFocus ??= button;
        button.Clicked = () => new KeyCaptureDialog(Names[action], key => edited.Bind(action, slot, key)).Open();
        OnRefresh(() =>
        {
            var key = edited.KeyOf(action, slot);
            button.Text = key == Key.None ? "–" : KeyBindings.LabelOf(key);
            button.TextColour = edited.ActionsOn(key).Count > 1 ? Style.Error : Style.TextColour;
        });
        return button;
    }

    private Text WhyUnplayable() =>
        edited.Unreachable is { } action ? GameLanguageManager.Format(KeyTexts.NeedsKey, ("<ACTION>", $"{Names[action]}")) : default(Text);
}

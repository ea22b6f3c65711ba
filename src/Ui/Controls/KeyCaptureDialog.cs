namespace GreyBastion.Ui;

/// <summary>Waits for a key or a mouse button. It stays until that is released, so that the press does nothing on the page below.</summary>
public sealed class KeyCaptureDialog : DialogPage
{
    private static readonly Key[] candidates = [.. Enum.GetValues<Key>().Where(KeyBindings.CanBind), Key.Delete];

    private readonly Action<Key> captured;
    private Key? key;

    /// <param name="name">The action that is being bound.</param>
    /// <param name="captured">Receives the key, or none if the player clears it; not called if he cancels.</param>
    public KeyCaptureDialog(Text name, Action<Key> captured)
        : base(name, 420)
    {
        (this.captured, HasCloseButton, Tier) = (captured, false, Tier.Dialog);
        Content = [new Label(KeyTexts.PressAKey, 18) { Align = Align.Centre }, new Note(KeyTexts.CancelHint) { Align = Align.Centre }];
    }

    /// <inheritdoc/>
    protected override void OnTick()
    {
        var input = World.Current.Input;
        // The second half of a double click is no answer yet.
        if (key == null && Age > Interface.ReactionTime)
            key = Array.Find(candidates, input.WasPressed) is not Key.None and var pressed ? pressed : null;
        if (key is not { } held || input.IsDown(held))
            return;
        captured(held == Key.Delete ? Key.None : held);
        Close();
    }

    /// <summary>A click beside the box is one to capture; only Escape and the gamepad go back.</summary>
    protected override void OnBack()
    {
        if (!World.Current.Input.IsDown(Key.MouseLeft) && key == null)
            Close();
    }

    [PageSample]
    private static void Sample() => new KeyCaptureDialog(SettingTexts.BindDodge, static _ => { }).Open();
}

using System.ComponentModel;
using System.Diagnostics;

namespace GreyBastion.Game;

/// <summary>The platform's services. A desktop has a browser but no sign-in provider and no notifications; what needs them stays hidden.</summary>
public sealed class OutsideServices
{
    private static readonly WorldLocal<OutsideServices> current = new(static () => new());

    /// <summary>The services of this run.</summary>
    public static OutsideServices Current => current.Value;

    /// <summary>The outside accounts that can be used.</summary>
    public Dictionary<SignInMethod, ISignInProvider> SignIn { get; } = [];

    /// <summary>The notification service, if there is one.</summary>
    public INotificationService? Notifications { get; set; }

    /// <summary>Opens a web or mail link.</summary>
    public Action<string> OpenLink { get; set; } = OpenWithSystem;

    private static void OpenWithSystem(string link)
    {
        try
        {
            Process.Start(new ProcessStartInfo(link) { UseShellExecute = true })?.Dispose();
        }
        catch (Win32Exception)
        {
            World.Current.Input.Clipboard = link;
            UIMessageManager.StartMessage(LinkTexts.LinkCopied);
        }
    }
}

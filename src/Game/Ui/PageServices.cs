/*
 * Wires the current world's interface to the game: text lookup, sounds, language changes and two
 * profile events. Connect sets these up on each call, while the templates are registered only on
 * the first call in the process. The world must already be current when it runs, as its interface
 * and profile events are taken from there.
 */
namespace GreyBastion.Game;

/// <summary>Connects the interface to the game's texts and sounds, and registers all templates.</summary>
public static class PageServices
{
    /// <summary>
    /// The Lazy's value is of no use; reading it is what runs the registration, once only.
    /// </summary>
    private static readonly Lazy<bool> templates = new(static () =>
    {
        TemplateAttribute.ProvideAll(typeof(PageServices).Assembly);
        EnemyUnit.Provide();
        Projectiles.Provide();
        ItemSprites.Provide();
        return true;
    });

    /// <summary>Call it once when a game starts.</summary>
    public static void Connect()
    {
        _ = templates.Value;
        var pages = World.Current.Interface;
        pages.TextOf = GameLanguageManager.GetStringById;
        pages.PlaySound = static name => SoundHandler.Play(name);
        GameLanguageManager.OnRefreshLanguage += pages.RefreshTexts;

        ProfileEvents.Current.MailReceived += static () =>
            UIMessageManager.instance?.StartMessage(GameLanguageManager.GetStringById(GearTexts.BagFull), 2);
        // Without a running battle or a player in it, nothing happens.
        ProfileEvents.Current.EquipmentChanged += static fromMenu =>
            BattleManager.instance?.player?.RefreshWeaponAndEqiupmentAbilities(fromMenu);
    }
}

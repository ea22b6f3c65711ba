using System.Numerics;
using GreyBastion.Art;

namespace GreyBastion.Desktop;

/// <summary>
/// A sample gear bag that serves as the pattern for pages. This file holds the behaviour; the element tree is in GalleryBag.Page.cs.
/// </summary>
internal sealed partial class GalleryBag : Behaviour
{
    private static readonly SampleWeapon[] all = SampleWeapon.Make();

    private readonly SampleWeapon[] worn = [all[0], all[9], all[17]];
    private SampleWeapon[] shown = all;
    private SampleWeapon chosen = all[1];

    private int Power => 9_300 + worn.Sum(static weapon => weapon.Power) / 4;

    /// <inheritdoc/>
    protected override void OnCreate()
    {
        BackBtnScript.StaticAddExit(Close);
        ShowTab(0);
        Choose(all[1]);
        power.Value = Power;
        Tween.Value(Page, 0, 1, Style.OpenTime, part => Page.Opacity = part).WithEase(Ease.OutQuad);
        Tween.Value(Page, 1.04f, 1, Style.OpenTime, size => Page.Scale = size).WithEase(Ease.OutQuad);
    }

    private void ShowTab(int tab)
    {
        shown = [.. all.Where(weapon => tab == 0 || tab == 1 && !weapon.IsRanged || tab == 2 && weapon.IsRanged)];
        Sort(sorting.Selected);
    }

    private void Sort(int by)
    {
        shown =
            by == 0
                ? [.. shown.OrderByDescending(static weapon => weapon.Power)]
                : [.. shown.OrderByDescending(static weapon => weapon.Rarity).ThenByDescending(static weapon => weapon.Level)];
        items.Count = shown.Length;
        items.ScrollTo(0);
    }

    private void ShowEntry(ItemFrame frame, int index)
    {
        var weapon = shown[index];
        Show(frame, weapon);
        frame.IsSelected = weapon == chosen;
        frame.Mark = worn.Contains(weapon) ? Icons.Tick : null;
        frame.Clicked = () => Choose(weapon);
        frame.DoubleClicked = Equip;
    }

    private static void Show(ItemFrame frame, SampleWeapon weapon)
    {
        frame.Picture = weapon.Picture;
        (frame.Rarity, frame.Stars, frame.Caption) = (weapon.Rarity, (weapon.Rarity + 1) / 2, $"Lv {weapon.Level}");
    }

    private void Choose(SampleWeapon weapon)
    {
        chosen = weapon;
        var now = worn[0];
        (picture.Picture, name.Text, name.Colour) = (weapon.Picture, weapon.Name, weapon.Colour);
        kind.Text = $"{weapon.Grade} {weapon.Kind}{(weapon.Element.Length > 0 ? " · " : "")}{weapon.Element}";
        (glow.Colour, glow.LowerColour) = (weapon.Colour.Fade(0.04f), weapon.Colour.Fade(0.28f));
        level.Text = $"Lv {weapon.Level} <color=#93A1B5>/ 90</color>";
        attack.Show(weapon.Attack, now.Attack, 2000);
        critical.Show(weapon.Critical, now.Critical, 40);
        speed.Show(weapon.Speed, now.Speed, 2);
        equip.TakesInput = weapon != now;
        equip.Text = weapon == now ? "Equipped" : "Equip";
        ShowChange(Power + (weapon.Power - now.Power) / 4 - Power);
        items.Refresh();
    }

    private void ShowChange(int by)
    {
        change.IsShown = by != 0;
        (changeArrow.Icon, changeArrow.Tint) = by > 0 ? (Icons.Increase, Style.Gain) : (Icons.Decrease, Style.Error);
        (changeText.Text, changeText.Colour) = ($"{by:+#,0;−#,0} with {chosen.Name}", changeArrow.Tint);
    }

    private void Equip()
    {
        if (worn[0] == chosen)
            return;
        var other = Array.IndexOf(worn, chosen);
        if (other > 0)
            worn[other] = worn[0];
        worn[0] = chosen;
        for (var i = 0; i < slots.Length; i++)
            Show(slots[i], worn[i]);
        Tween.Value(slots[0], 1, 1.18f, 0.35f, size => slots[0].Scale = size).WithEase(Ease.Punch);
        power.CountTo(Power);
        Choose(chosen);
    }

    private void Upgrade()
    {
        chosen.Level = Math.Min(90, chosen.Level + 1);
        power.CountTo(Power);
        Choose(chosen);
        for (var i = 0; i < slots.Length; i++)
            Show(slots[i], worn[i]);
    }

    private void Close()
    {
        BackBtnScript.StaticRemoveExit(Close);
        Tween.Value(Page, 1, 0, Style.OpenTime, part => Page.Opacity = part).Then(Page.Destroy);
    }
}

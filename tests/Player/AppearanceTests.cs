namespace GreyBastion.Tests;

public class AppearanceTests
{
    [Fact]
    public void A_skin_replaces_the_whole_body_and_leaves_the_old_one_as_it_was()
    {
        using var arena = new PlayerArena();
        var (body, warrior) = (arena.Player.bodyNode!, arena.Player.warrior!);
        var own = body.Figure;
        foreach (var (skin, height) in new[] { (168001, 1.73f), (168002, 1.78f) })
        {
            warrior.warriorGearSlot[9000] = new GameEquip { itemId = skin, bagId = 9000 };
            warrior.warriorEquipSlot[EquipmentType.Skin] = 9000;
            body.RefreshAllEquipmentVisual();
            Assert.NotSame(own, body.Figure);
            Assert.Equal(height, body.Figure.Height, 0.01f);
            Assert.Equal("WeaponNode_Right", body.weaponRight!.Owner.Parent!.Name);
        }
        warrior.warriorEquipSlot[EquipmentType.Skin] = 0;
        body.RefreshAllEquipmentVisual();
        Assert.Same(own, body.Figure);
    }
}

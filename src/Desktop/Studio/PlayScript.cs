using System.Numerics;
using GreyBastion.Art;

namespace GreyBastion.Desktop;

/// <summary>Runs the commands of a play script: simulated input and a few cheats.</summary>
internal static class PlayScript
{
    /// <summary>Finds the topmost visible element of a type that matches.</summary>
    public static T? Find<T>(World world, Func<T, bool> matches)
        where T : Element => world.Interface.VisibleElements().OfType<T>().LastOrDefault(matches);

    /// <summary>Runs one command.</summary>
    public static void Do(World world, string word)
    {
        var input = world.Input;
        if (word is "fight" or "rest")
        {
            if (BattleManager.instance is not { Owner: var battle })
                return;
            battle.Get<Bot>()?.Destroy();
            input.ReleaseAll();
            if (word == "fight")
                battle.Attach(new Bot());
            return;
        }
        if (word == "win")
        {
            new NewTester().OnClickWinNow();
            return;
        }
        if (word == "boss" && BossGameAreaManager.instance is { Owner: var door } && BattleManager.instance?.player?.Owner is { } visitor)
        {
            BattleManager.instance.enemys.ForEach(static enemy => enemy.Owner.Destroy());
            (visitor.Position, visitor.Rotation) = (door.Position - door.Forward * 1.4f, door.Rotation);
            v3rdPersonCamera.instance?.LookAtPlayerBehind();
            return;
        }
        if (word.StartsWith("goto:", StringComparison.Ordinal) && word[5..].Split(',') is [var name, var metres])
        {
            StepUpTo(name, float.Parse(metres, System.Globalization.CultureInfo.InvariantCulture));
            return;
        }
        if (word.Split(':') is ["wall" or "corner" or "door", var count] && MissionRoom.instance is { Plan: var plan })
        {
            StandAt(plan, word.Split(':')[0], int.Parse(count));
            return;
        }
        if (word.StartsWith("area:", StringComparison.Ordinal) && word[5..].Split(',') is [var area, var oxygen])
        {
            SaveDataManager.GetProfile().gameTracker.lastMissionId = int.Parse(area);
            DarkZoneRun.Start(DarkZoneArea.Of(int.Parse(area))!, int.Parse(oxygen));
            return;
        }
        if (word.StartsWith("step:", StringComparison.Ordinal))
        {
            SaveDataManager.GetProfile().userIntroStep = int.Parse(word[5..]);
            return;
        }
        if (word.StartsWith("won:", StringComparison.Ordinal))
        {
            var (profile, last) = (SaveDataManager.GetProfile(), int.Parse(word[4..]));
            foreach (var mission in StaticMapMissionData.mapMission.Keys.Where(id => id > 100_000 && id <= last))
                profile.userMissionData[mission] = MissionRules.ThreeStars;
            StoryLadder.Advance(profile);
            return;
        }
        if (word.StartsWith("scene:", StringComparison.Ordinal))
        {
            Cutscene.Play(word[6..]);
            return;
        }
        if (word == "lessons")
        {
            SaveDataManager.GetProfile().simpleIntro = 0;
            return;
        }
        if (word == "nohud")
        {
            InterfaceManager.instance?.uiMainCanvas.IsShown = false;
            UISpeechManager.instance?.ClearLastTopInstruction();
            return;
        }
        if (word is "wound" or "rage" && BattleManager.instance?.player is { } fighter)
        {
            if (word == "rage")
                fighter.AddPlayerSP(fighter.MaxSp);
            else
                fighter.DoGetHit(null, fighter.Owner.Position, new DamageInfo((int)(fighter.MaxHp * 0.4f), DamageType.Normal), default);
            return;
        }
        if (word.StartsWith("skill:", StringComparison.Ordinal) && Enum.TryParse<SkillTreeType>(word[6..], out var skill))
        {
            SaveDataManager.GetProfile().userSkillTree[skill] = new SkillTreeData { level = 1 };
            CombatSkillManager.HandleEquipCombatSkill(skill, CombatSkillSlots.ActiveIndex);
            CombatSkillSlots.instance?.Refresh3Item(isRefilled: true);
            return;
        }
        if (word.StartsWith("spot:", StringComparison.Ordinal) && Enum.TryParse<BasementSpot>(word[5..], out var spot))
        {
            var customer = BattleManager.instance!.player!.Owner;
            (customer.Position, customer.Heading) = (BasementStage.StandPoint(spot), BasementStage.PlaceOf(spot).Heading + 180);
            v3rdPersonCamera.instance?.Follow(customer);
            return;
        }
        if (word == "tomorrow")
        {
            VL_TimeUtils.Set(VL_TimeUtils.Now.AddDays(1));
            World.Current.Time = new ShiftedClock(World.Current.Time, TimeSpan.FromDays(1));
            return;
        }
        if (word == "die")
        {
            BattleManager.instance?.player?.DoGetHit(null, Vector3.One, new DamageInfo(int.MaxValue, DamageType.Normal), default);
            return;
        }
        if (word.StartsWith("press:", StringComparison.Ordinal))
        {
            var words = word[6..].Replace('_', ' ');
            if (Find<Button>(world, button => button.VisibleElements().OfType<Label>().Any(label => label.Shown == words)) is not { } meant)
            {
                Debug.LogFault($"No button is labelled {words}");
                return;
            }
            var at = world.Interface.ToScreen(meant.Bounds.Centre);
            SendDeviceInput(input, "click", (int)at.X, (int)at.Y);
            return;
        }
        if (
            word.StartsWith("at:", StringComparison.Ordinal)
            && word[3..].Split(',') is [var east, var north, var heading]
            && BattleManager.instance?.player?.Owner is { } player
        )
        {
            (player.Position, player.Heading) = (new(int.Parse(east), 0, int.Parse(north)), int.Parse(heading));
            v3rdPersonCamera.instance?.Follow(player);
            return;
        }
        if (word.StartsWith("look:", StringComparison.Ordinal) && word[5..].Split(',') is [var x, var y])
        {
            input.SlidePointer(new Vector2(int.Parse(x), int.Parse(y)));
            return;
        }
        if (
            word.Split(':', ',') is [var device, var first, var second]
            && int.TryParse(first, out var left)
            && int.TryParse(second, out var upper)
        )
        {
            SendDeviceInput(input, device, left, upper);
            return;
        }
        if (word == "lift")
        {
            input.TouchUp(1);
            return;
        }
        var (isDown, isUp) = (word[0] != '-', word[0] != '+');
        word = word.TrimStart('+', '-');
        if (word is "LMB" or "RMB" or "MMB")
        {
            var button =
                word == "LMB" ? MouseButton.Left
                : word == "RMB" ? MouseButton.Right
                : MouseButton.Middle;
            if (isDown)
                input.Press(button);
            if (isUp)
                input.Release(button);
            return;
        }
        if (!Enum.TryParse<Key>(word, out var key))
        {
            Debug.LogFault($"Unknown script step {word}");
            return;
        }
        if (isDown)
            input.Press(key);
        if (isUp)
            input.Release(key);
    }

    /// <summary>Puts the player in front of the first object of the room whose name contains a word.</summary>
    private static void StepUpTo(string name, float metres)
    {
        if (
            MapGroupRef
                .instance?.Owner.AllBelow<Behaviour>()
                .FirstOrDefault(part => part.Owner.Name.Contains(name, StringComparison.Ordinal))
            is not { Owner: var found }
        )
        {
            Debug.LogFault($"The room has no {name}");
            return;
        }
        var player = BattleManager.instance!.player!.Owner;
        player.Position = World.Current.WalkMap.Nearest((found.Position + found.Forward * metres) with { Y = 0 });
        player.LookAt(found.Position);
        v3rdPersonCamera.instance?.Follow(player);
    }

    /// <summary>Puts the player with the back to a wall or corner of the mission's room, or before a doorway.</summary>
    private static void StandAt(RoomPlan plan, string place, int index)
    {
        const float ShortestWall = 5,
            Gap = 0.6f,
            DoorGap = 3;
        var player = BattleManager.instance!.player!.Owner;
        if (place == "door")
        {
            var doorway = plan.Doorways[index % plan.Doorways.Count];
            (player.Position, player.Heading) = (doorway.Position + doorway.Inward * DoorGap, doorway.Heading + 180);
        }
        else
        {
            var walls = plan.Walls().Where(static wall => wall.Chamber.Role != ChamberRole.Passage && wall.Length > ShortestWall).ToArray();
            var wall = walls[index % walls.Length];
            (player.Position, player.Heading) =
                place == "wall"
                    ? ((wall.From + wall.To) / 2 + wall.Inward * Gap, wall.Heading)
                    : (wall.From + (wall.Inward + wall.Along) * Gap, wall.Heading - 45);
        }
        player.Position = World.Current.WalkMap.Nearest(player.Position);
        v3rdPersonCamera.instance?.Follow(player);
    }

    private static void SendDeviceInput(Input input, string device, int x, int y)
    {
        switch (device)
        {
            case "click":
                input.IsPointerCaptured = false;
                input.MovePointer(new(x, y));
                input.Press(MouseButton.Left);
                input.Release(MouseButton.Left);
                break;
            case "touch" when input.Touches.Count > 0:
                input.TouchMove(1, new(x, y));
                break;
            case "touch":
                input.TouchDown(1, new(x, y));
                break;
            case "pad":
                input.ConnectPad(true);
                input.SetPad(x, y);
                break;
        }
    }
}

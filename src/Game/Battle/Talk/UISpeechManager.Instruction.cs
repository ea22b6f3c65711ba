namespace GreyBastion.Game;

/// <content>The line of guidance at the top of the screen, and its arrow.</content>
public sealed partial class UISpeechManager
{
    private const int Metres = 3107;

    private static readonly Colour atHome = Colour.Hex(0x9CF0AE);

    private string cacheInstruction = "";
    private Vector3? cachedPoint;
    private bool lockedTopLabel, hasLastInstruction;

    /// <summary>The arrow at the player's feet.</summary>
    public TargetArrowHandler arrowHandler { get; } = new();

    /// <summary>Tells the player what to do, and points at where.</summary>
    public void EnterTopInstruction(string instruction, SceneObject? target)
    {
        if (target.Alive() is not { } place)
        {
            instructionGroup.IsActive = false;
            ResetTargetArrow();
            return;
        }
        Keep(instruction, place.Position);
        if (lockedTopLabel)
            return;
        Write(instruction);
        arrowHandler.PointAt(place);
    }

    /// <summary>Points at something else for what was said last, unless the arrow has a target.</summary>
    public void PointAt(SceneObject target)
    {
        if (arrowHandler.Distance == null)
            EnterTopInstruction(cacheInstruction, target);
    }

    /// <summary>Tells the player what to do. Nothing to say empties the line, but what was said last can still come back.</summary>
    public void EnterTopInstruction(string instruction)
    {
        ResetTargetArrow();
        if (instruction.Length == 0)
        {
            instructionGroup.IsActive = false;
            return;
        }
        Keep(instruction, null);
        if (!lockedTopLabel)
            Write(instruction);
    }

    /// <summary>Tells the player something for so many seconds.</summary>
    public void EnterTopInstruction(string instruction, float timeStay)
    {
        ResetTargetArrow();
        Write(instruction);
        Tween.Delay(instructionGroup, timeStay, () => CommonUtil.FadeOutAndDisable(instructionGroup, FadeOut));
    }

    /// <summary>Changes the words at once, as for a number that counts down.</summary>
    public void EnterInstructionDirect(string instruction)
    {
        ResetTargetArrow();
        Keep(instruction, null);
        TextInputHelper.InputText(topLabel, instruction);
        instructionGroup.IsActive = true;
    }

    /// <summary>Hides the line.</summary>
    /// <param name="isLock">Whether it stays hidden until somebody brings it back by force.</param>
    public void HidTopInstruction(bool isLock)
    {
        instructionGroup.IsActive = false;
        arrowHandler.LetGo();
        lockedTopLabel |= isLock;
    }

    /// <summary>Brings back what was said last.</summary>
    public void ResumeLastTopInstruction(bool forceEnable)
    {
        if (lockedTopLabel && !forceEnable)
            return;
        lockedTopLabel = false;
        if (!hasLastInstruction)
            return;
        Write(cacheInstruction);
        if (cachedPoint is { } point)
            arrowHandler.PointAt(point);
    }

    /// <summary>Forgets what was said last.</summary>
    public void ClearLastTopInstruction()
    {
        (hasLastInstruction, cacheInstruction, cachedPoint) = (false, "", null);
        HidTopInstruction(false);
        ShowExitButton(false);
    }

    /// <summary>Lets the arrow go.</summary>
    public void ResetTargetArrow() => arrowHandler.LetGo();

    /// <summary>Hides the line while something covers the game, or shows it again.</summary>
    public void SetInstructionVisible(bool isVisible) => instructionCanvas.IsShown = isVisible && !InterfaceManager.hasMenuOpened;

    /// <inheritdoc/>
    protected override void OnLate()
    {
        distanceGroup.IsActive = arrowHandler.Distance != null;
        if (arrowHandler.Distance is { } metres)
        {
            distanceLabel.Text = $"{MathF.Round(metres):0} {GameLanguageManager.GetStringById(Metres)}";
            wayImage.Turn = (v3rdPersonCamera.instance?.Heading ?? 0) - arrowHandler.Owner.Heading;
        }
        indicatorSign.Sign = PlayerControls.NameOf(PlayerAction.Attack);
        indicatorSign.IsOnPad = exitSign.IsOnPad = World.Current.Input.UsesPad;
        exitSign.Sign = exitSign.IsOnPad ? "Start" : "Enter";
    }

    private void Keep(string instruction, Vector3? point) => (cacheInstruction, cachedPoint, hasLastInstruction) = (instruction, point, true);

    private void Write(string instruction)
    {
        var isSame = instructionGroup.IsActive && topLabel.Shown == instruction;
        TextInputHelper.InputText(topLabel, instruction);
        topLabel.Colour = BattleManager.IsAtHome ? atHome : Colour.White;
        if (!isSame)
            CommonUtil.FadeInAndShow(instructionGroup, LineFade);
    }
}

/*
 * Shows and hides the texts that lie over the field, from the target message to the toasts. The
 * constructor calls BuildLines and ToastCorner once, and the public methods then only set text and
 * visibility. Target message and skill name sit on a plate, so their parent node is switched; the
 * other labels are switched themselves. Refresh also turns the parent of the game info on and off
 * in every frame.
 */
namespace yxMobile;

/// <summary>The lines of text over the field.</summary>
public sealed partial class MainScreen
{
    private const int LineWidth = 560, LinesBelowTop = 222, ToastsAboveBottom = 130, ToastsFromRight = 320;
    private const int GameInfoSize = 24, GameInfoSizeStep = 4;

    private readonly Label _targetMessage, _simpleInfo, _skillName, _floorInfo, _gameInfo;
    private readonly Node m_gameInfoMessageTop;
    private readonly Toasts _toasts;

    public Node targetMessage => _targetMessage.Node.Parent!;

    public void SetTargetMessage(bool show, string message)
    {
        // When hiding, the message is ignored and the old text stays in the label.
        if (show)
        {
            _targetMessage.Text = message;
        }
        targetMessage.Active = show;
    }

    public void ShowSimpleInfoMessage(string message, float r, float g, float b, float a)
    {
        (_simpleInfo.Text, _simpleInfo.Colour) = (message, new(r, g, b, a));
        _simpleInfo.SetShown(true);
    }

    public void HideSimpleInfoMessage() => _simpleInfo.SetShown(false);

    public void SetSkillNameText(bool show, string name)
    {
        if (show)
        {
            _skillName.Text = name;
        }
        _skillName.Node.Parent!.Active = show;
    }

    public void SetFloorInfoText(bool show, string message)
    {
        if (show)
        {
            _floorInfo.Text = message;
        }
        // The state of the status bar's contents is read at the moment of the call.
        _floorInfo.SetShown(show && m_statusBarSeparatedContentRoot.isActive);
    }

    /// <param name="face">0xAARRGGBB, as the effect's colour.</param>
    public void ShowGameInfoText(string message, int face, int effect) => ShowGameInfo(Pivot.Left, message, face, effect);

    public void ShowGameInfoTextCenter(string message, int face, int effect) => ShowGameInfo(Pivot.Centre, message, face, effect);

    public void HideGameInfoText() => _gameInfo.SetShown(false);

    /// <summary>A short notice beside the action buttons that goes by itself.</summary>
    public void ShowOneLineNotice(string icon, string text) => _toasts.Say(icon, text);

    private void ShowGameInfo(Pivot alignment, string message, int face, int effect)
    {
        _gameInfo.Aligned(alignment).Text = message;
        _gameInfo.Colour = Graphics.getFloatColorOfColor(face);
        _gameInfo.EffectColour = Graphics.getFloatColorOfColor(effect);
        // Small mode gives 24 and other modes 20; for zh-tw that becomes 28 and 24.
        _gameInfo.FontSize = GameInfoSize
            - (Game.mainScreenShowMode == GameMenu.MainScreenShowMode.Small ? 0 : GameInfoSizeStep)
            + (BootOption.getAppliLanguage() == "zh-tw" ? GameInfoSizeStep : 0);
        _gameInfo.SetShown(true);
    }

    private void BuildLines(Flow belowTarget, out Label target, out Label simpleInfo, out Label skillName, out Label gameInfo)
    {
        target = OnPlate("TargetMessage", Tone.Main);
        skillName = OnPlate("SkillName", Tone.Title);

        Flow lines = Corner(Pivot.Top).Wide(LineWidth);
        Func<Vector2> top = lines.Pin!;
        // The old Pin is held in a local first, or the new one would call itself. The offset comes
        // after Corner's division by the scale, so it is scaled too: at scale 2 the lines stand
        // 444 below the top.
        lines.Pin = () => top() - new Vector2(0, LinesBelowTop);
        gameInfo = Hidden(lines.Column("GameInfo").Paragraph("Text", style: TextStyle.Button));
        simpleInfo = Hidden(lines.Paragraph("SimpleInfo", style: TextStyle.Title).Aligned(Pivot.Centre));

        Label OnPlate(string name, Tone tone)
        {
            Flow plate = belowTarget.Row(name).On(Ground.Plate).Padded(Sizes.Wide, Sizes.Small).Aligned(Pivot.Centre);
            // Hides the plate but returns the label in it, which is why callers reach the plate
            // through the label's parent.
            return Hidden(plate).Text("Text", tone: tone);
        }
    }

    private Toasts ToastCorner()
    {
        Node corner = BottomCorner(Pivot.BottomRight, shift: new(-ToastsFromRight, ToastsAboveBottom)).Node;
        return corner.Add("Toasts").Add<Toasts>();
    }
}

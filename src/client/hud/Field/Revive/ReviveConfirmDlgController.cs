/*
 * Builds a yes-or-no dialog whose yes button follows a tick box. Created runs the change handler
 * once, so that yes starts out disabled like the empty box. Init has to supply the text, since the
 * label starts empty and the layout depends on its printed width.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>Asks whether to wake up elsewhere. That cannot be undone, so its yes needs a tick.</summary>
public sealed class ReviveConfirmDlgController : BaseFrameBehaviour
{
    public const string Path = "PlayerDead/ReviveConfirmDlg";

    /// <summary>
    /// OkButton is the position of yes in the button list given to Build, counted from 0.
    /// Reordering that list would tie the tick to the other button.
    /// </summary>
    private const int OkButton = 1, RowHeight = 56, Depth = 5;

    private readonly ZQDialogResult _dialog;
    private readonly Toggle _checkBox;
    private readonly Label _checkBoxLabel;

    private ReviveConfirmDlgController(Node root)
    {
        _dialog = ZQDialogResult.Build(root, "glyph_home", ButtonKind.Yes,
            (ButtonKind.Plain, ZQDialogResult.ResultCode.No), (ButtonKind.Yes, ZQDialogResult.ResultCode.Yes));
        DialogFrame paper = _dialog.Window!;
        paper.MiddleHeight = RowHeight;
        _checkBox = paper.Middle.Switch("CheckBox", false, 0, 0, null, Depth);
        _checkBox.OnChange.Add(OnChangeValue_CheckBox);
        _checkBoxLabel = paper.Middle.Text("CheckBoxLabel", "", TextStyle.Strong, Tones.OnPaper.Main, pivot: Pivot.Left, depth: Depth);
        _checkBoxLabel.Touch().Node.Add(new Listener { OnClick = () => _checkBox.Value = !_checkBox.Value });
        ReviveDlg_Common.Mask(root);
    }

    public void Init(string text)
    {
        _checkBoxLabel.Text = text;
        int box = _checkBox.Node.Get<Widget>()!.Width;
        // Centres box, gap and text as one group, so the text must be set before it is measured.
        // With a box of 40, a gap of 10 and a text of 150, left is -100: the box's middle goes to
        // -80, and the label, held at its left edge, to -50.
        float left = -(box + Sizes.Base + _checkBoxLabel.PrintedSize.X) / 2;
        _checkBox.Node.LocalPosition = new(MathF.Round(left + box / 2f), -Sizes.Small, 0);
        _checkBoxLabel.Node.LocalPosition = new(MathF.Round(left + box + Sizes.Base), -Sizes.Small, 0);
    }

    public void OnChangeValue_CheckBox() => _dialog.SetButtonEnable(OkButton, _checkBox.Value);

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new ReviveConfirmDlgController(root)));

    protected override void Created() => OnChangeValue_CheckBox();
}

using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>Darkens the field and tells that the player has fallen. A touch anywhere asks to get up.</summary>
public sealed class ReviveDeadMessage : ReviveDlg_Base
{
    public const string Path = "PlayerDead/ReviveDeadMessage";

    /// <summary>The menu button and the chat must stay within reach.</summary>
    private const int BelowFieldDisplay = -1;
    private const int Width = 448, SignSize = 30, AboveMiddle = 110;

    private bool m_onTouched;

    public required Flow Plate { get; init; }

    public required Label m_ReviveMessage { get; init; }

    /// <summary>Tells of each touch once.</summary>
    public bool isOnTouched
    {
        get
        {
            bool touched = m_onTouched;
            m_onTouched = false;
            return touched;
        }
    }

    public static ReviveDeadMessage? CreateWindow() => Open<ReviveDeadMessage>(Path, BelowFieldDisplay);

    public void OnBackTouched() => m_onTouched = true;

    /// <summary>Sets the revive message, which takes the place of the other one while the server is asked.</summary>
    public void SeRevivetMeasseage(string text)
    {
        SetMeasseage("");
        m_ReviveMessage.Text = text;
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root =>
    {
        root.GetOrAdd<Panel>();
        Button mask = ReviveDlg_Common.Mask(root);
        Flow middle = root.Add("Middle", 0, AboveMiddle).Corner(Pivot.Centre);
        Flow plate = middle.Column("Plate").On(Ground.Plate).Padded(Sizes.Group, Sizes.PanelInside).Holding(Pivot.Top).Wide(Width);
        plate.Row("Head").Aligned(Pivot.Centre).Glyph("Sign", "glyph_heart-broken", Tone.Bad, SignSize);
        Label title = plate.Paragraph("Title", style: TextStyle.Title).Aligned(Pivot.Centre); // a server may send its own words, of two lines
        Label message = plate.Paragraph("Message", tone: Tone.Second).Aligned(Pivot.Centre);

        ReviveDeadMessage view = root.Add(new ReviveDeadMessage
        {
            Common = root.Add(new ReviveDlg_Common { m_Measseage = message, Title = title, m_ScreenMask = mask }),
            Plate = plate,
            m_ReviveMessage = middle.Text("ReviveMessage"),
        });
        mask.OnClick.Add(view.OnBackTouched);
        plate.Widget.Click(view.OnBackTouched);
    });

    /// <summary>The plate gives way to the menu and to the dialogs.</summary>
    protected override void LateFrame() => Plate.SetShown(Common.m_Measseage.Enabled && Common.Title!.Text.Length > 0 && FocusScope.Top is null);
}

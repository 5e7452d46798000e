/*
 * Takes the player's message and judges whether it can go into a report. The field holds the text
 * as typed, while Result gives it out tidied by AdjustMessageText; the counter and the check both
 * use the tidied form. Init has to run before IsSubmitable is read, because the check looks up the
 * last report by the character id stored there.
 */
using System.Runtime.CompilerServices;
using static yxMobile.ReportMessage;

namespace yxMobile;

/// <summary>The player writes what happened.</summary>
public sealed class PlayerAccountReportInputMessage : PlayerAccountReportDialogBase
{
    public const string Path = "Dialog/PlayerAccountReport/InputMessage";

    private const int Width = 640, Lines = 6;

    private readonly TextInput m_reportMsgInput;
    private readonly Label m_countLabel;
    private int m_characterId;

    private PlayerAccountReportInputMessage(Node root)
        : base(root.Dialog("glyph_pencil", ButtonKind.Danger, Width), Texts.REPORT_MESSAGE, Texts.REPORT_BACK, Texts.REPORT_NEXT)
    {
        m_reportMsgInput = Paper.Body.TextField("Message", Texts.REPORT_HINT, CHARACTERS_LENGTH_MAX).Lined(Lines);
        m_reportMsgInput.SubmitOnLeave = true;
        m_reportMsgInput.OnChange.Add(ShowLength);
        m_reportMsgInput.OnSubmit.Add(() => m_reportMsgInput.Value = Result);
        m_countLabel = Paper.Body.Text("Count", style: TextStyle.Small).Aligned(Pivot.Right);
    }

    public string Result
    {
        get => AdjustMessageText(m_reportMsgInput.Value);
        set
        {
            m_reportMsgInput.Value = value;
            ShowLength();
        }
    }

    /// <summary>The report can be submitted; if not, <see cref="LastSubmitErrorID"/> tells why.</summary>
    public bool IsSubmitable
    {
        get
        {
            // Each read runs the check anew and overwrites LastSubmitErrorID, so read the reason
            // after this property, not before.
            LastSubmitErrorID = Check(Result, Game.GetLastReportCacheData(m_characterId), Game.IsReportInterval(m_characterId));
            return LastSubmitErrorID == ErrorReason.NoError;
        }
    }

    public ErrorReason LastSubmitErrorID { get; private set; }

    /// <summary>
    /// Looks at the text as typed: a field with only blanks lets the player press on, and the check
    /// then turns the empty Result down.
    /// </summary>
    protected override bool CloseButtonEnabled => m_reportMsgInput.Value.Length > 0;

    public override void Init(int characterId, string displayName)
    {
        base.Init(characterId, displayName);
        m_characterId = characterId;
        m_reportMsgInput.IsSelected = true;
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new PlayerAccountReportInputMessage(root)));

    private void ShowLength()
    {
        // Counts the tidied text: two blanks before "a", and two between "a" and "b", still give
        // 3.
        m_countLabel.Text = $"{Result.Length}/{CHARACTERS_LENGTH_MAX}";
        m_countLabel.Toned(CloseButtonEnabled ? Tone.Second : Tone.Bad);
    }
}

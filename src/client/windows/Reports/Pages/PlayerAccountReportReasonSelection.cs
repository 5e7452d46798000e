using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>A list of which the player chooses something: one reason, or some of the other player's lines.</summary>
public sealed class PlayerAccountReportReasonSelection : PlayerAccountReportDialogBase
{
    public const string ReasonPath = "Dialog/PlayerAccountReport/ReasonSelection", ChatLogPath = "Dialog/PlayerAccountReport/ChatLogSelection";

    private const int Width = 640, Height = 352;

    private readonly ItemList<Result> _list;
    private int m_selectableCountMax;

    private PlayerAccountReportReasonSelection(Node root, string heading)
        : base(root.Dialog("glyph_alert", ButtonKind.Danger, Width), heading, Texts.REPORT_BACK, Texts.REPORT_NEXT)
    {
        _list = Paper.Body.Column("Room").High(Height).List<Result>("Choices", static row =>
        {
            row.Ground = Ground.Well;
            Sprite mark = row.Glyph("Mark", "glyph_checkbox-blank-outline");
            Label text = row.Text("Text").Grow();
            text.UseCodes = false;
            return choice =>
            {
                mark.SpriteName = choice.m_isOn ? "glyph_checkbox-marked" : "glyph_checkbox-blank-outline";
                text.Text = choice.m_text;
            };
        }, Sizes.ShortRow);
        _list.EmptyText = Texts.REPORT_NO_LINES;
        _list.Picked += OnClickSelectionItem;
    }

    /// <summary>One for each row, apart from those that the page was given. Hand them to the next one to show what was chosen before.</summary>
    public IReadOnlyList<Result> Results => _list.Items;

    public bool IsSelected => Results.Any(static choice => choice.m_isOn);

    protected override bool CloseButtonEnabled => IsSelected;

    /// <param name="selectableCountMax">With 1, another choice replaces the first.</param>
    public void Show(IReadOnlyList<Result> choices, int selectableCountMax)
    {
        m_selectableCountMax = selectableCountMax;
        _list.Show([.. choices.Select(static choice => choice with { })]);
    }

    [ModuleInitializer]
    internal static void Register()
    {
        Template.Add(ReasonPath, static root => root.Add(new PlayerAccountReportReasonSelection(root, Texts.REPORT_REASON)));
        Template.Add(ChatLogPath, static root => root.Add(new PlayerAccountReportReasonSelection(root, Texts.REPORT_LINES)));
    }

    private void OnClickSelectionItem(Result choice)
    {
        if (!choice.m_isOn && m_selectableCountMax == 1)
        {
            foreach (Result other in Results)
            {
                other.m_isOn = false;
            }
        }
        choice.m_isOn = !choice.m_isOn && Results.Count(static other => other.m_isOn) < m_selectableCountMax;
        _list.Chosen = -1; // the mark says it, and several can be on
        _list.Refresh();
    }

    /// <param name="m_ID">Of the reason, or of the line in the log.</param>
    public sealed record Result(string m_text, int m_ID)
    {
        public bool m_isOn { get; set; }
    }
}

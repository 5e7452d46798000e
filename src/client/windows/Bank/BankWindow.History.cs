/*
 * Shows the history in six fixed rows, with eight numbered buttons to choose the part.
 * BuildHistory creates both once. When the answer arrives, UpdateHistory stores it and opens the
 * first page through the same handler that a click uses.
 */
using static yxMobile.CBankWindow;

namespace yxMobile;

/// <summary>What has been moved, in pages. All of it comes at once; the buttons only choose what the rows show.</summary>
public sealed partial class BankWindow
{
    private const int Rows = 6, Pages = 8;

    private readonly List<BankHistoryListItem> m_historyListItems = [];
    private readonly List<BankWindowHistoryPager> m_historyPager = [];
    private IReadOnlyList<HistoryData> m_historyData = [];
    private Label _noHistory = null!;

    /// <summary>
    /// Rounds up and stays within 1 and 8: 0 entries give 1 page, 6 give 1, 7 give 2, and 60 would
    /// need 10 but get 8.
    /// </summary>
    private int m_maxHistoryPage => Math.Clamp((m_historyData.Count - 1) / Rows + 1, 1, Pages);

    public void UpdateHistory(IReadOnlyList<HistoryData> newHistoryData)
    {
        // The wait ends even if the player has changed the tab meanwhile; only the entries are
        // dropped then.
        Unlock();
        if (m_mode == ControlMode.History)
        {
            m_historyData = newHistoryData;
            OnClickHistoryPager(m_historyPager[0]);
            m_historyPager[0].SetFocus();
        }
    }

    private void BuildHistory(Flow page)
    {
        Flow lines = page.Column("Movements", Sizes.RowGap).Grow();
        _noHistory = lines.Paragraph("Empty", Texts.BANK_NO_HISTORY, tone: Tone.Second);
        for (int i = 0; i < Rows; i++)
        {
            m_historyListItems.Add(new(lines));
        }

        Flow foot = page.Row("Pager", Sizes.Small);
        for (int i = 1; i <= Pages; i++)
        {
            m_historyPager.Add(new(foot, i, OnClickHistoryPager));
        }

        foot.Space();
        foot.Text("Most", Texts.BANK_HISTORY_MOST.Replace("<NUM>", $"{Rows * Pages}"), TextStyle.Small, Tone.Second);
    }

    private void OnClickHistoryPager(BankWindowHistoryPager pager)
    {
        if (pager.Index > m_maxHistoryPage)
        {
            return;
        }

        ResetHistoryListItems();
        _noHistory.SetShown(m_historyData.Count == 0);
        // Page 2 skips 6 entries and takes up to 6. A short last page leaves the other rows hidden
        // by the reset above.
        foreach ((int row, HistoryData data) in m_historyData.Skip(Rows * (pager.Index - 1)).Take(Rows).Index())
        {
            m_historyListItems[row].SetData(data);
        }

        // SetEnabled also takes the mark off each button, so the chosen one is opened only after
        // this.
        m_historyPager.ForEach(other => other.SetEnabled(other.Index <= m_maxHistoryPage));
        pager.Open();
    }

    private void ResetHistoryListItems()
    {
        _noHistory.SetShown(false);
        m_historyListItems.ForEach(static row => row.ResetData());
    }
}

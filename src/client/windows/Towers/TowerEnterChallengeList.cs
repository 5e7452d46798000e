/*
 * Shows the price of every listed challenge and marks those already used and the one that comes
 * next. SetParam fills the window from the tower's data before it is shown, and each row compares
 * its own number with _next to choose its status. Closing the window answers as No does.
 */
using static yxMobile.CCMTowerEnterWindow;

namespace yxMobile;

/// <summary>What each challenge of the day costs.</summary>
public sealed class TowerEnterChallengeList : TowerEnterConfirmDialogBase
{
    private const int ListHeight = 320;

    private readonly Label m_resetInfo, m_challengeNum;
    private readonly ItemList<(int Number, long Fee)> m_grid;

    /// <summary>Of the next challenge.</summary>
    private int _next;

    public TowerEnterChallengeList(Node window, Action<ConfirmResultId> closed) : base(window.Add("List").Window("", WindowSize.Small), closed)
    {
        m_challengeNum = Window.Header.Text("Left", style: TextStyle.Title);
        m_grid = Window.Body.Column("Room").High(ListHeight).List<(int Number, long Fee)>("Fees", row =>
        {
            var item = new ChallengeListItem(row);
            // _next is looked up when a row is filled, not when it is built, so SetParam sets it
            // before it shows the list. With 2 challenges used it is 3: rows 1 and 2 are past, row
            // 3 is current.
            return fee => item.SetParam(Texts.MES_INDEX_TOWERENTER_TIMES.Replace("<NUM>", $"{fee.Number}"), fee.Fee,
                fee.Number == _next ? ChallengeListItem.Status.Current : fee.Number < _next ? ChallengeListItem.Status.Past : ChallengeListItem.Status.Normal);
        }, Sizes.ShortRow);
        m_resetInfo = Window.Body.Text("Reset", style: TextStyle.Small, tone: Tone.Second);
        Window.OnClose.Add(TapNoButton);
    }

    public void SetParam(TowerEnterInfoData tower)
    {
        _next = tower.m_challengeCount + 1;
        Window.Title!.Text = tower.m_towerName;
        ShowChallenges(m_challengeNum, tower);
        m_resetInfo.Text = ResetText(tower);
        List<long> fees = tower.AllFees();
        // A row's number is its place in the list plus one, which relies on the prices starting at
        // challenge 1 and leaving no gap.
        m_grid.Show([.. fees.Select(static (fee, index) => (index + 1, fee))]);
    }
}

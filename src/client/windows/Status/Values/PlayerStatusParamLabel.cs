/*
 * Shows one caption and one value in a cell of a grid. The StatusId given at construction decides
 * which figure SetStatus takes from a record; a label made with NONE gets its number directly
 * instead.
 */
using static yxMobile.PlayerDataSet;

namespace yxMobile;

/// <summary>One value of a character with its caption.</summary>
public sealed class PlayerStatusParamLabel
{
    private const int Height = 42;

    private readonly StatusId m_statusId;
    private readonly Label m_valueLabel;

    public PlayerStatusParamLabel(Flow grid, StatusId statusId, string title)
    {
        m_statusId = statusId;
        Flow cell = grid.Row($"{statusId}", Sizes.Small).On(Ground.Well).Padded(Sizes.Wide, 0).High(Height);
        cell.Text("Title", title, tone: Tone.Second).Grow();
        m_valueLabel = cell.Text("Value", style: TextStyle.Button);
    }

    public void SetStatus(PlayerDataSet status)
    {
        // Values with a lower and an upper bound are written as a range, so 120 and 150 give
        // "120～150". Ids without an arm of their own go through GetValue.
        m_valueLabel.Text = m_statusId switch
        {
            StatusId.CRITICAL_HIT_DMG_RATE => $"{status.GetPCritDmgRateMin()}～{status.GetPCritDmgRateMax()}",
            StatusId.CRITICAL_MAGIC_DMG_RATE => $"{status.GetMCritDmgRateMin()}～{status.GetMCritDmgRateMax()}",
            StatusId.GUARD_DMG_RATE => $"{status.GetGuardEffectMin()}～{status.GetGuardEffectMax()}",
            StatusId.AVOID_RATE => $"{status.GetAvoid()}",
            StatusId.NONE => "",
            _ => $"{status.GetValue(m_statusId)}",
        };
        // A positive GetPsValue gives the good tone; 0 or less sets the main tone again, so no
        // colour stays from an earlier record.
        m_valueLabel.Toned(status.GetPsValue(m_statusId) > 0 ? Tone.Good : Tone.Main);
    }

    /// <summary>
    /// Changes the text only and leaves the tone as it is.
    /// </summary>
    public void SetStatus(int value) => m_valueLabel.Text = $"{value}";
}

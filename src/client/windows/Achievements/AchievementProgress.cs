using static yxMobile.CAchievementWindow;

namespace yxMobile;

/// <summary>How far an achievement is: a bar, and the numbers below it.</summary>
internal sealed class AchievementProgress(Flow flow)
{
    private readonly Gauge _bar = flow.Gauge("Bar", Tones.Gauges.Exp);
    private readonly Label _number = flow.Text("Number", style: TextStyle.Small, tone: Tone.Second).Aligned(Pivot.Right);

    /// <summary>Without a goal there is nothing to show.</summary>
    public void Show(AchievementData entry, bool isShown = true)
    {
        flow.SetShown(isShown && entry.m_progressMax != 0);
        if (flow.Node.Active)
        {
            _number.Text = $"{entry.m_progressNum}/{entry.m_progressMax}";
            _bar.Set((float)entry.m_progressNum / entry.m_progressMax);
        }
    }
}

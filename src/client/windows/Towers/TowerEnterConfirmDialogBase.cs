using static yxMobile.CCMTowerEnterWindow;

namespace yxMobile;

/// <summary>A step on the way into a tower. It answers once it has gone, and takes no press before it is all there.</summary>
public abstract class TowerEnterConfirmDialogBase : FadingView
{
    private const int AboveWindow = 10;

    private readonly Action<ConfirmResultId> _closed;
    private ConfirmResultId result;

    protected TowerEnterConfirmDialogBase(WindowFrame frame, Action<ConfirmResultId> closed) : base(frame, AboveWindow) => _closed = closed;

    public enum ConfirmResultId
    {
        Unknown, OK, Cancel
    }

    public void TapYesButton() => Answer(ConfirmResultId.OK);

    public void TapNoButton() => Answer(ConfirmResultId.Cancel);

    protected static string ResetText(TowerEnterInfoData tower) => Texts.MES_INDEX_TOWERENTER_RESET_INFO.Replace("<HH:MM>", tower.m_resetUtcHour);

    /// <summary>How many challenges are left, of how many.</summary>
    protected static void ShowChallenges(Label label, TowerEnterInfoData tower)
    {
        label.Text = $"{tower.ChallengesLeft} / {tower.m_challengeLimitedCount}";
        label.Toned(tower.ChallengesLeft > 0 ? Tone.Main : Tone.Bad);
    }

    protected override void FadedOut() => _closed(result);

    private void Answer(ConfirmResultId answer)
    {
        if (IsFullyShown)
        {
            result = answer;
            Hide();
        }
    }
}

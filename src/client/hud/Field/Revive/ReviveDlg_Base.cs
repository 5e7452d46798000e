namespace yxMobile;

/// <summary>A view of the fallen player. The game mode gives it its texts and reads its answer.</summary>
public abstract class ReviveDlg_Base : BaseFrameBehaviour
{
    /// <summary>Above the message of the fallen, and above windows.</summary>
    private const int DialogDepth = 101;

    public required ReviveDlg_Common Common { get; init; }

    /// <summary>Changes the message.</summary>
    /// <param name="text">May hold the game's marks.</param>
    public void SetMeasseage(string text) => Common.SetMeasseage(text);

    /// <summary>Shows or hides the message.</summary>
    public void SetMeasseageEnable(bool enable) => Common.m_Measseage.Enabled = enable;

    public void SetBtnText(int index, string text, bool defaultSelect) => Common.Result?.SetButtonLabel(index, text, defaultSelect);

    public void SetBtnEnable(int index, bool enable) => Common.Result?.SetButtonEnable(index, enable);

    /// <inheritdoc cref="ReviveDlg_Common.setOutSideTouchClose"/>
    public void setOutSideTouchClose(bool enable, Action? act1, Action? act2) => Common.setOutSideTouchClose(enable, act1, act2);

    /// <summary>-1 until the player has chosen.</summary>
    public int GetSelectIndex() => Common.Result?.SelectedIndex ?? -1;

    public void AddWaitTextAnimation() => Common.Result?.AddWaitTextAnimation('.');

    public void FadeIn(Action? act) => Common.FadeIn(act);

    public void FadeOut(Action? act) => Common.FadeOut(act);

    /// <returns>Null while there is no interface.</returns>
    protected static T? Open<T>(string path, int depth = DialogDepth) where T : ReviveDlg_Base =>
        ZQUITools.OpenPrefab(null, Template.Find(path), addDepth: depth)?.Get<T>();
}

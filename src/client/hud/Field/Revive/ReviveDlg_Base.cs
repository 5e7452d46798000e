namespace yxMobile;

/// <summary>A dialog of the fallen player.</summary>
public partial class ReviveDlg_Base : Behaviour
{
    public void SetMeasseage(string text) => NotBuilt.Yet();

    public void SetMeasseageEnable(bool enable) => NotBuilt.Yet();

    public void SetBtnText(int index, string text, bool defaultSelect) => NotBuilt.Yet();

    public void SetBtnEnable(int index, bool enable) => NotBuilt.Yet();

    public void setOutSideTouchClose(bool enable, Action? onTouch, Action? onClose) => NotBuilt.Yet();

    /// <summary>-1 until the player chose.</summary>
    public int GetSelectIndex() => NotBuilt.Yet<int>();

    public void FadeIn(Action? onEnd) => NotBuilt.Yet();

    public void FadeOut(Action? onEnd) => NotBuilt.Yet();

    public void AddWaitTextAnimation() => NotBuilt.Yet();
}

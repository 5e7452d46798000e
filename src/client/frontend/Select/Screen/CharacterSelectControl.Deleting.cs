namespace yxMobile;

/// <summary>The windows that lead to the deletion of a character.</summary>
public sealed partial class CharacterSelectControl
{
    private readonly DeleteWindows _deletion;

    /// <param name="index">0 asks, 1 asks again, 2 counts down, 3 tells the result; below 0 hides them all.</param>
    /// <param name="kurukuru">The result is not there yet.</param>
    public void ShowDeleteWindow(int index, string message, bool kurukuru)
    {
        if (index <= 0)
        {
            m_mask.Show(index == 0);
        }
        _deletion.Show(index, message, kurukuru);
    }

    public void TapDelete()
    {
        ScreenKeys.HideGuide(JOYCON_GROUP_ID);
        CharacterSelect.TapDelete();
    }

    public void TapDelWinSelectButton1() => CharacterSelect.SelectDelWinButton1();

    public void TapDelWinSelectButton2() => CharacterSelect.SelectDelWinButton2();

    public void TapDelWinBackButton()
    {
        ShowDeleteWindow(-1, "", kurukuru: false);
        ScreenKeys.ShowGuide(m_tmpJoyconInfoList);
        CharacterSelect.CancelDelWinButton();
    }

    public void TapDelWinButton3()
    {
        ScreenKeys.ShowGuide(m_tmpJoyconInfoList);
        CharacterSelect.TapDelWinFrame();
    }
}

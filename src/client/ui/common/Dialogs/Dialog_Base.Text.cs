namespace yxMobile;

/// <summary>The message: its pages, and how it appears.</summary>
public partial class Dialog_Base
{
    private const float LettersPerSecond = 30;

    /// <summary>The whole text as it was set.</summary>
    public string m_messageText = "";

    private string[] _pages = [""];
    private int _page;
    private bool _isTyped;
    private float _letters = float.MaxValue;

    protected int Page => _page;

    protected virtual bool HasMoreToRead => _letters < GetNowText().Length || _page + 1 < _pages.Length;

    /// <param name="text">"@p" parts its pages; the first is shown.</param>
    /// <param name="delay">The letters appear one by one.</param>
    public virtual void SetMessageText(string text, bool delay = false)
    {
        m_messageText = text;
        _pages = Array.ConvertAll(text.Split(FormatTextCodeToUICode.PageEnd), FormatTextCodeToUICode.ConvertToUICode);
        _isTyped = delay;
        ShowPage(0);
    }

    [Spare]
    public void SetMessageFontSize(int size)
    {
        if (Window is not null)
        {
            Window.FontSize = size;
        }
        else
        {
            m_messageLabel.FontSize = size;
        }
    }

    /// <returns>The page that is shown.</returns>
    public string GetNowText() => _pages[_page];

    /// <param name="add">1 for the next page, -1 for the one before.</param>
    /// <returns>False when there is none.</returns>
    public bool PageChangeNext(int add)
    {
        int page = _page + add;
        if (page < 0 || page >= _pages.Length)
        {
            return false;
        }
        ShowPage(page);
        return true;
    }

    protected void Tap()
    {
        if (CheckFocus() && HasMoreToRead && EventCamera.Scheme != Scheme.Controller) // keys come by KeyInput
        {
            ReadOn();
        }
    }

    /// <summary>A tap or KEY_SELECT: first the whole page, then the next one.</summary>
    protected virtual void ReadOn()
    {
        if (_letters < GetNowText().Length)
        {
            _letters = float.MaxValue;
            Say();
        }
        else
        {
            PageChangeNext(1);
        }
    }

    protected virtual void ShowPage(int page)
    {
        _page = page;
        _letters = _isTyped ? 0 : float.MaxValue;
        Say();
    }

    private void Type(float seconds)
    {
        if (_letters < GetNowText().Length)
        {
            int before = (int)_letters;
            _letters += seconds * LettersPerSecond;
            if ((int)_letters != before)
            {
                Say();
            }
        }
    }

    private void Say()
    {
        int letters = (int)Math.Min(_letters, int.MaxValue / 2);
        if (Window is not null)
        {
            Window.Say(GetNowText(), letters);
        }
        else
        {
            ZQUITools.SetLabel(m_messageLabel, TypedText.Show(GetNowText(), letters));
        }
    }
}

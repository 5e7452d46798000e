namespace yxMobile;

/// <summary>What the two layouts of the book have in common: how they close, and how much of the book is complete.</summary>
public abstract class BookView : BaseFrameBehaviour
{
    private readonly Label m_progressNumber, m_progressPercent;

    private protected BookView(WindowFrame window)
    {
        Window = window;
        m_progressNumber = window.Header.Text("ProgressNumber");
        m_progressPercent = window.Header.Text("ProgressPercent", style: TextStyle.Small, tone: Tone.Title);
        window.HasBack = true;
        window.OnBack.Add(OnClickedBackButton);
        window.OnClose.Add(OnClickedCloseButton);
    }

    /// <summary>The window has gone, and its logic may close.</summary>
    public bool m_closeFlag { get; protected set; }

    /// <summary>The menu does not come back after it.</summary>
    public bool m_isCloseMenu { get; private set; }

    /// <summary>The way back leads to the adventure note.</summary>
    public bool m_isFromQuestList { get; set; }

    private protected WindowFrame Window { get; }

    public virtual void OnClickedBackButton()
    {
        m_isCloseMenu = m_isFromQuestList;
        PlayCloseAnim();
        if (m_isFromQuestList)
        {
            Game.openAdventureNoteWindowFromMainMenu();
        }
    }

    public void OnClickedCloseButton()
    {
        m_isCloseMenu = true;
        PlayCloseAnim();
    }

    public void PlayCloseAnim() => Node.GetBelow<WindowMotion>()!.Close(() => m_closeFlag = true);

    private protected void ShowProgress(int complete, int all)
    {
        int percent = all == 0 ? 0 : complete * 100 / all;
        m_progressNumber.Text = $"{complete}/{all}";
        m_progressPercent.Text = $"[{percent}% {Texts.MES_INDEX_BOOK_COMPLETE}]";
    }
}

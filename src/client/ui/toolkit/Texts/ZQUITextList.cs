using System.Text;

namespace yxMobile;

/// <summary>
/// A long, growing text in a label of fixed size, one page of lines at a time. New lines never move what is being read in the middle.
/// Lists on nodes of the same name share their paragraphs, also when one is made again.
/// </summary>
public class ZQUITextList : Behaviour
{
    /// <summary>No limit for the height of a text: only its width breaks it.</summary>
    private const int Endless = 1000000;

    private static readonly Dictionary<string, List<Paragraph>> mHistory = [];

    public Label? textLabel;
    public Bar? scrollBar;
    public Style style;

    /// <summary>The oldest ones beyond this are dropped.</summary>
    public int paragraphHistory = 100;

    private List<Paragraph>? mParagraphs;
    private float mScroll;

    // Lines of all paragraphs, now and when the label was filled last.
    private int mTotalLines, mLastTotalLines;
    private int mLastWidth, mLastHeight;

    /// <summary>What the lines were broken for: font, size, spacing, width.</summary>
    private (Font?, int, float, int) _brokenFor;

    /// <summary>The list moves its own bar.</summary>
    private bool mScrollLock;

    /// <summary>The first line that is shown.</summary>
    private int mTempOffset;

    /// <summary>0 shows the oldest lines, 1 the newest.</summary>
    public float scrollValue
    {
        get => mScroll;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (!isValid || mScroll == value)
            {
                return;
            }
            if (scrollBar.Live())
            {
                scrollBar.Value = value; // it calls back, unless it stood there already
                if (mScroll != scrollBar.Value)
                {
                    OnScrollBar();
                }
            }
            else
            {
                mScroll = value;
                UpdateVisibleText();
            }
        }
    }

    /// <summary>The oldest first.</summary>
    public List<Paragraph> paragraphs
    {
        get
        {
            if (mParagraphs is null && !mHistory.TryGetValue(Name, out mParagraphs))
            {
                mHistory[Name] = mParagraphs = [];
            }
            return mParagraphs;
        }
    }

    public int paragraphCount => paragraphs.Count;

    public bool isValid => textLabel.Live() && (textLabel.Font ?? Font.Default) is not null;

    public float lineHeight => textLabel.Live() ? textLabel.FontSize + textLabel.Spacing.Y : 20;

    /// <summary>Lines that have no room.</summary>
    public int scrollHeight => isValid ? Math.Max(0, mTotalLines - MaxLines) : 0;

    private int MaxLines => (int)MathF.Floor(textLabel!.Height / lineHeight);

    [Spare]
    public void Add(string text) => Add(text, updateVisible: false);

    [Spare]
    public void Add(string text, bool updateVisible)
    {
        _ = updateVisible;
        Paragraph paragraph;
        if (paragraphCount < Math.Max(paragraphHistory, 1))
        {
            paragraph = new();
        }
        else
        {
            paragraph = paragraphs[0];
            paragraphs.RemoveAt(0);
            Forget(paragraph.lines?.Length ?? 0);
        }
        (paragraph.text, paragraph.lines) = (text, null);
        paragraphs.Add(paragraph);
        Rebuild();
    }

    /// <summary>
    /// Shows one paragraph for each item. Where the items are the earlier ones without the oldest and with new ones at the end,
    /// only those are written and broken, and a reader who has scrolled back keeps the place.
    /// </summary>
    /// <param name="source">The very same object for an item that has not changed.</param>
    public void Replace<T>(List<T> items, Func<T, object> source, Func<T, string> write)
    {
        int gone = 0, goneLines = 0, kept = 0;
        for (; gone < paragraphCount && (items.Count == 0 || paragraphs[gone].source != source(items[0])); gone++)
        {
            goneLines += paragraphs[gone].lines?.Length ?? 0;
        }
        paragraphs.RemoveRange(0, gone);
        while (kept < Math.Min(paragraphCount, items.Count) && paragraphs[kept].source == source(items[kept]))
        {
            kept++;
        }
        paragraphs.RemoveRange(kept, paragraphCount - kept);
        for (int i = kept; i < items.Count; i++)
        {
            paragraphs.Add(new() { text = write(items[i]), source = source(items[i]) });
        }
        Forget(goneLines);
        Rebuild();
    }

    public void Clear()
    {
        paragraphs.Clear();
        Rebuild();
    }

    /// <returns>Empty without such a paragraph.</returns>
    [Spare]
    public string GetText(int index) => index >= 0 && index < paragraphCount ? paragraphs[index].text : "";

    /// <summary>Breaks the lines that are new or were broken for another label, and shows the text.</summary>
    public void Rebuild()
    {
        if (!isValid)
        {
            return;
        }
        (mLastWidth, mLastHeight) = (textLabel!.Width, textLabel.Height);
        var now = (textLabel.Font ?? Font.Default, textLabel.FontSize, textLabel.Spacing.X, textLabel.Width);
        mTotalLines = 0;
        foreach (Paragraph paragraph in paragraphs)
        {
            if (paragraph.lines is null || _brokenFor != now)
            {
                textLabel.Wrap(paragraph.text, Endless, out string wrapped);
                paragraph.lines = Label.CarryColours(wrapped).Split('\n');
            }
            mTotalLines += paragraph.lines.Length;
        }
        _brokenFor = now;
        if (scrollBar is ScrollBar bar && bar.Live())
        {
            bar.ThumbSize = mTotalLines == 0 ? 1 : 1 - (float)scrollHeight / mTotalLines;
        }
        UpdateVisibleText();
    }

    public void UpdateVisibleText()
    {
        if (!isValid)
        {
            return;
        }
        if (mTotalLines == 0)
        {
            textLabel!.Text = "";
            mLastTotalLines = 0;
            return;
        }
        int maxLines = MaxLines, maxOffset = Math.Max(0, mTotalLines - maxLines);
        mTempOffset = mTotalLines <= maxLines || mScroll is 0 or 1 ? OffsetAt(maxOffset)
            : mTotalLines < 2 ? 0 : StayAt(maxLines, maxOffset);
        textLabel!.Text = Lines(mTempOffset, maxLines);
        mScrollLock = false;
        mLastTotalLines = mTotalLines;
    }

    protected override void Started()
    {
        if (!textLabel.Live())
        {
            textLabel = Node.GetBelow<Label>();
        }
        if (scrollBar.Live())
        {
            scrollBar.OnChange.Add(OnScrollBar);
        }
        if (textLabel.Live())
        {
            textLabel.Overflow = Overflow.Clamp;
            textLabel.Pivot = style == Style.Chat ? Pivot.BottomLeft : Pivot.TopLeft;
        }
        scrollValue = style == Style.Chat ? 1 : 0;
    }

    protected override void Frame()
    {
        if (isValid && (textLabel!.Width != mLastWidth || textLabel.Height != mLastHeight))
        {
            Rebuild();
        }
    }

    protected void OnScroll(float val)
    {
        if (scrollHeight is not 0 and int height)
        {
            scrollValue = mScroll - lineHeight * val / height;
        }
    }

    protected void OnDrag(Vector2 delta)
    {
        if (scrollHeight is not 0 and int height)
        {
            scrollValue = mScroll + delta.Y / lineHeight / height;
        }
    }

    private void OnScrollBar()
    {
        if (!mScrollLock)
        {
            mScroll = scrollBar!.Value;
            UpdateVisibleText();
        }
    }

    private int OffsetAt(int maxOffset) => Math.Max(0, (int)MathF.Round(mScroll * maxOffset));

    /// <summary>The reader stands between the ends: the lines stay, the bar gives way.</summary>
    private int StayAt(int maxLines, int maxOffset)
    {
        mScrollLock = true;
        float scroll = Math.Clamp(mScroll * Math.Max(0, mLastTotalLines - maxLines) / maxOffset, 0, 1);
        if (scroll != mScroll)
        {
            if (scrollBar.Live() && scrollBar.Enabled)
            {
                scrollBar.Value = scroll;
            }
            mScroll = scroll;
        }
        return mTotalLines == mLastTotalLines ? OffsetAt(maxOffset) : Math.Max(0, mTempOffset);
    }

    /// <summary>The oldest lines have gone: a reader between the ends is as many nearer to the start.</summary>
    private void Forget(int lines)
    {
        if (!isValid || mScroll is 0 or 1)
        {
            return;
        }
        mTempOffset = Math.Max(0, mTempOffset - lines);
        mLastTotalLines -= lines;
        mScroll = Math.Min((float)mTempOffset / Math.Max(1, mLastTotalLines - MaxLines), 1);
        if (scrollBar.Live())
        {
            mScrollLock = true;
            scrollBar.Value = mScroll;
            mScrollLock = false;
        }
    }

    private string Lines(int from, int count)
    {
        var text = new StringBuilder();
        int line = 0;
        foreach (Paragraph paragraph in paragraphs)
        {
            foreach (string one in paragraph.lines ?? [])
            {
                if (line >= from && line < from + count)
                {
                    _ = text.Length > 0 ? text.Append('\n').Append(one) : text.Append(one);
                }
                line++;
            }
        }
        return text.ToString();
    }

    public enum Style
    {
        /// <summary>Read from the top.</summary>
        Text,

        /// <summary>Read from the bottom.</summary>
        Chat,
    }

    public sealed class Paragraph
    {
        public string text = "";

        /// <summary>The text, broken at the label's width; null until then.</summary>
        public string[]? lines;

        /// <summary>What the text was written from.</summary>
        internal object? source;
    }
}

/*
 * Builds one row of the day's table (icon, title and value) and fills it with the text for a given
 * part. ResultWindowController makes the rows with Create and later sets recordPart on each; the
 * setter reads the figures back from that window, so they must be stored there first. A title that
 * changes its label's height resizes the row and makes the window lay out the table again.
 */
using System.Globalization;

namespace yxMobile;

/// <summary>One line of the day's records.</summary>
public sealed class ResultRecordItem : Behaviour
{
    /// <summary>US dollars for one unit of the small currency.</summary>
    private const float MINI_KORB_TO_USD_RATE = 0.0001f;

    /// <summary>
    /// Placeholders inside the texts. Each must match its text letter for letter, since Replace
    /// leaves an unmatched one on the screen.
    /// </summary>
    private const string Korb = "<MY_MINI_KORB_NUM>", Dollars = "<MINI_KORB_TO_USD_NUM>", Rate = "<USD_RATE>", Count = "<COUNT>";
    private const int Height = 60, Inside = 16, Icon = 28, TitleWidth = 250, ValueWidth = 330;

    private readonly ResultWindowController m_resultWindowController;
    private readonly Label m_textLabel, m_valueLabel;
    private readonly Widget m_widget;
    private int m_textLabelHeight;

    private ResultRecordItem(ResultWindowController window, Widget ground, Label text, Label value) =>
        (m_resultWindowController, m_widget, m_textLabel, m_valueLabel) = (window, ground, text, value);

    /// <summary>
    /// The order matters: SetDiaryRecordData casts a row's index to this type, so it must follow
    /// the order of the icons in the window's constructor.
    /// </summary>
    public enum eRecordPart
    {
        KILL_ENEMY, GAIN_ITEM, MY_MINI_KORB, RATE_NOTICE
    }

    /// <summary>Fills the line.</summary>
    public eRecordPart recordPart
    {
        set
        {
            m_textLabel.Text = GetRecordPartString(value);
            m_valueLabel.Text = GetRecordPartValue(value);
            if (m_textLabel.Text.Length == 0) // a sentence, not a value: it begins where the titles do
            {
                m_valueLabel.Pivot = Pivot.Left;
                m_valueLabel.Align = Align.Left;
                // For a width of 680 this is 2 * 16 + 28 - 340 = -280, the left edge of the
                // titles. Nothing aligns the label right again, which works because a row gets the
                // same part at each call.
                m_valueLabel.Node.LocalPosition = m_valueLabel.Node.LocalPosition with { X = 2 * Inside + Icon - m_widget.Width / 2f };
            }
            OnUpdatedTextLabel();
        }
    }

    internal int RowHeight => m_widget.Height;

    /// <param name="row">Its upper edge is the line's.</param>
    internal static ResultRecordItem Create(ResultWindowController window, Node row, string icon, int width)
    {
        int left = -width / 2;
        Sprite ground = row.Sprite("well_paper", 1);
        // With the pivot at the top, a higher row grows downwards and its upper edge stays on the
        // node.
        ground.Pivot = Pivot.Top;
        ground.SetSize(width, Height);
        Sprite sign = row.Add("Icon", left + Inside + Icon / 2, -Height / 2).Sprite(icon, 2);
        sign.Colour = Tones.OnPaper.Title;
        sign.SetSize(Icon, Icon);
        Label text = row.Paragraph("Text", "", TextStyle.Strong, Tones.OnPaper.Main, left + 2 * Inside + Icon + TitleWidth / 2, -18, TitleWidth);
        Label value = row.Text("Value", "", TextStyle.Strong, Tones.OnPaper.Title, -left - Inside, -Height / 2, Pivot.Right).Within(ValueWidth);
        (text.Align, value.Align) = (Align.Left, Align.Right);
        // The height of the still empty title is the base from which OnUpdatedTextLabel measures
        // growth.
        return row.Add(new ResultRecordItem(window, ground, text, value) { m_textLabelHeight = text.Height });
    }

    public static string GetRecordPartString(eRecordPart part) => part switch
    {
        eRecordPart.KILL_ENEMY => Texts.DIARY_MONSTERS,
        eRecordPart.GAIN_ITEM => Texts.DIARY_ITEMS,
        eRecordPart.MY_MINI_KORB => Texts.MES_INDEX_RESULT_MY_MINI_KORB.Replace(Korb, ""),
        _ => "",
    };

    public string GetRecordPartValue(eRecordPart part)
    {
        ResultWindowController day = m_resultWindowController;
        string dollars = MoneyToString(day.myMiniKorb * MINI_KORB_TO_USD_RATE);
        // RATE_NOTICE prints the rate as fixed text, which has to change together with
        // MINI_KORB_TO_USD_RATE.
        return part switch
        {
            eRecordPart.KILL_ENEMY => Texts.MES_INDEX_RESULT_MONSTER_COUNT.Replace(Count, Grouped(day.killEnemy)),
            eRecordPart.GAIN_ITEM => Texts.MES_INDEX_RESULT_ITEM_COUNT.Replace(Count, Grouped(day.gainItem)),
            eRecordPart.MY_MINI_KORB => Texts.DIARY_KORB_VALUE.Replace(Korb, Grouped(day.myMiniKorb)).Replace(Dollars, dollars),
            eRecordPart.RATE_NOTICE => Texts.MES_INDEX_RESULT_USD_RATE.Replace(Rate, "0.0001").Replace(Dollars, dollars),
            _ => "",
        };
    }

    /// <summary>Up to five decimals, without zeros at their end.</summary>
    public static string MoneyToString(float money)
    {
        // The two parts are formatted apart because "#.#####" neither groups thousands nor writes
        // a zero before the point. 12345 units are 1.2345 dollars, so "1" and ".2345"; zero gives
        // "0" and an empty fraction.
        double whole = Math.Truncate(money);
        return whole.ToString("N0", CultureInfo.CurrentCulture) + (money - whole).ToString("#.#####", CultureInfo.CurrentCulture);
    }

    /// <summary>A longer title makes the line higher, and pushes those below it down.</summary>
    public void OnUpdatedTextLabel()
    {
        int growth = m_textLabel.Height - m_textLabelHeight;
        if (growth != 0 && m_textLabel.Text.Length > 0)
        {
            m_widget.SetSize(m_widget.Width, m_widget.Height + growth);
            // Remembered so that a second call with the same title finds no growth and leaves the
            // row alone.
            m_textLabelHeight = m_textLabel.Height;
            m_resultWindowController.RepositionTable();
        }
    }

    private static string Grouped(int number) => number.ToString("N0", CultureInfo.CurrentCulture);
}

/*
 * Draws a small coloured label on a row, as a word, a sign or a number. Both SetBadge overloads
 * end in the same state: the one for numbers stores m_number and picks a badge kind, and the one
 * for kinds sets text and visibility. Dress then picks the colour from m_badge and isEnabled.
 */
namespace yxMobile;

/// <summary>A mark on a control that tells of something new, free or cheaper, or of a number.</summary>
public sealed class GachaMenuIconBadge : Behaviour
{
    private const int MostShown = 99, OneDigit = 9;

    private readonly Widget _ground;
    private readonly Label _text;
    private Badge m_badge;
    private int m_number;

    private GachaMenuIconBadge(Label text)
    {
        _text = text;
        _ground = text.Node.Parent!.Get<Widget>()!;
        // m_badge starts as OFF, so SetBadge(OFF) would return early; the ground has to be hidden
        // here.
        _ground.SetShown(false);
    }

    public enum Badge
    {
        OFF, NEW, ALERT, EVENT, FEVER, UPDATE, FREE, FREE_JP, FREE_ONE, FREE_ONE_JP, NUMBER1, NUMBER2, HALF_SALE
    }

    /// <summary>
    /// The initial true goes straight into the backing field, so Dress does not run before the
    /// constructor has set _ground.
    /// </summary>
    public bool isEnabled
    {
        get;
        set
        {
            field = value;
            Dress();
        }
    } = true;

    public static GachaMenuIconBadge Create(Flow row) => row.Node.Add(new GachaMenuIconBadge(row.Badge("Badge", "", Tones.Danger)));

    public void SetBadge(Badge badge)
    {
        // Number kinds go on even when unchanged, because the number may differ: from 3 to 5 the
        // kind stays NUMBER1 but the text must change.
        if (m_badge == badge && badge is not (Badge.NUMBER1 or Badge.NUMBER2))
        {
            return;
        }
        m_badge = badge;
        _ground.SetShown(badge != Badge.OFF);
        _text.Text = badge switch
        {
            Badge.OFF => "",
            Badge.NEW => Texts.GACHA_BADGE_NEW,
            Badge.ALERT => "!",
            Badge.EVENT => Texts.GACHA_BADGE_EVENT,
            Badge.FEVER => Texts.GACHA_BADGE_FEVER,
            Badge.UPDATE => Texts.GACHA_BADGE_UPDATE,
            Badge.FREE or Badge.FREE_JP => Texts.GACHA_BADGE_FREE,
            Badge.FREE_ONE or Badge.FREE_ONE_JP => Texts.GACHA_BADGE_FREE_ONE,
            Badge.HALF_SALE => Texts.GACHA_BADGE_HALF,
            _ => $"{m_number}",
        };
        Dress();
    }

    /// <summary>Below 1 hides it; it never shows more than 99.</summary>
    public void SetBadge(int number)
    {
        int shown = Math.Min(number, MostShown);
        if (shown < 1)
        {
            m_number = number;
            SetBadge(Badge.OFF);
        }
        else if (shown != m_number || m_badge == Badge.OFF)
        {
            // Store the number first, since SetBadge writes its text from m_number. For 150 it
            // stores 99 and picks NUMBER2.
            m_number = shown;
            SetBadge(number > OneDigit ? Badge.NUMBER2 : Badge.NUMBER1);
        }
    }

    private void Dress()
    {
        Colour kind = m_badge switch
        {
            Badge.FREE or Badge.FREE_JP or Badge.FREE_ONE or Badge.FREE_ONE_JP => Tones.Yes,
            Badge.HALF_SALE or Badge.EVENT or Badge.FEVER => Tones.Reward,
            _ => Tones.Danger,
        };
        _ground.Colour = isEnabled ? kind : Tones.Greyed;
    }
}

/*
 * Shows how many stars the player has, how many are missing, and a button to take the bonus.
 * Create builds the column, and SetStarNum brings texts, stars and button up to date together. The
 * button follows the number of bonus prizes that may be taken, not the number of stars.
 */
namespace yxMobile;

/// <summary>Ten stars that fill up with each play. Full, they buy a prize of the player's choice.</summary>
public sealed class GachaSilverStarControl : Behaviour
{
    public const int STAR_NUM = 10;

    private readonly Sprite[] m_starList = new Sprite[STAR_NUM];
    private readonly Label m_starTopText, m_starBottomText;
    private readonly Button m_getBonusButton;

    private GachaSilverStarControl(Flow column)
    {
        m_starTopText = column.Text("Top", style: TextStyle.Small);
        Flow row = column.Row("Stars", Sizes.Hair);
        for (int i = 0; i < STAR_NUM; i++)
        {
            // The names count from 1 with two digits, Star01 to Star10, while the array counts
            // from 0.
            m_starList[i] = row.Glyph($"Star{i + 1:D2}", "glyph_star", size: 24);
        }
        m_starBottomText = column.Text("Bottom", style: TextStyle.Small, tone: Tone.Second);
        m_getBonusButton = column.Button("GetBonus", Texts.GACHA_TAKE_BONUS, ButtonKind.Reward);
    }

    public Button getBonusButton => m_getBonusButton;

    public static GachaSilverStarControl Create(Flow flow)
    {
        Flow column = flow.Column("SilverStars", Sizes.Small);
        return column.Node.Add(new GachaSilverStarControl(column));
    }

    /// <param name="canBonusExchange">Bonus prizes that may be taken now.</param>
    public void SetStarNum(int num, int canBonusExchange)
    {
        // It can be shown with fewer than ten stars, and hidden with ten.
        m_getBonusButton.SetShown(canBonusExchange >= 1);
        SetStarTopText(WithCount(Texts.GACHA_STARS_YOURS, num));
        // With 7 stars the text says 3. With 12 the difference would be -2, so it is held at 0,
        // and the next line hides the text from 10 on.
        SetStarBottomText(WithCount(Texts.GACHA_STARS_TO_BONUS, Math.Max(STAR_NUM - num, 0)));
        m_starBottomText.SetShown(num < STAR_NUM);
        for (int i = 0; i < STAR_NUM; i++)
        {
            // With 7, the stars at 0 to 6 get the reward colour and 7 to 9 the disabled one. A
            // number above ten colours them all.
            m_starList[i].Colour = i < num ? Tones.Reward : Tones.Disabled;
        }
    }

    public void SetStarTopText(string text) => m_starTopText.Text = text;

    public void SetStarBottomText(string text) => m_starBottomText.Text = text;

    internal static string WithCount(string message, int count) => message.Replace("<COUNT>", $"{count}");
}

/*
 * Checks what the player typed, asks for confirmation and sends the request for a new guild.
 * initialize shows the player's money and requests the guild's info; the cost comes in through
 * setGuildCreateCost. A click on the button runs Objection first, and only a yes in the dialog
 * sends the request. recvGuildCreateResult passes its code to the window, while
 * recvGuildCreateNotify takes over the new balance or shows an error. The dialogs all belong to
 * GuildWindow.
 */
using static yxMobile.GuildInputField;

namespace yxMobile;

/// <summary>Founds a guild: its name, its introduction, and what it costs.</summary>
public sealed class GuildCreateWindow : BaseFrameBehaviour
{
    private const int Lines = 8;

    private readonly GuildWindow m_guildWindow;
    private readonly Label m_miniKxLabel, m_createCostLabel;
    private readonly GuildInputField m_guildNameInputField, m_guildCommentInputField;
    /// <summary>
    /// Objection compares it with the player's total; setGuildCreateCost sets it together with its
    /// label.
    /// </summary>
    private long m_guildCreateCost;

    internal GuildCreateWindow(Flow page, GuildWindow window)
    {
        m_guildWindow = window;
        page.Text("NameCaption", Texts.MES_INDEX_GUILD_CREATE_NAME_LABEL, tone: Tone.Second);
        m_guildNameInputField = new(page, "Name", Texts.GUILD_NAME_HINT, GuildInputType.GuildName);
        page.Text("CommentCaption", Texts.GUILD_INTRODUCTION, tone: Tone.Second);
        m_guildCommentInputField = new(page, "Comment", Texts.GUILD_INTRODUCTION_HINT, GuildInputType.GuildIntroduction, Lines);
        page.Space();
        Flow foot = page.Row("Foot", Sizes.Group);
        m_createCostLabel = Amount(foot, "Cost", Texts.GUILD_COST);
        m_miniKxLabel = Amount(foot, "Own", Texts.GUILD_OWN_MONEY);
        foot.Space();
        foot.Button("Create", Texts.GUILD_FOUND_YES, ButtonKind.Yes).OnClick.Add(OnClickCreate);
    }

    /// <summary>
    /// The page gives up the focus while the window has a common dialog open.
    /// </summary>
    public override bool CheckFocus() => !m_guildWindow.isOpenCommonDialog();

    public void initialize()
    {
        // The format groups the thousands and still writes a zero: 1234567 gives 1,234,567 and 0
        // gives 0.
        m_miniKxLabel.Text = $"{Game.m_myStatus.m_miniKxPoint.total:#,0}";
        // Stays empty until the cost is known, so a cost from an earlier visit is not shown.
        m_createCostLabel.Text = "";
        sendGuildInfoRequest();
    }

    /// <summary>The answer tells what a guild costs.</summary>
    public void sendGuildInfoRequest()
    {
        Requests.clientGuildInfoRequest(Game.m_myStatus.guildId, GuildWindow.GUILD_INFO_PARAM_DETAIL);
        m_guildWindow.OpenWaitDialogMessage(Texts.MES_INDEX_GUILD_TOP_CONNECTING);
    }

    public void setGuildCreateCost(long cost)
    {
        m_guildCreateCost = cost;
        m_createCostLabel.Text = $"{cost:#,0}";
    }

    public void OnClickCreate()
    {
        if (Objection() is { } objection)
        {
            // Only the first objection is shown, the name's before the introduction's and the
            // money last, and nothing is sent.
            m_guildWindow.OpenResultDialogMessage01(objection);
            return;
        }

        (string name, string comment) = (m_guildNameInputField.inputText, m_guildCommentInputField.inputText);
        // The texts were read before the dialog opens, so what the player confirms is what gets
        // sent, whatever happens to the fields meanwhile.
        m_guildWindow.OpenCreateDialog(name, comment, isDecided =>
        {
            if (isDecided)
            {
                Requests.clientGuildCerateRequest(name, comment.Replace("\n", "@n"));
                m_guildWindow.OpenWaitDialogMessage(Texts.MES_INDEX_GUILD_CREATE_CONNECTING);
            }
        });
    }

    public void recvGuildCreateResult(BinaryAdapter body) => m_guildWindow.TakeResult(body.readInt32());

    public void recvGuildCreateNotify(BinaryAdapter body)
    {
        int result = body.readInt32();
        // Only code 1 is followed by the balance here; with another code nothing more is read.
        if (result != 1)
        {
            m_guildWindow.OpenErrorDialog(result);
            return;
        }

        // Arguments are evaluated in the order they are written, so the free amount is read first
        // and the paid one second. Swapping them would mix up the two.
        Game.m_myStatus.SetMiniKxPoint(new(free: body.readInt64(), paid: body.readInt64()));
        // Close is handed to the dialog instead of being called here, so that the message can be
        // read first.
        m_guildWindow.OpenResultDialogMessage01(Texts.MES_INDEX_GUILD_CREATE_DIALOG_MSG.Naming(Game.m_myStatus.guildName), m_guildWindow.Close);
    }

    private static Label Amount(Flow foot, string name, string caption)
    {
        Flow line = foot.Row(name, Sizes.Small).On(Ground.Well);
        line.Text("Caption", caption, tone: Tone.Second);
        line.Icon("Currency", size: Sizes.LargeCoin).Node.Add<CurrencyIcon>().currencyType = UIUtility.CurrencyType.MKX_POINT_PAID;
        return line.Text("Value", style: TextStyle.Title);
    }

    /// <returns>The first thing that is wrong; null when the guild can be founded.</returns>
    private string? Objection() => (m_guildNameInputField.checktInputText(), m_guildCommentInputField.checktInputText()) switch
    {
        (Check.TooLong, _) => Texts.MES_INDEX_GUILD_CREATE_ERROR_GUILD_NAME_LENGTH,
        (Check.Empty, _) => Texts.MES_INDEX_GUILD_CREATE_ERROR_GUILD_NAME,
        (_, Check.TooLong) => Texts.MES_INDEX_GUILD_CREATE_ERROR_GUILD_COMMENT_LENGTH,
        (_, Check.Empty) => Texts.MES_INDEX_GUILD_CREATE_ERROR_GUILD_COMMENT,
        _ when Game.m_myStatus.m_miniKxPoint.total < m_guildCreateCost => Texts.MES_INDEX_GUILD_ERROR_NOT_ENOUGH_MONEY,
        _ => null,
    };
}

/*
 * Shows a server's name, state and load, and reports a click with the server's id. AddRow and
 * AddRecommended each make the row and its sign, then hand the row to the shared constructor,
 * which appends the other parts and the click. The setItem that takes a ServerInfo turns it into
 * plain values for the other one, which stores them.
 */
namespace yxMobile;

/// <summary>A server with its state and how full it is: a row of the list, or the button for the recommended one.</summary>
public sealed class ServerListItem : Component
{
    private const int BarHeight = 12, ListBar = 140, SmallBar = 48, StateWidth = 104;

    private readonly Label m_name, m_condition;
    private readonly Gauge m_slider;
    private string m_serverId = "";

    private ServerListItem(Flow row, TextStyle style, int barWidth)
    {
        m_name = row.Text("Name", style: style).Grow();
        m_condition = row.Text("Condition", style: TextStyle.Small).Aligned(Pivot.Right);
        m_slider = row.Gauge("Load", Tones.Info, BarHeight).Wide(barWidth);
        row.Clickable().OnClick.Add(OnClickItem);
    }

    /// <summary>Gets the server's id.</summary>
    public Action<string>? OnClickCallback { get; set; }

    public int m_menuIndex { get; private set; }

    public static ServerListItem AddRow(Flow list, string name)
    {
        Flow row = list.Row(name).On(Ground.Row).High(Sizes.Row);
        // Added before the item, whose constructor appends name, state and gauge, so the sign
        // comes first.
        row.Icon("Sign", "sign_server", Sizes.SmallButton);
        ServerListItem item = row.Node.Add(new ServerListItem(row, TextStyle.Button, ListBar));
        // A fixed width, so that the states line up from row to row.
        item.m_condition.Wide(StateWidth);
        return item;
    }

    public static ServerListItem AddRecommended(Flow parent)
    {
        Flow row = parent.Row("Recommended", Sizes.Small).On(Ground.Plate).Padded(Sizes.Wide, 0).High(Sizes.SmallButton);
        row.Glyph("Sign", "glyph_thumb-up", Tone.Title);
        return row.Node.Add(new ServerListItem(row, TextStyle.Small, SmallBar));
    }

    public void setItem(int menuIndex, ServerStateGetter.ServerInfo info)
    {
        // The load is held to 0 to 100 and then divided: 45 gives 0.45, and 130 gives 1.
        setItem(menuIndex, info.m_serverId ?? "", info.m_serverName ?? "", ServerStates.TextOf(info.m_state), Math.Clamp(info.m_ppct, 0, 100) / 100f);
        m_condition.Toned(ServerStates.ToneOf(info.m_state));
    }

    /// <param name="percent">0 to 1.</param>
    public void setItem(int menuIndex, string serverId, string serverName, string condition, float percent)
    {
        (m_menuIndex, m_serverId, m_name.Text, m_condition.Text) = (menuIndex, serverId, serverName, condition);
        m_slider.Set(percent);
    }

    public void OnClickItem() => OnClickCallback?.Invoke(m_serverId);
}

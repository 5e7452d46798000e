/*
 * Keeps the icons that the portal sends as JSON and shows them in a FooterControl. recvMessage and
 * setView store the new state and pass it on to the bar if one is alive. proceed has to be called
 * again and again: it finds or makes the bar once there is something to show, fills it from the
 * stored state, and moves the slide on.
 */
using System.Globalization;
using System.Text.Json;

namespace yxMobile;

/// <summary>What the portal wants to have in the bar of icons at the edge of the game. The bar is made when there is something to show.</summary>
public sealed class AppFooter
{
    public bool m_initialized;

    /// <summary>
    /// Can die with its scene while this object lives on, hence the Live checks before each use.
    /// </summary>
    private FooterControl? m_bar;
    /// <summary>
    /// True while the bar still has to be moved by proceed.
    /// </summary>
    private bool _slides;

    public bool IsShown { get; private set; }

    public IReadOnlyList<Item> Items { get; private set; } = [];

    public void initialize() => m_initialized = true;

    public void setView(bool show)
    {
        IsShown = show;
        Slide();
    }

    /// <param name="jsonData">{"gacha":0,"items":[{"sprite":"","text":"","url":"","badge":""}]}; anything else changes nothing.</param>
    public void recvMessage(string jsonData)
    {
        try
        {
            // The text "null" is valid JSON but gives no data, so the items stay as they were.
            if (JsonSerializer.Deserialize<Data>(jsonData, JsonSerializerOptions.Web) is { } data)
            {
                Items = [.. (data.Items ?? []).OfType<Item>()]; // a list may hold nulls
                Fill();
                Slide();
            }
        }
        catch (JsonException)
        {
            Log.Warning("The data for the footer cannot be read.");
        }
    }

    public void OnClickIcon(int index)
    {
        // An index outside the list or an item without an address is ignored, and then nothing is
        // notified either.
        if (index >= 0 && index < Items.Count && Items[index].Url is { Length: > 0 } url)
        {
            GameDataSet.clientAccountActionNotify(GameDataSet.ACCOUNT_ACTION_TYPE_APP_FOOTER, index, 0, 0, url, "AppFooter");
            OpenWebUtil.OpenNewTab(url);
        }
    }

    public void proceed()
    {
        if (IsShown && Items.Count > 0 && !m_bar.Live())
        {
            // Stays null while there is no interface; Fill and Slide then do nothing, and the next
            // call tries again.
            m_bar = Find(); // each scene has an interface of its own
            Fill();
            Slide();
        }
        // The order matters: the animation is stepped only while a slide is under way and the bar
        // is alive, and its first false ends the slide.
        _slides = _slides && m_bar.Live() && m_bar.updateMoveAnim();
    }

    public void draw(Graphics? g = null)
    {
    }

    public void rotateSetting()
    {
    }

    private static FooterControl? Find()
    {
        if (ZQUITools.FindUIRoot(true) is not { } safeArea)
        {
            return null;
        }
        Node? bar = safeArea.Child(FooterControl.NodeName);
        // A bar that is already in the interface is taken over. A new one gets the name that this
        // search looks for, so it is found the next time.
        if (bar is null && (bar = ZQUITools.OpenPrefab(safeArea, Template.Find(FooterControl.Path), relayDepth: false)) is not null)
        {
            bar.Name = FooterControl.NodeName;
        }
        return bar?.Get<FooterControl>();
    }

    private void Slide()
    {
        if (m_bar.Live())
        {
            // Being shown is not enough: an empty list closes the bar too.
            m_bar.setMoveAnim(IsShown && Items.Count > 0 ? FooterControl.STATUS_OPEN : FooterControl.STATUS_CLOSE, true);
            _slides = true;
        }
    }

    private void Fill()
    {
        if (!m_bar.Live())
        {
            return;
        }
        m_bar.Owner = this;
        // Goes through every place and not just the items, so that a shorter list hides the icons
        // left from a longer one. Items beyond Most are not displayed.
        for (int i = 0; i < FooterControl.Most; i++)
        {
            bool used = i < Items.Count;
            m_bar.setDisp(i, used);
            if (used)
            {
                m_bar.setItem(i, Items[i].Sprite ?? "", Items[i].Text ?? "", 0);
                ShowBadge(m_bar, i, Items[i].Badge);
            }
        }
    }

    private static void ShowBadge(FooterControl bar, int icon, string? badge)
    {
        // The place may still carry a badge of another kind from the item before.
        bar.setBadgeHidden(icon);
        Action<int, bool>? show = badge switch
        {
            "new" => bar.setBadgeNew,
            "alert" => bar.setBadgeAlert,
            "event" => bar.setBadgeEvent,
            "fever" => bar.setBadgeFever,
            "update" => bar.setBadgeUpdate,
            _ => null,
        };
        if (show is not null)
        {
            show(icon, true);
        }
        else if (int.TryParse(badge, NumberStyles.None, CultureInfo.InvariantCulture, out int number))
        {
            bar.setBadgeNumber(icon, number);
        }
    }

    /// <param name="Badge">"new", "alert", "event", "fever", "update", a number, or nothing.</param>
    public sealed record Item(string? Sprite = "", string? Text = "", string? Url = "", string? Badge = "");

    private sealed record Data(int Gacha = 0, Item?[]? Items = null);
}

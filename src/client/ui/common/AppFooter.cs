using System.Text.Json;

namespace yxMobile;

/// <summary>The bar of icons below the game: what the portal wants to have there. It also works while there is no bar to show it.</summary>
public sealed class AppFooter
{
    public bool m_initialized;
    public bool m_enable;

    /// <summary>Prizes that wait.</summary>
    public int m_badgeGachaNum;

    public bool IsShown { get; private set; }

    public IReadOnlyList<Item> Items { get; private set; } = [];

    public void initialize() => m_initialized = true;

    public void setView(bool show) => IsShown = show;

    /// <param name="jsonData">{"gacha":0,"items":[{"sprite":"","text":"","url":"","badge":""}]}; anything else changes nothing.</param>
    public void recvMessage(string jsonData)
    {
        try
        {
            if (JsonSerializer.Deserialize<Data>(jsonData, JsonSerializerOptions.Web) is { } data)
            {
                (m_badgeGachaNum, Items) = (data.Gacha, [.. (data.Items ?? []).OfType<Item>()]); // a list may hold nulls
            }
        }
        catch (JsonException)
        {
            Log.Warning("The data for the footer cannot be read.");
        }
    }

    public void OnClickIcon(int index)
    {
        if (index >= 0 && index < Items.Count && Items[index].Url is { Length: > 0 } url)
        {
            GameDataSet.clientAccountActionNotify(GameDataSet.ACCOUNT_ACTION_TYPE_APP_FOOTER, index, 0, 0, url, "AppFooter");
            OpenWebUtil.OpenNewTab(url);
        }
    }

    public void proceed()
    {
    }

    public void draw(Graphics? g = null)
    {
    }

    public void rotateSetting()
    {
    }

    public sealed record Item(string? Sprite = "", string? Text = "", string? Url = "", string? Badge = "");

    private sealed record Data(int Gacha = 0, Item?[]? Items = null);
}

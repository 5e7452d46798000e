namespace yxMobile;

/// <summary>One page of the paged emote frame, or its panel of favourite slots.</summary>
public sealed class EmoteGroup : Behaviour
{
    public const int Columns = 3;

    private readonly List<BtnEmoteSelect> m_emoteList = [];

    public required EmoteGroupData Data { get; init; }

    public int PageIndex { get; init; }

    /// <param name="grid">Empty; it becomes the page.</param>
    /// <param name="bind">Gives a button, with its number, its callbacks.</param>
    public static EmoteGroup Create(Flow grid, int pageIndex, EmoteGroupData data, Action<BtnEmoteSelect, int> bind)
    {
        EmoteGroup page = grid.Node.Add(new EmoteGroup { Data = data, PageIndex = pageIndex });
        foreach ((int k, EmoteData emote) in data.m_List.Index())
        {
            BtnEmoteSelect button = BtnEmoteSelect.Create(grid, $"ListItem_{k}");
            button.SetData(emote);
            bind(button, k);
            page.m_emoteList.Add(button);
        }
        return page;
    }

    /// <summary>Marks the buttons of these emotes, and no others.</summary>
    public void SetChildrenEmoteID(List<int>? list) => m_emoteList.ForEach(button => button.SetFrame(list?.Contains(button.GetEmoteID()) == true));

    public sealed record EmoteGroupData(string m_Title, List<EmoteData> m_List)
    {
        public const int LIST_MAX = 12;
    }
}

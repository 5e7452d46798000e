/*
 * Shows one emote as a small named button and reports clicks and controller focus through
 * callbacks that its owner sets. SetData must come first for a click to have any effect, because
 * the click passes on the stored emote. The callbacks are optional: a favourite slot sets only
 * SetAction, while a button on a page sets all three.
 */
namespace yxMobile;

/// <summary>One emote of the paged frame, by its name.</summary>
public sealed class BtnEmoteSelect : Behaviour
{
    private const int Width = 116, MarkSize = 16;

    private readonly Flow _row;
    private readonly Label m_Label;
    private readonly Sprite m_Frame;
    private EmoteData? m_EmoteData;

    private BtnEmoteSelect(Flow row)
    {
        _row = row;
        m_Frame = row.Glyph("Favorite", "glyph_star", Tone.Title, MarkSize);
        m_Label = row.Text("Name", style: TextStyle.Small);
        m_Label.UseCodes = false;
        row.Clickable().OnClick.Add(OnButtonClick);
        row.Node.Steered().onFocusNavigate = OnFocus;
    }

    public Action<EmoteData>? SetAction { get; set; }

    /// <summary>Runs when the button gets the focus.</summary>
    public Action<BtnEmoteSelect>? FoucusAction { get; set; }

    public Action? MovePageAction { get; set; }

    public static BtnEmoteSelect Create(Flow grid, string name)
    {
        Flow row = grid.Row(name, Sizes.Hair).On(Ground.Row).Padded(Sizes.Small, 0).Wide(Width).High(Sizes.SmallButton).Holding(Pivot.Centre);
        return row.Node.Add(new BtnEmoteSelect(row));
    }

    public void SetData(EmoteData data)
    {
        (m_EmoteData, m_Label.Text) = (data, data.Name);
        // New data starts unmarked; the owner marks favourites again through
        // EmoteGroup.SetChildrenEmoteID.
        SetFrame(false);
    }

    /// <summary>
    /// Gives 0 while no emote is set, so SetChildrenEmoteID can ask an empty button too.
    /// </summary>
    public int GetEmoteID() => m_EmoteData?.EmoteId ?? 0;

    /// <summary>Marks it as one of the favourites.</summary>
    public void SetFrame(bool enable) => m_Frame.SetShown(enable);

    /// <summary>Marks it as picked for a slot.</summary>
    public void SetHasSelected(bool enable) => _row.Ground = enable ? Ground.Chosen : Ground.Row;

    private void OnButtonClick()
    {
        if (m_EmoteData is not null)
        {
            SetAction?.Invoke(m_EmoteData);
        }
    }

    private void OnFocus(bool isFocus)
    {
        // Focus from other input schemes is ignored. For a controller the page is moved into view
        // first, then the button is remembered as the selected one.
        if (isFocus && EventCamera.Scheme == Scheme.Controller)
        {
            MovePageAction?.Invoke();
            FoucusAction?.Invoke(this);
        }
    }
}

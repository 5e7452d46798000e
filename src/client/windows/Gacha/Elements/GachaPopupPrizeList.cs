namespace yxMobile;

/// <summary>A list of prizes. It tells its owner and its view of clicks, and shows the text of the prize that was clicked last.</summary>
public sealed class GachaPopupPrizeList : Behaviour
{
    private const int TextHeight = 72;

    private readonly ScrollColumn _column;
    private readonly Label m_statusName, m_statusText;

    private readonly IGachaPrizeListOwner m_owner;

    private GachaPopupPrizeList(Flow flow, IGachaPrizeListOwner owner, Flow? status)
    {
        m_owner = owner;
        _column = flow.ScrollColumn("Prizes", Sizes.RowGap);
        status ??= flow.Column("Status", Sizes.Hair).On(Ground.Well).High(TextHeight);
        m_statusName = status.Text("Name", tone: Tone.Title);
        m_statusText = status.Paragraph("Text", style: TextStyle.Small);
    }

    /// <summary>Shows what is checked. While it is hidden, the list may be filled without it.</summary>
    public GachaPrizeListViewControl? m_view { private get; set; }

    public Flow Rows => _column.Content;

    private GachaPrizeListViewControl? ShownView => m_view is { IsOn: true } view ? view : null;

    private IEnumerable<GachaPrizeElement> Elements => Rows.Node.Children.Select(static row => row.Get<GachaPrizeElement>()).OfType<GachaPrizeElement>();

    /// <param name="status">Where the text of a prize stands; null for below the list.</param>
    public static GachaPopupPrizeList Create(Flow flow, IGachaPrizeListOwner owner, Flow? status = null)
    {
        Flow column = flow.Column(nameof(GachaPopupPrizeList), Sizes.Small).Grow();
        return column.Node.Add(new GachaPopupPrizeList(column, owner, status));
    }

    public void Init()
    {
        m_owner.OnEnablePopupPrizeList(this);
        _column.ToTop();
    }

    /// <param name="row">The node of the prize.</param>
    public void OnListClick(Node row)
    {
        if (row.Get<GachaPrizeElement>() is not { } element)
        {
            return;
        }
        m_owner.OnPopupPrizeClick(element);
        (m_statusName.Text, m_statusText.Text) = (element.m_itemName, element.m_description);
        ShownView?.OnPopupPrizeClick(element);
    }

    public void ClearCheckedElementAll()
    {
        foreach (GachaPrizeElement element in Elements)
        {
            element.Checked = false;
        }
        m_statusName.Text = m_statusText.Text = "";
        ShownView?.OnClearCheckedElementAll(this);
    }

    public void SetCheckFirstItem()
    {
        if (Elements.FirstOrDefault(static element => element.Node.Active) is { } first)
        {
            first.Checked = true;
            OnListClick(first.Node);
        }
    }

    /// <summary>Only this single one can be checked.</summary>
    [Spare]
    public void SingelCheckedElement(int id, bool isChecked) => CheckOnly(element => isChecked && element.m_id == id);

    /// <inheritdoc cref="SingelCheckedElement(int, bool)"/>
    public void SingelCheckedElement(string gachaItemId, bool isChecked) => CheckOnly(element => isChecked && element.m_gachaItemId == gachaItemId);

    /// <summary>The others stay as they are.</summary>
    public void CheckedElement(int id, bool isChecked) => Check(element => element.m_id == id, isChecked);

    /// <inheritdoc cref="CheckedElement(int, bool)"/>
    public void CheckedElement(string gachaItemId, bool isChecked) => Check(element => element.m_gachaItemId == gachaItemId, isChecked);

    public void OnItemFocusNavigate(GachaPrizeElement element, bool focus) =>
        m_owner.OnPrizeItemListItemFocusNavigate(new(this, element, focus));

    /// <returns>Null when none is checked.</returns>
    public GachaPrizeElement? FindChecked() => Elements.FirstOrDefault(static element => element.Checked);

    private void CheckOnly(Predicate<GachaPrizeElement> isIt)
    {
        foreach (GachaPrizeElement element in Elements)
        {
            element.Checked = isIt(element);
        }
    }

    private void Check(Func<GachaPrizeElement, bool> isIt, bool isChecked) => Elements.FirstOrDefault(isIt)?.Checked = isChecked;

    public sealed record PrizeItemFocusInfo(GachaPopupPrizeList popupList, GachaPrizeElement element, bool focus);
}

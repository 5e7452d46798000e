/*
 * Shows one prize as a row with icon, name and toggle, and passes what the player does there to
 * its GachaPopupPrizeList. Create builds the row and hands it the list, then Init fills in the
 * prize. A click on the row flips the toggle, the toggle calls OnValueChanged, and that calls the
 * list's OnListClick. Changes before the first Frame, or made through Checked, stop in
 * OnValueChanged, so the list hears of none of them.
 */
namespace yxMobile;

/// <summary>A prize in a list, with a mark while it is chosen or tried on.</summary>
public sealed class GachaPrizeElement : GachaItemElement
{
    public string m_gachaItemId = "";
    public GachaPopupPrizeList? m_popupPrizeList;

    private readonly Toggle m_toggle;
    private readonly Label m_labelName;
    /// <summary>
    /// m_started goes up in the first Frame and stays up. m_disableValueChanged is up only while
    /// Checked is being set.
    /// </summary>
    private bool m_started, m_disableValueChanged;

    private GachaPrizeElement(Flow row) : base(DownloadItemIcon.On(row.Slot("Icon", Sizes.TouchLeast)))
    {
        m_labelName = row.Text("Name", style: TextStyle.Small).Grow();
        m_toggle = row.Switch("Check");
        m_toggle.OnChange.Add(OnValueChanged);
        // Flipping the value here runs OnValueChanged as well, so a click on the row counts like
        // one on the toggle itself.
        ListenTo(row, () => m_toggle.Value = !m_toggle.Value);
        m_keyNavigation!.onFocusNavigate += OnFocusNavigate;
    }

    /// <summary>Set from here, it is no click.</summary>
    public bool Checked
    {
        get => m_toggle.Value;
        set
        {
            // The flag covers only listeners that run inside the assignment, so it must go up
            // before it and down right after it.
            m_disableValueChanged = true;
            m_toggle.Value = value;
            m_disableValueChanged = false;
        }
    }

    public static GachaPrizeElement Create(GachaPopupPrizeList list, string name)
    {
        Flow row = list.Rows.Row(name).On(Ground.Row).Padded(Sizes.Small, Sizes.Hair).Grow();
        return row.Node.Add(new GachaPrizeElement(row) { m_popupPrizeList = list });
    }

    public void Init(string gachaItemId, string itemName, string description, int id, GachaItemLook look)
    {
        m_gachaItemId = gachaItemId;
        Keep(itemName, description, id, look);
        m_labelName.Text = itemName;
    }

    public void OnValueChanged()
    {
        if (m_started && !m_disableValueChanged)
        {
            // Without a list above the row the click is dropped.
            GetPopupPrizeList()?.OnListClick(Node);
        }
    }

    public void OnFocusNavigate(bool focus) => GetPopupPrizeList()?.OnItemFocusNavigate(this, focus);

    /// <summary>
    /// Create sets the list after the constructor has run. A row made without one looks for it
    /// among the nodes above and keeps what it finds.
    /// </summary>
    public GachaPopupPrizeList? GetPopupPrizeList() => m_popupPrizeList ??= Node.GetAbove<GachaPopupPrizeList>();

    protected override void Frame()
    {
        m_started = true;
        // One Frame is enough to mark the start, so the element turns itself off.
        Enabled = false;
    }
}

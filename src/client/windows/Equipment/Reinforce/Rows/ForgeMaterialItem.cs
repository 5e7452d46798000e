/*
 * Shows one material record, a RepairData shared with the window, and turns clicks into a chosen
 * count. Init stores the record, lets the subclass Fill its own texts, then UpdateView draws the
 * check box and the paleness. The window passes a click to OnClickButton, which puts a chosen
 * record back, takes a single piece at once, or asks for a number. Each of these ends in Choose,
 * which writes m_useNum into the record itself, so the window and the row see the same count.
 */
using static yxMobile.ReinforceWindowControl;

namespace yxMobile;

/// <summary>A row of the materials. A click chooses as many as the player says, another one puts them back.</summary>
public abstract class ForgeMaterialItem : Behaviour
{
    protected const int IconSize = 56;

    private const int CheckSize = 28;

    private readonly Sprite m_checkBox;
    private readonly ForgeWindowControl m_control;

    protected ForgeMaterialItem(Flow row, ForgeWindowControl control)
    {
        (Row, m_control) = (row.Padded(Sizes.Small, 0), control);
        m_checkBox = row.Icon("CheckBox", "glyph_checkbox-blank-outline", CheckSize);
        m_itemIcon = new(row, IconSize);
    }

    /// <summary>Null before the row is filled.</summary>
    public RepairData? Data { get; private set; }

    /// <summary>The player has chosen it, or put it back.</summary>
    public Action<RepairData>? OnClick { get; init; }

    protected Flow Row { get; }

    protected EquipThumbnail m_itemIcon { get; }

    /// <summary>How many of it can be chosen.</summary>
    protected abstract int Most { get; }

    /// <summary>
    /// False both hides the box and makes OnClickButton do nothing. UpdateView reads it, so a
    /// subclass that derives it from the entry must settle it in Fill.
    /// </summary>
    protected virtual bool HasCheckBox => true;

    public void Init(RepairData entry, ItemDataSet? baseItem)
    {
        Data = entry;
        m_itemIcon.setIcon(entry.m_itemDataSet, isDressUp: false, thumbnailDownload: false);
        Fill(entry, baseItem);
        UpdateView(entry);
    }

    /// <summary>After a change of what is chosen.</summary>
    public virtual void UpdateView(RepairData entry)
    {
        Data = entry;
        // m_useNum is the whole state of the choice; the row keeps no flag of its own, so a
        // refilled row shows the right box.
        bool isChosen = entry.m_useNum > 0;
        m_checkBox.SetShown(HasCheckBox);
        m_checkBox.SpriteName = isChosen ? "glyph_checkbox-marked" : "glyph_checkbox-blank-outline";
        m_checkBox.Toned(isChosen ? Tone.Good : Tone.Second);
        // A record with a maximum of 0 is drawn pale. UpdateMaxima leaves the maximum of chosen
        // records alone, so using up the allowance pales only rows that are not chosen.
        Row.Widget.Alpha = entry.m_numMax != 0 ? 1 : Tones.Pale;
    }

    public void OnClickButton()
    {
        if (Data is not { } entry || Most <= 0 || !HasCheckBox)
        {
            return;
        }

        if (entry.m_useNum != 0)
        {
            Choose(entry, 0);
        }
        else if (Most == 1)
        {
            Choose(entry, 1);
        }
        else
        {
            // The dialog hangs below the control's popupRoot, so the window counts as having a
            // popup open and ignores row clicks meanwhile. An answer of 0 or less leaves the
            // record as it was.
            Popups.Open<NumSelectWindow>(m_control.popupRoot, NumSelectWindow.Path, Sizes.WindowDepth).init(Node, Most, 1, number =>
            {
                if (number > 0)
                {
                    Choose(entry, number);
                }
            });
        }
    }

    protected abstract void Fill(RepairData entry, ItemDataSet? baseItem);

    private void Choose(RepairData entry, int number)
    {
        // The count is written before OnClick so that the handler sees the new choice, and the row
        // is drawn after it so that changes made by the handler show.
        entry.m_useNum = number;
        OnClick?.Invoke(entry);
        UpdateView(entry);
    }
}
